using System.Numerics;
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
    public const int Width = 600;
    public const int Height = 800;

    public static void Build(World world, SimulatedHub hub)
    {
        var lean = new Lean(hub.State.Tilt);
        var table = BuildTable(world);

        AddPort(table, hub, lean, Socket.C, side: -1);
        AddPort(table, hub, lean, Socket.D, side: 1);
        new BatteryPlace(hub.State).Build(table).Center(y: -30);
        new Toy(hub, lean).Build(table).Center(y: 192);
        new MotorNote(hub.State).Build(table, Socket.B).Left(left: Sizes.Gap, y: 192);
        new MotorNote(hub.State).Build(table, Socket.A).Right(right: Sizes.Gap, y: 192);
        AddHeatSwitch(table, hub.State);
        new Header(hub).Build(table).AlongTop(height: 60, top: Sizes.Gap, left: Sizes.Gap, right: Sizes.Gap);
        new TiltPlace(hub.State, lean).Build(table).BottomLeft(left: Sizes.Gap, bottom: Sizes.Gap);
        new Papers(new SeenPaper(hub.State)).Build(table).BottomRight(right: Sizes.Gap, bottom: Sizes.Gap);

        var tag = new FirmwareTag(hub).Build(table).Center(y: -114);
        var choices = new FirmwareChoices(hub).Build(table.Parent!);
        tag.OnClick(() => choices.Object.SetActive(true));
    }

    private static RectTransform BuildTable(World world)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        var camera = world.CreateObject("Camera").AddComponent<Camera>(made => (made.IsOrthographic, made.FieldOfView) = (false, 32));
        var canvas = world.Canvas("Canvas", CanvasOrder.Scene, room: new Vector2(Width, Height)).SeenBy(camera);
        canvas.Table().PassingHits();
        return canvas.Place("Things").Center(width: Width, height: Height);
    }

    private static void AddHeatSwitch(Transform table, HubState hub)
    {
        var place = table.Place("Heat").Right(right: Sizes.Gap, y: 84, width: 90, height: 76);
        place.Text("Name", "Overheat", Letters.Small.Centered.OneLine).AlongBottom(height: 24);
        var heat = place.Switch("Overheat").Top();
        heat.ValueChanged += isOn => hub.IsOverheating = isOn;
        place.Following(() => heat.IsOn = hub.IsOverheating);
    }

    private static void AddPort(Transform table, SimulatedHub hub, Lean lean, Socket socket, int side)
    {
        var cable = table.Picture("Hub/Cable").Center(x: side * 136, y: 70);
        if (side > 0)
            cable.Mirrored();
        table.Text("Letter", $"{socket}", Letters.Caption).Center(x: side * 172, y: 62, width: 40, height: 40);
        table.Place($"Port {socket}").Center(x: side * 186, y: -72).With<PortPlace>(place =>
        {
            place.Hub = hub;
            place.Lean = lean;
            place.Socket = socket;
        });
    }
}
