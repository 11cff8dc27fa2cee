using Desktop.Workbench;
using Engine.Input;
using Programming.Internal;
using StandIns.Hubs.Updates;
using Tool.Samples;

namespace Tool.Screens;

internal static class DeveloperScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("developers-workbench", stage => WorkbenchScene.Build(stage.World)),
        new("developers-framework", ShowFramework),
        new("developers-settings", ShowSettings),
        new("developers-log", ShowLog),
    ];

    private static void ShowFramework(Stage stage)
    {
        _ = stage.Hub;
        stage.World.Platform = stage.World.Platform with { IsDebugBuild = true };
        FrameworkScene.Open(stage.World);
    }

    private static void ShowSettings(Stage stage)
    {
        _ = stage.Hub;
        stage.World.Platform = stage.World.Platform with { IsDebugBuild = true };
        SampleScreen.Open(stage.World);
        DeviceFirmwareManager.HandIn(FirmwareImage.Shipped);
        stage.World.StepSeconds(6);
        stage.World.Tap("Developers");
    }

    private static void ShowLog(Stage stage)
    {
        ShowFramework(stage);
        stage.World.Step(2);
        stage.World.Tap("Log a warning");
        stage.World.Input.Push(InputRecord.KeyPressed(KeyCode.LeftControl, (long)KeyCode.LeftControl));
        stage.World.Strike(KeyCode.L);
    }
}
