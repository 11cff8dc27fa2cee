using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui.Building;
using Engine.Windows;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.HubTable;
using StandIns.Permissions;

namespace StandIns;

/// <summary>For those without a real one: a phone, a simulated hub in its reach, and a table on which to see and handle that.</summary>
public sealed class SimulatedKit
{
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    private readonly BlePlugin plugin;
    private readonly World app;

    public SimulatedKit(World app)
    {
        this.app = app;
        hub.Plug(Socket.C, IoType.VisionSensor);
        plugin = new BlePlugin(app, Phone);
        _ = new PermissionsPlugin(app, Phone);
    }

    public Phone Phone { get; } = new();

    public SimulatedHub Hub => hub;

    /// <summary>The phone's radio, and all that is in its reach.</summary>
    public BlePlugin Plugin => plugin;

    public void SwitchOn()
    {
        if (!plugin.Peripherals.Contains(hub))
            plugin.Peripherals.Add(hub);
    }

    /// <summary>For an app without its table, where nobody can handle the hub. So it is whole, and comes on again after every switch-off.</summary>
    public void LeaveUnattended()
    {
        SwitchOn();
        hub.Plug(Socket.D, IoType.TachoMotor);
        app.Phases.Input += hub.SwitchOn;
    }

    /// <summary>
    /// Lays the hub on its table at the side of the app's window, switched off, as it comes out of its box. Until the table is
    /// there nothing else touches the hub.
    /// </summary>
    public void UnpackBeside(WorldWindow window)
    {
        hub.SwitchOff();
        window.ShowAtSide(LayTable, SwitchOn);
    }

    /// <summary>Shows the hub in a window of its own, for whoever runs its frames.</summary>
    public WorldWindow SwitchOnInWindow(WindowSystem system)
    {
        SwitchOn();
        var table = new World();
        HubScene.Build(table, hub);
        return new WorldWindow(system, table, new WindowPlan("Pivra: simulated hub", new(HubScene.Width, 800), Least: new(210, 280)));
    }

    /// <summary>Draws it once already: that takes the longest, and would hold the app up.</summary>
    private World LayTable(Screen screen)
    {
        var world = new World { Screen = screen };
        HubScene.Build(world, hub);
        AddSeam(world);
        world.RunFrame();
        world.DestroyNow(world.Display.Capture());
        return world;
    }

    /// <summary>The app lies beside the table like a board, and casts a shadow on it.</summary>
    private static void AddSeam(World table) =>
        table.Canvas("Seam", CanvasOrder.Scene + 1, room: new(HubScene.Width, HubScene.Height)).Place("App").AlongLeft(width: 40, left: -40, top: -40, bottom: -40).Shadow().Tinted(Color.White);
}
