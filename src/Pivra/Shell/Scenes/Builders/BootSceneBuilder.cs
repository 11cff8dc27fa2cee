using Pivra;
using Pivra.Services.Sync;
using Tovmark.Kivo.CoreSDK;

namespace Halix;

/// <summary>What lives for the whole run, and the scene before the lobby.</summary>
public static class BootSceneBuilder
{
    /// <summary>Shows the splash. From the next frame on the app goes its way to the lobby by itself.</summary>
    /// <param name="toLevelSelect">Puts the developers' list of activities in the lobby's place.</param>
    public static void Boot(World world, bool toLevelSelect = false)
    {
        ContentRoot.Start(world);
        world.Scenes.LoadSingle(SceneChanger.SplashSceneName);
        world.Build(() => BuildLasting(world, toLevelSelect));
    }

    internal static void BuildStart(World world)
    {
        TitleTemplate.Build(world);
        PrivacyPopupBuilder.Build(world);
    }

    private static void BuildLasting(World world, bool toLevelSelect)
    {
        if (world.FindComponent<EventSystem>() is null)
            Keep<EventSystem>(world);
        CoroutineRunner.GetOrCreate();
        Keep<UIManager>(world);
        Keep<PersistenceManager>(world);
        Keep<Analytics>(world);
        Keep<ActivityInstaller>(world);
        Keep<SynchronisationController>(world);
        Keep<PivraVideoLoader>(world);
        Keep<VideoController>(world);
        world.Instantiate(world.Resources.Load<Template>(ShellBlueprints.AudioManagerPath)!);
        world.Instantiate(world.Resources.Load<Template>(HostBlueprints.ZIBHubPath)!);

        var changer = Keep<SceneChanger>(world);
        changer.Scenes =
        [
            toLevelSelect ? Controller<LevelSelectScene>(changer, EScene.Lobby) : Controller<LobbyScene>(changer, EScene.Lobby),
            Controller<LoadingScene>(changer, EScene.Loading),
            Controller<CodeCanvasScene>(changer, EScene.CodeCanvas),
            Controller<SettingsScene>(changer, EScene.Settings),
            Controller<SplashScene>(changer, EScene.Splash),
            Controller<StartScene>(changer, EScene.Start),
        ];
    }

    /// <summary>Each on an object by itself, since a singleton that comes second destroys its object.</summary>
    private static T Keep<T>(World world) where T : Component, new()
    {
        var home = world.CreateObject(typeof(T).Name);
        home.KeepAcrossScenes();
        return home.AddComponent<T>();
    }

    private static T Controller<T>(SceneChanger changer, EScene scene) where T : CScene, new() => changer.With<T>(made => made.SceneType = scene);
}
