using System.Collections;

namespace Halix;

/// <summary>The screen that covers a change of scenes. Which one that is says the stored record; on the way to the lobby it plays backwards.</summary>
public class LoadingScene : CScene
{
    private bool _reverseLoading;
    private LoadingPanel? _panel;

    public void SetDestination(EScene destination) => _reverseLoading |= destination == EScene.Lobby;

    public override IEnumerator Load()
    {
        World.Scenes.LoadAdditive(ShellBlueprints.Loading);
        yield return Pause.NextFrame;

        var info = PersistenceManager.GetPersistenceInfo<LoadingSceneInfo>(EScene.Loading) ?? new();
        _panel = World.FindComponent<LoadingPanel>();
        if (_panel is not null)
            yield return _panel.DoLoadingSetup(info, _reverseLoading);
    }

    public override IEnumerator PostLoad()
    {
        if (_panel.IsAlive())
            yield return _panel.DoPlayLoadingEnter(_reverseLoading);
    }

    /// <summary>The exit is a routine of its own, so that one that fails doesn't leave the screen covered.</summary>
    public override IEnumerator Unload()
    {
        if (_panel.IsAlive())
            yield return StartRoutine(_panel.DoPlayLoadingExit(_reverseLoading));
        if (World.Scenes.IsLoaded(ShellBlueprints.Loading))
            yield return World.Scenes.Unload(ShellBlueprints.Loading);
        (_panel, _reverseLoading) = (null, false);
    }
}
