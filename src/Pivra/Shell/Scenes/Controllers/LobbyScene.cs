using System.Collections;

namespace Halix;

/// <summary>The lobby. It comes back as the user has left it, also in the next run of the app.</summary>
public sealed class LobbyScene : CScene
{
    /// <summary>With fewer, counting a place for free play, the menu finds its way by itself.</summary>
    private const int LeastThemesToRestore = 3;

    private LobbySceneInfo? _info;
    private bool wasFirstTimeOpenAtAppInit;

    /// <summary>Whether the menu of a model or of the creative canvas stands, or is on its way.</summary>
    public static bool IsMenuOpen => IsThere(UIManager.Instance.Get<UICardboardPanel>()) || IsThere(UIManager.Instance.Get<UICreativeCanvasPanel>());

    /// <summary>Whether it is being loaded, and will come into view with a model's menu over it.</summary>
    internal bool IsRestoringMenu { get; private set; }

    private static UICardboardPanel Menu => UIManager.Instance.Get<UICardboardPanel>()!;

    public override void SetInfo(SceneInfo? info) => _info = (LobbySceneInfo?)info;

    public override IEnumerator PreLoad()
    {
        while (!DataStorage.IsReady)
            yield return Pause.NextFrame;

        _info ??= PersistenceManager.GetPersistenceInfo<LobbySceneInfo>(EScene.Lobby);
        IsRestoringMenu = _info is { ModelSelected: true, Model: not ModelType.CreativeCanvas };
        World.Scenes.LoadAdditive(ShellBlueprints.Lobby);
        World.Scenes.LoadAdditive(ShellBlueprints.LobbyUI);
        yield return Pause.NextFrame;
    }

    public override IEnumerator Load()
    {
        // In a routine of its own, so that the lobby shows even if that throws.
        yield return StartRoutine(DoRestore());
        IsRestoringMenu = false;
    }

    public override IEnumerator PostLoad()
    {
        yield return Pause.NextFrame;
        wasFirstTimeOpenAtAppInit = Prefs.GetIsFirstTimeOpen();
        if (!IsMenuOpen && !wasFirstTimeOpenAtAppInit && !IsThere(UIManager.Instance.Get<WhatsNewPanel>()))
            LobbyCameraController.EnableInput(true);
        if (IsThere(Menu))
            Menu.SetBackButtonVisibility(visible: true, immediately: false);

        _info = null;
        LobbyCameraController.Instance.Setup();
        Menu.onCardboardHideEnded += OnCardboardHideEnded;
    }

    public override IEnumerator Unload()
    {
        Menu.onCardboardHideEnded -= OnCardboardHideEnded;
        AudioManager.Instance.StopMusic(fade: true);
        while (AudioManager.Instance.IsMusicPlaying)
            yield return Pause.NextFrame;

        var (room, panels) = (World.Scenes.Unload(ShellBlueprints.Lobby), World.Scenes.Unload(ShellBlueprints.LobbyUI));
        yield return room;
        yield return panels;
        yield return Pause.NextFrame;
    }

    private static bool IsThere(UIPanel? panel) => panel is { IsVisible: true } or { IsAnimating: true };

    private static void Select(ModelButton button)
    {
        LobbyCameraController.Instance.ModelButtonClicked(button, immediately: true);
        button.SetSelectedTrigger();
        LobbyRoot.Instance.SetSelectedModel(button);
        LobbyRoot.Instance.PauseModels(button);
    }

    private static IEnumerator DoLoadCardboardPersistence(LobbySceneInfo info, ModelButton button)
    {
        var menu = Menu;
        Select(button);
        var endOfAct = button.World.Clock.Time + button.DelayMenuTime;
        menu.Show(info.Model, immediate: true, button.SetupMode);
        yield return Pause.NextFrame;
        while (!menu.ThemePanel.Panel.IsReady || menu.Transitioning)
            yield return Pause.NextFrame;

        LobbyFlowController.Instance.AttatchToCardboardHide();
        if (info.ThemeSelected is { } stored && DataStorage.ModelList!.GetThemes(info.Model) is { } themes
            && themes.GetTheme(stored.Id) is { } theme && themes.Count >= LeastThemesToRestore)
        {
            yield return DoRestoreTheme(menu, theme);
        }

        yield return Pause.Until(() => button.World.Clock.Time >= endOfAct);
        menu.SetBackButtonVisibility(visible: false, immediately: true);
    }

    private static IEnumerator DoRestoreTheme(UICardboardPanel menu, ActivityTheme theme)
    {
        menu.ThemeClicked(theme, immediately: true);
        while (menu.Transitioning)
            yield return Pause.NextFrame;

        if (!theme.IsFreePlay || CodeCanvasScene.FindLastProject() is not { } project)
            yield break;

        ((UIFreeplayPanel)menu.FreeplayPanel.Panel).CenterOnProject(project);
        yield return Pause.NextFrame;
    }

    private static IEnumerator DoLoadCreativeCanvasPersistence(ModelButton button)
    {
        var panel = UIManager.Instance.Get<UICreativeCanvasPanel>()!;
        Select(button);
        panel.Show(immediate: false);
        while (panel.IsAnimating)
            yield return Pause.NextFrame;
    }

    private IEnumerator DoRestore()
    {
        LobbyFlowController.Instance.Setup();
        if (_info is not { } info)
            yield break;

        PersistenceManager.SetPersistenceState(EScene.Lobby, info);
        if (!info.ModelSelected)
            Menu.Hide(immediate: true);
        else if (LobbyRoot.Instance.GetModelButton(info.Model) is { } button)
            yield return info.Model == ModelType.CreativeCanvas ? DoLoadCreativeCanvasPersistence(button) : DoLoadCardboardPersistence(info, button);
    }

    private void OnCardboardHideEnded()
    {
        if (!wasFirstTimeOpenAtAppInit && ShouldShowWhatsNew())
            UIManager.Instance.Show<WhatsNewPanel>();
    }
}
