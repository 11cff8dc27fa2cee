using Modules.Common.Singletons;
using Newtonsoft.Json;
using Pivra;

namespace Halix;

/// <summary>Keeps the records that screens leave for each other, and saves the preferences when the app pauses or quits.</summary>
public sealed class PersistenceManager : SceneSingleton<PersistenceManager>
{
    public static void SetPersistenceState(EScene scene, SceneInfo state)
    {
        if (scene != EScene.Loading)
            Analytics.Instance?.TrackUIState(state);
        Prefs.SetPersistenceInfo(scene, state);
    }

    /// <summary>Null when nothing is stored, or nothing that can be read.</summary>
    public static T? GetPersistenceInfo<T>(EScene scene) where T : SceneInfo
    {
        try
        {
            return Prefs.GetPersistenceInfo<T>(scene);
        }
        catch (JsonException error)
        {
            Logger.Error($"The stored record of the scene {scene} can't be read, and counts as none: {error.Message}");
            return null;
        }
    }

    protected override void Init()
    {
        base.Init();
        Object.KeepAcrossScenes();
    }

    protected override void OnAppPaused(bool isPaused)
    {
        if (Prefs.GetIsFirstTimeOpen())
            SetPersistenceState(EScene.Lobby, new LobbySceneInfo());
        if (isPaused)
            Prefs.Save();
    }

    protected override void OnAppQuit()
    {
        Prefs.Save();
        base.OnAppQuit();
    }
}
