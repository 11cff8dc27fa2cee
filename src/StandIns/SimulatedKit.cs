using Engine.Objects;
using Engine.Platform;
using Engine.Windows;
using StandIns.Ble;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using StandIns.HubWindow;
using StandIns.Permissions;

namespace StandIns;

/// <summary>For those without a real one: a phone, a simulated hub in its reach, and a window in which to see and handle that.</summary>
public sealed class SimulatedKit
{
    private readonly SimulatedHub hub = new(HubModel.Hub64, "02:00:00:00:00:01");
    private readonly BlePlugin plugin;

    public SimulatedKit(World app)
    {
        hub.Plug(Socket.C, IoType.VisionSensor);
        var phone = new Phone();
        plugin = new BlePlugin(app, phone);
        _ = new PermissionsPlugin(app, phone);
    }

    public void SwitchOn() => plugin.Peripherals.Add(hub);

    /// <summary>Opens the hub's window to the right of the app's. Until it is there nothing else touches the hub.</summary>
    public void SwitchOnInWindow(WindowSystem system, WindowLoop loop, int left) => loop.AddLater(LayTable, world =>
    {
        var window = SwitchOnInWindow(system, world);
        window.PlaceInRow(before: left, after: 0);
        return window;
    });

    /// <summary>Opens the hub's window for whoever runs its frames.</summary>
    public WorldWindow SwitchOnInWindow(WindowSystem system) => SwitchOnInWindow(system, LayTable());

    private WorldWindow SwitchOnInWindow(WindowSystem system, World table)
    {
        SwitchOn();
        return new WorldWindow(system, table, "Simulated hub", HubScene.Width, HubScene.Height);
    }

    /// <summary>Draws it once already: that takes the longest, and would hold the app up.</summary>
    private World LayTable()
    {
        var world = new World { Screen = new Screen(HubScene.Width, HubScene.Height, 96) };
        HubScene.Build(world, hub);
        world.RunFrame();
        world.DestroyNow(world.Display.Capture());
        return world;
    }
}
