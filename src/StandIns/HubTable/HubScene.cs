using Cardboard;
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using StandIns.Hubs;

namespace StandIns.HubTable;

/// <summary>
/// A simulated hub on a table, as its owner would see and handle it. It has a world of its own, in which no look-up and
/// no scene change of the app finds it.
/// </summary>
public static class HubScene
{
    public const int Width = 480;
    public const int Height = HubHeight + SurroundingsHeight;

    private const int HubHeight = 542;
    private const int SurroundingsHeight = 410;
    private const int MostWidth = 560;

    public static void Build(World world, SimulatedHub hub)
    {
        var canvas = BuildCanvas(world);
        var table = canvas.Place("Things").Stretch();
        var choices = new FirmwareChoices(hub).Build(canvas.Transform);
        var lean = new Lean(hub.State.Tilt);
        var hubPart = BuildHub(table, hub, lean);
        var surroundings = BuildSurroundings(table, hub, lean, choices);
        canvas.With<TwoParts>(parts =>
        {
            (parts.First, parts.Second) = (hubPart, surroundings);
            (parts.LeastWidth, parts.MostWidth) = (Width, MostWidth);
        });
    }

    private static Canvas BuildCanvas(World world)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        var camera = world.CreateObject("Camera").AddComponent<Camera>(made => (made.IsOrthographic, made.FieldOfView) = (false, 32));
        var canvas = world.Canvas("Canvas", CanvasOrder.Scene).SeenBy(camera);
        canvas.Table().PassingHits();
        return canvas;
    }

    /// <summary>The hub, and what hangs on its cables.</summary>
    private static RectTransform BuildHub(Transform table, SimulatedHub hub, Lean lean)
    {
        var part = table.Place("Hub and cables").Sized(height: HubHeight);
        new Header(hub).Build(part).AlongTop(height: 60, top: Sizes.Gap, left: Sizes.Gap, right: Sizes.Gap);
        BuildPort(part, hub, lean, Socket.C, inwards: 1).TopLeft(top: 409);
        BuildPort(part, hub, lean, Socket.D, inwards: -1).TopRight(top: 409);
        new BatteryPlace(hub.State).Build(part).Top(top: 430);
        new MotorNote(hub.State).Build(part, Socket.B).TopLeft(left: Sizes.Gap, top: 320);
        new MotorNote(hub.State).Build(part, Socket.A).TopRight(right: Sizes.Gap, top: 320);
        new Toy(hub, lean).Build(part).Top(top: 110);
        return part;
    }

    /// <summary>What can be done to the hub, and what its sensors feel of that.</summary>
    private static RectTransform BuildSurroundings(Transform table, SimulatedHub hub, Lean lean, RectTransform choices)
    {
        var part = table.Place("Surroundings").Sized(height: SurroundingsHeight);
        var tilt = new TiltPlace(hub.State, lean).Build(part).TopLeft(left: Sizes.Gap);
        new Mishaps(hub, choices).Build(part).AlongTop(height: tilt.Height, left: Sizes.Gap + tilt.Width + Sizes.Wide, right: Sizes.Gap);
        new Papers(new SeenPaper(hub.State)).Build(part).AlongBottom(height: 178, bottom: Sizes.Gap, left: Sizes.Gap, right: Sizes.Gap);
        return part;
    }

    /// <param name="inwards">1 to the right, -1 to the left: to where its cable leads.</param>
    private static RectTransform BuildPort(Transform part, SimulatedHub hub, Lean lean, Socket socket, int inwards)
    {
        var place = part.Place($"Port {socket}").Sized(width: 168, height: 100);
        var cable = place.Picture("Hub/Cable").Center(x: inwards * 50, y: 142);
        if (inwards < 0)
            cable.Mirrored();
        place.With<PortPlace>(made =>
        {
            made.Hub = hub;
            made.Lean = lean;
            made.Socket = socket;
        });
        return place;
    }
}
