using System.Collections;

namespace Halix;

/// <summary>The lobby. It comes back as the user has left it, also in the next run of the app.</summary>
public sealed class LobbyScene : CScene
{
    private LobbySceneInfo? _info;

    public override void SetInfo(SceneInfo? info) => _info = (LobbySceneInfo?)info;

    public override IEnumerator PreLoad()
    {
        while (!DataStorage.IsReady)
            yield return Pause.NextFrame;

        _info ??= PersistenceManager.GetPersistenceInfo<LobbySceneInfo>(EScene.Lobby);
        World.Scenes.LoadAdditive(ShellBlueprints.Lobby);
        World.Scenes.LoadAdditive(ShellBlueprints.LobbyUI);
        yield return Pause.NextFrame;
    }

    public override IEnumerator Load()
    {
        if (_info is not null)
            PersistenceManager.SetPersistenceState(EScene.Lobby, _info);
        yield break;
    }

    public override IEnumerator PostLoad()
    {
        yield return Pause.NextFrame;
        _info = null;
    }

    public override IEnumerator Unload()
    {
        AudioManager.Instance.StopMusic(fade: true);
        while (AudioManager.Instance.IsMusicPlaying)
            yield return Pause.NextFrame;

        var (room, panels) = (World.Scenes.Unload(ShellBlueprints.Lobby), World.Scenes.Unload(ShellBlueprints.LobbyUI));
        yield return room;
        yield return panels;
        yield return Pause.NextFrame;
    }
}
