/*
 * Runs the menu of one model as three pages that slide sideways into each other's place: themes,
 * activities and free play. Show opens it on the themes; a tap comes back through
 * OnAbstractProgramClicked and either slides to a page or changes the scene to the code canvas.
 * Each step saves the lobby's state in PersistenceManager. CurrentSubPanel, Transitioning and
 * isClosing decide which taps count. When a page has arrived, isPostShowDue is set, and OnUpdate
 * plays that page's DoPostShow as soon as nothing is in the way.
 */
using System.Collections;
using static Halix.UICardboardBackground;

namespace Halix;

/// <summary>The menu of a model: its themes, the activities of one of them, and free play.</summary>
public class UICardboardPanel : UICompositePanel
{
    private LobbyLoginButton? lobbyLoginButton;
    private Routine? slide;
    /// <summary>
    /// Set when DoHide starts and cleared when the panel has become invisible, so a second request
    /// to close does nothing in between.
    /// </summary>
    private bool isClosing;
    private bool isPostShowDue;

    public event Action? onCardboardHideStarted;

    /// <summary>Not after an immediate hide.</summary>
    public event Action? onCardboardHideEnded;

    [Authored]
    public SubPanel ThemePanel { get; set; } = null!;

    [Authored]
    public SubPanel ActivityPanel { get; set; } = null!;

    [Authored]
    public SubPanel FreeplayPanel { get; set; } = null!;

    [Authored]
    public UICardboardBackground CardboardBackground { get; set; } = null!;

    public ModelType CurrentModelType { get; private set; }

    protected override bool HoldsInput => true;

    private static bool IsSceneChanging => SceneChanger.Instance is { IsChanging: true };

    private UIThemePanel Themes => (UIThemePanel)ThemePanel.Panel;

    private UIActivityPanel Activities => (UIActivityPanel)ActivityPanel.Panel;

    private UIFreeplayPanel Projects => (UIFreeplayPanel)FreeplayPanel.Panel;

    public void Show(ModelType modelType, bool immediate, ECardboardSetupMode cardboardMode)
    {
        if (World.FindComponent<UITitlePanel>() is null)
            AudioManager.Instance?.PlayMusic(EAudioClip.MenuBackgroundMusic2, fade: false);
        if (!immediate)
            AudioManager.Instance?.PlaySfx(EAudioClip.CardboardIn);

        CurrentModelType = modelType;
        // OnThemeClicked accepts a theme only on this page, and a model with a single theme
        // reports it while the menu is still opening.
        CurrentSubPanel = ThemePanel;
        CardboardBackground.SetComposition(cardboardMode);
        CardboardBackground.PlayColorModifier(reverse: false, immediate);
        BackButton?.AddOperation(HideCardboard, hasSound: true);
        Show(immediate);
        SetBackButtonVisibility(visible: true, immediate);
        lobbyLoginButton?.LogInButton.Interactable = false;
    }

    public void OnAbstractProgramClicked(AbstractProgram program)
    {
        if (program is ActivityTheme theme)
            OnThemeClicked(theme);
        else if (program is ActivityData activity)
            OnActivityClicked(activity);
    }

    public void ThemeClicked(ActivityTheme theme, bool immediately)
    {
        // ReturnToThemes takes this operation off again; the HideCardboard that Show added stays.
        BackButton?.AddOperation(ReturnToThemes, hasSound: true);
        if (theme.IsFreePlay)
            Projects.Show(theme, immediately);
        else
            Activities.Show(theme, immediately);

        // Remembered so that the list can be centred on this theme once the slide has hidden it.
        Themes.SetLastSelectedTheme(theme);
        SlideTo(theme.IsFreePlay ? FreeplayPanel : ActivityPanel, immediately);
    }

    public void OnBackButtonClicked()
    {
        if (IsAnimating)
            return;

        if (CurrentSubPanel == ThemePanel)
            HideCardboard();
        else
            ReturnToThemes();
    }

    /// <summary>A model with one theme has no list to come back to: its menu closes.</summary>
    public void ReturnToThemes()
    {
        // The extra back button gets here without passing through BackButton, so the operation is
        // removed by hand.
        BackButton?.RemoveOperation(ReturnToThemes);
        Themes.SetupLocks();
        // Only a count of exactly 1 means there is no list; an empty model still returns to its
        // theme page.
        var hasList = Themes.ThemeCount != 1;
        PersistenceManager.SetPersistenceState(EScene.Lobby, hasList ? new LobbySceneInfo(true, CurrentModelType, theme: null) : new LobbySceneInfo());
        SlideTo(ThemePanel, immediate: false);
        if (!hasList)
            HideCardboard();
    }

