using Kivo;
using Kivo.Core.Native;
using StandIns;
using StandIns.Services;

namespace Tool.Screens;

internal static class ServicesScreens
{
    public static IEnumerable<ListedScreen> All =>
    [
        Listed("services-native-alert", () =>
            new DialogViewBridge().ShowDialog("", "Pivra may not use the camera. You can allow it in the settings.", "Settings", "Not now", null, null)),
    ];

    /// <summary>Over the bare table, with the services started.</summary>
    private static ListedScreen Listed(string name, Action show) => new(name, stage =>
    {
        var world = stage.World;
        stage.Table();
        _ = new SimulatedServices(world, Path.Combine(world.Folders.TemporaryCache, "services"), new Phone());
        world.Scenes.LoadAdditive(ServicesBlueprints.Scene);
        show();
    });
}
