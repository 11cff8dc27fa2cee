/*
 * Shows the creative canvas menu, where ProjectsView and TemplateContentController share one
 * scrolling content. DoSetup connects them once: a chosen template goes through onCreateProject,
 * and a change in either part's size leads to RecalculateContentSize. Each show then loads the
 * projects, sizes the content, shows the templates and saves the lobby state, and hiding unloads
 * both parts. The back button's visibility is changed through UICardboardPanel.
 */
using System.Collections;
using Pivra.Services.Sync;

namespace Halix;

/// <summary>The menu of the creative canvas: templates, and below them the child's projects, in one list that scrolls.</summary>
public sealed class UICreativeCanvasPanel : UIPanel
{
    private Action<ActivityData>? onCreateProject;
    private LobbyBackButton? _backButton;

    [Authored]
    public TemplateContentController TemplateContentController { get; set; } = null!;

    [Authored]
    public ProjectsView ProjectsView { get; set; } = null!;

    /// <summary>What scrolls.</summary>
    [Authored]
    public RectTransform Content { get; set; } = null!;

    protected override bool HoldsInput => true;

    /// <summary>What the back button does.</summary>
    public void Hide()
    {
        AudioManager.Instance?.PlaySfx(EAudioClip.CreativeCanvasClose);
        AudioManager.Instance?.PlayMusic(EAudioClip.MenuBackgroundMusic1, fade: false);
        LobbyParcel.UpdateAny();
        SetBackButtonVisibility(false);
        Hide(immediate: false);
    }

    public void HideIconSelector() => ProjectsView.HideIconSelector();

    /// <summary>
    /// The two parts lie one below the other, so their heights add up: 900 of projects and 400 of
    /// templates make 1300.
    /// </summary>
    public void RecalculateContentSize() => Content.Height = ProjectsView.GridArea.Height + TemplateContentController.GetTemplateViewHeight();

    public override void SetInputEnabled(bool enabled)
    {
        _backButton?.Interactable = enabled;
        base.SetInputEnabled(enabled);
    }

    protected override void DoSetup()
    {
        _backButton = World.FindComponent<LobbyBackButton>(withInactive: true);
        _backButton?.LeadOutOf(ProjectsView);
        // Passed by ref so that PreSetup can put its own handler into the field. The lambda below
        // reads the field when a template is chosen, not when it is connected.
        ProjectsView.PreSetup(defaultCreationIndex: 0, ref onCreateProject);
        // Lets the view fetch a freshly sorted list by itself, beside the one handed to DoSetup at
        // each show.
        ProjectsView.Source = FindProjects;
        ProjectsView.onProjectCountChanged += RecalculateContentSize;
        TemplateContentController.Setup();
        TemplateContentController.onCreateTemplate += template => onCreateProject?.Invoke(template.Data);
        TemplateContentController.RectTransform.SizeChanged += RecalculateContentSize;
    }

    protected override IEnumerator DoPreShow(bool immediate)
    {
        // It mustn't be seen at its place while it is being filled.
        ResetModifiers(reverse: false);
        _backButton?.SetCreativeCanvasSprite();
        _backButton?.AddOperation(Hide, hasSound: true);
        yield return null;

        // A routine of its own: a menu that never came would leave the lobby without input.
        yield return StartRoutine(ProjectsView.DoSetup(FindProjects()));
        // Counts the projects just loaded. If showing the templates then changes their size,
        // SizeChanged brings the code here again.
        RecalculateContentSize();
        TemplateContentController.Show(FreePlayUtility.GetUserActivities(ModelType.CreativeCanvas));
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo(modelSelected: true, ModelType.CreativeCanvas, theme: null));
        SetBackButtonVisibility(true);
        AudioManager.Instance?.PlayMusic(EAudioClip.MenuBackgroundMusic2, fade: false);
    }

    protected override IEnumerator DoPostHide()
    {
        yield return null;
        // Unloaded only after the hide, so the lists don't empty in front of the child.
        ProjectsView.Unload();
        TemplateContentController.Unload();
        // Replaces the state saved in DoPreShow, so the creative canvas no longer counts as
        // selected.
        PersistenceManager.SetPersistenceState(EScene.Lobby, new LobbySceneInfo());
    }

    protected override void OnDestroyed() => TemplateContentController.Unload();

    private static List<SorelProjectFolder> FindProjects()
    {
        var projects = FreePlayUtility.GetUserProjectsByModel(ModelType.CreativeCanvas);
        // Sorts the list in place with the same comparer as the free play page, so both show
        // projects in the same order.
        projects.Sort(new ZIBProjectDateTimeComparer());
        return projects;
    }

    private static void SetBackButtonVisibility(bool visible) => UIManager.Instance?.Get<UICardboardPanel>()?.SetBackButtonVisibility(visible, immediately: false);
}
