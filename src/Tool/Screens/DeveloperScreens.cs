using Engine.Input;
using Engine.Objects;

namespace Tool.Screens;

internal static class DeveloperScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        new("developers-settings", ShowSettings),
        new("developers-log", ShowLog),
    ];

    private static void ShowSettings(Stage stage) => Enter(stage).Tap("Developers");

    private static void ShowLog(Stage stage)
    {
        var world = Enter(stage);
        world.Input.Push(InputRecord.KeyPressed(KeyCode.LeftControl, (long)KeyCode.LeftControl));
        world.Strike(KeyCode.L);
    }

    private static World Enter(Stage stage)
    {
        stage.World.Platform = stage.World.Platform with { IsDebugBuild = true };
        CodingScreens.ShowSample(stage);
        return stage.World;
    }
}