    public void HideCardboard()
    {
        if (isClosing)
            return;

        AudioManager.Instance?.PlaySfx(EAudioClip.CardboardOut);
        AudioManager.Instance?.PlayMusic(EAudioClip.MenuBackgroundMusic1, fade: false);
        onCardboardHideStarted?.Invoke();
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo());
        SetBackButtonVisibility(visible: false, immediately: false);
        Hide(immediate: false);
        CardboardBackground.PlayColorModifier(reverse: true, immediate: false);
        lobbyLoginButton?.LogInButton.Interactable = true;
    }

    protected override void DoSetup()
    {
        BackButton = World.FindComponent<LobbyBackButton>(withInactive: true);
        Themes.Setup(OnAbstractProgramClicked);
        Activities.Setup(OnAbstractProgramClicked);
        Projects.Setup();
        lobbyLoginButton = World.FindComponent<LobbyLoginButton>(withInactive: true);
    }

    protected override IEnumerator DoPreShow(bool immediate)
    {
        BackButton?.SetFreePlaySprite();
        ResetModifiers(reverse: false);
        // Comes before Themes.Show, which may slide on to the only theme's page; standing at the
        // themes afterwards would undo that.
        StandAt(ThemePanel);
        // A model without data gets an empty list, so the menu opens all the same.
        Themes.Show(DataStorage.ModelList?.GetThemes(CurrentModelType) ?? new ActivityThemeList(CurrentModelType), immediate);
        // Activities are waited for as well, because a single theme opens its activities during
        // this show.
        while (!Themes.IsReady || !Activities.IsReady)
            yield return null;
    }

    protected override IEnumerator DoPostShow(bool immediate)
    {
        // The page's effects are not made due until the scene change is over.
        while (IsSceneChanging)
            yield return null;
        isPostShowDue = true;
    }

    protected override IEnumerator DoHide(bool immediate)
    {
        isClosing = true;
        yield return base.DoHide(immediate);
        if (!immediate)
            onCardboardHideEnded?.Invoke();
    }

    protected override IEnumerator DoPostHide()
    {
        // A slide stopped halfway can't be relied on to clear Transitioning, and taps on themes
        // are refused while it is set. It is therefore cleared here, and the scroll views are put
        // back to the first page for the next show.
        StopRoutine(slide);
        Transitioning = false;
        StandAt(ThemePanel);
        Themes.Unload();
        Activities.Unload();
        Projects.Unload();
        BackButton?.Clear();
        yield return null;
    }

    protected override void OnBecameInvisible()
    {
        isClosing = isPostShowDue = false;
        base.OnBecameInvisible();
    }

    protected override void OnPanelTransitionEnded()
    {
        // The pages that were left are emptied only now, so they keep their content while they
        // slide out of view.
        if (CurrentSubPanel == ThemePanel)
        {
            Activities.Unload();
            Projects.Unload();
            Themes.UpdateWigglingParcel();
        }
        else
        {
            Themes.CenterOnLastTheme();
        }

        isPostShowDue = true;
    }

    /// <summary>The shows of a sub-panel are played only once, so they wait until a child can see them.</summary>
    protected override void OnUpdate()
    {
        // The request isn't lost while one of these holds: it stays due and is tested again at the
        // next update. If a dialog is open when a slide ends, the effects start after it closes.
        if (!isPostShowDue || !IsVisible || isClosing || Transitioning || IsSceneChanging || SceneChanger.Instance is { ChangeInProgress: true }
            || UIManager.Instance is { IsDialogOpen: true })
        {
            return;
        }

        // Cleared before the routine starts, or the next update would start it a second time.
        isPostShowDue = false;
        StartRoutine(CurrentSubPanel!.Panel.DoPostShow());
    }

    protected override void OnScreenChanged()
    {
        // Sets the scroll targets of the current page again after a change of screen. During a
        // slide they are left alone, since SwitchToPanel is then moving between pages.
        if (!Transitioning && CurrentSubPanel is { } current)
            StandAt(current);
    }

    private void OnThemeClicked(ActivityTheme theme)
    {
        if (CurrentSubPanel != ThemePanel || Transitioning)
            return;

        // Saved before the slide, so the state already names this theme while the page is still
        // moving.
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo(true, theme.Model, theme));
        ThemeClicked(theme, immediately: false);
    }

    private void OnActivityClicked(ActivityData activity)
    {
        if (CurrentSubPanel != ActivityPanel || IsSceneChanging)
            return;

        // Both states are written before ChangeScene: one for the loading scene, one for the
        // canvas that follows it.
        PersistenceManager.SetPersistenceState(EScene.Loading, new LoadingSceneInfo(CardboardBackground.CurrentSetup, activity.Id, ELoadingPanelType.CardboardActivity));
        PersistenceManager.SetPersistenceState(EScene.CodeCanvas, new CodeCanvasSceneInfo(ZIBHub.Instance.GetTemplateFolderPath(activity), activity));
        SceneChanger.Instance.ChangeScene(EScene.CodeCanvas);
    }

    private void SlideTo(SubPanel target, bool immediate)
    {
        // Stops an earlier slide so that two don't move the pages at the same time.
        StopRoutine(slide);
        slide = StartRoutine(SwitchToPanel(CurrentSubPanel ?? ThemePanel, target, immediate));
    }

    private void StandAt(SubPanel subPanel)
    {
        CurrentSubPanel = subPanel;
        PanelScrollRect?.SetTarget(subPanel.PanelScrollValue);
        BackgroundScrollRect?.SetTarget(subPanel.BackgroundScrollValue);
    }
}
