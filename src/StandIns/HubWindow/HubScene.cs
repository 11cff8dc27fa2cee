using System.Numerics;
using Engine.Cameras;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui;
using StandIns.Hubs;

namespace StandIns.HubWindow;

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
        var craft = new Craft();
        var lean = new Lean(hub.State.Tilt);
        var table = BuildTable(world, craft);

        AddPort(table, craft, hub, lean, Socket.C, -1);
        AddPort(table, craft, hub, lean, Socket.D, 1);
        new BatteryPlace(craft, hub.State).Build(table, 0, -30);
        new Toy(craft, hub, lean).Build(table, 0, 192);
        new MotorNote(craft, hub.State).Build(table, Socket.A, -240, 192);
        new MotorNote(craft, hub.State).Build(table, Socket.B, 240, 192);
        new Header(craft, hub).Build(table, 354);
        new TiltPlace(craft, hub.State, lean).Build(table, -190, -288);
        new Papers(craft, new SeenPaper(hub.State)).Build(table, 124, -276);
    }

    private static RectTransform BuildTable(World world, Craft craft)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        var camera = world.CreateObject("Camera").AddComponent<Camera>(made =>
        {
            made.IsOrthographic = false;
            made.FieldOfView = 32;
        });
        var canvas = world.CreateObject("Canvas").AddComponent<Canvas>(made => (made.Mode, made.Camera) = (CanvasMode.Camera, camera));
        canvas.Object.AddComponent<CanvasScaler>(made => (made.Mode, made.ReferenceResolution) = (ScaleMode.WholeReference, new Vector2(Width, Height)));
        craft.Lay(canvas.Transform, "Table").RectTransform.Fill();
        return Craft.Spot(canvas.Transform, "Table", 0, 0, Width, Height);
    }

    private static void AddPort(Transform table, Craft craft, SimulatedHub hub, Lean lean, Socket socket, int side)
    {
        var cable = craft.Lay(table, "Cable", side * 136, 70);
        cable.RectTransform.LocalScale = new Vector3(-side, 1, 1);
        Craft.Write(table, $"{socket}", side * 172, 62, 24, isBold: true);
        var place = Craft.Spot(table, $"Port {socket}", side * 186, -72);
        place.Object.AddComponent<PortPlace>(made => (made.Craft, made.Hub, made.Lean, made.Socket) = (craft, hub, lean, socket));
    }
}
