/*
 * Stops the app at moments between its start and an opened activity, many of which last less than
 * a second. HoldAfter does most of this: it runs the app until a condition holds, steps a little
 * further and then freezes it. Load begins to open an activity and freezes its loading panel,
 * while the canvas and level screens let the app run on to where it rests.
 */
using Desktop;
using Engine.Input;
using Engine.Objects;
using Halix;

namespace Tool.Screens;

/// <summary>The way from the splash to an activity, in the whole app.</summary>
internal static class SceneScreens
{
    private const int Activity = 211;
    private const int WithoutTutorial = 711;
    private const int FreePlay = 291;

    public static IEnumerable<ListedScreen> All { get; } =
    [
        new("scene-splash", stage => HoldAfter(stage, () => true, seconds: 0.6)),
        new("scene-logo", stage => HoldAfter(stage, () => Shows<UILoadingScreen>(stage), seconds: 0.5)),
        new("scene-title", stage => HoldAfter(stage, () => stage.World.Scenes.IsLoaded(ShellBlueprints.Lobby), seconds: 0)),
        new("scene-title-developers", ShowDevelopersTitle),
        new("scene-title-opening", stage => HoldAfter(stage, () => stage.World.FindComponent<UITitlePanel>()?.GateAnimator!.Current.Name == "Open", seconds: 0.58)),
        new("scene-loading-activity", stage => Load(stage, ELoadingPanelType.CardboardActivity, Activity)),
        new("scene-loading-free-play", stage => Load(stage, ELoadingPanelType.CardboardFreeplay, FreePlay)),
        new("scene-loading-creative", stage => Load(stage, ELoadingPanelType.CreativeCanvas, Activity)),
        new("scene-canvas", stage => stage.Whole.Open(WithoutTutorial)),
        new("scene-unopened", stage => stage.Whole.Open(new CodeCanvasSceneInfo())),
        new("scene-levels", ShowLevels),
    ];

    /// <summary>
    /// Looks the component up anew on each call, so that it can be polled until the component turns
    /// up.
    /// </summary>
    private static bool Shows<T>(Stage stage) where T : Component => stage.World.FindComponent<T>() is not null;

    /// <summary>Stops the clock and the change in the middle of what would pass by.</summary>
    private static void HoldAfter(Stage stage, Func<bool> condition, double seconds)
    {
        stage.Whole.Until(condition);
        stage.World.StepSeconds(seconds);
        // The clock stops after the last step, as no time would pass otherwise. Stopping the
        // routines as well keeps the scene change from going on frame by frame without the clock.
        stage.World.Clock.TimeScale = 0;
        SceneChanger.Instance.StopAllRoutines();
    }

    private static void ShowDevelopersTitle(Stage stage)
    {
        // The platform is replaced by a copy with the debug flag set, before the app runs on to
        // its title.
        stage.World.Platform = stage.World.Platform with { IsDebugBuild = true };
        HoldAfter(stage, () => ActivityInstaller.Instance.IsInstalling, seconds: 0.15);
    }

    private static void ShowLevels(Stage stage)
    {
        // Makes an app of its own on the stage's world, since the level select is chosen in the
        // constructor.
        new HeadlessApp(stage.World, toLevelSelect: true).ToLobby();
        stage.World.Tap("Models/Cat");
        stage.World.Step(2);
        stage.World.Tap("Theme 210/Head");
    }

    private static void Load(Stage stage, ELoadingPanelType type, int id)
    {
        stage.Whole.ToLobby();
        var activity = DataStorage.GetActivity(id)!;
        stage.Whole.BeginToOpen(new CodeCanvasSceneInfo(ZIBHub.Instance.GetTemplateFolderPath(activity), activity), type);
        // BeginToOpen has merely started the change. Once the project handle is there, the freeze
        // comes with no further step, while the loading panel still shows.
        HoldAfter(stage, () => ZIBHub.ProjectHandle is not null, seconds: 0);
    }
}
