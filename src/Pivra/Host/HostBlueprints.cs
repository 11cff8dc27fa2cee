using Cardboard;
using Pivra;

namespace Halix;

public static class HostBlueprints
{
    /// <summary>The app's first scene makes one, which then lives as long as the app.</summary>
    public const string ZIBHubPath = "Host/ZIBHub";

    internal static Blueprints List() => new()
    {
        Templates =
        {
            [ZIBHubPath] = BuildHub,
        },
    };

    private static void BuildHub(EngineObject home)
    {
        home.AddComponent<CanvasLayoutController>(layout =>
        {
            layout.DropZoneBackground = home.World.Resources.Load<Texture>("Host/DropZone")!;
            (layout.DropZoneHoverColor, layout.DropZoneNotSupportedColor) = (Paints.Yellow, Paints.Red);
        });
        home.AddComponent<ZIBHub>();
        home.AddComponent<HubKeeper>();
        home.AddComponent<WorkKeeper>();
    }
}
