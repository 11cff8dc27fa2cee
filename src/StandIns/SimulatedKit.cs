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
    private readonly World app;

    public SimulatedKit(World app)
    {
        this.app = app;
        hub.Plug(Socket.C, IoType.VisionSensor);
        plugin = new BlePlugin(app, Phone);
        _ = new PermissionsPlugin(app, Phone);
    }

    /// <summary>The hub's window as it would like to be.</summary>
    public static WindowPlan Window { get; } = new("Pivra: simulated hub", new(HubScene.Width, HubScene.Height), Least: new(210, 280));

    public Phone Phone { get; } = new();

    public SimulatedHub Hub => hub;

    /// <summary>The phone's radio, and all that is in its reach.</summary>
    public BlePlugin Plugin => plugin;

    public void SwitchOn()
    {
        if (!plugin.Peripherals.Contains(hub))
            plugin.Peripherals.Add(hub);
    }

    /// <summary>Without its window nobody can handle the hub. So it is in reach and whole, and comes on again after every switch-off.</summary>
    public void LeaveUnattended()
    {
        SwitchOn();
        hub.State.Radio.IsOutOfReach = hub.State.IsOverheating = false;
        Fit(Socket.C, IoType.VisionSensor);
        Fit(Socket.D, IoType.TachoMotor);
        app.Phases.Input += hub.SwitchOn;
    }

    /// <summary>
    /// Opens the hub's window after the app's, with the hub switched off, as it comes out of its box. Until the window is
    /// there nothing else touches the hub.
    /// </summary>
    /// <param name="opened">Gets the window as soon as it is there.</param>
    public void UnpackInWindow(WindowSystem system, WindowLoop loop, WindowPlan window, Action<WorldWindow> opened)
    {
        hub.SwitchOff();
        loop.AddLater(() => LayTable(window), table => Attend(system, table, window, opened));
    }

    /// <summary>
    /// Opens the window of a hub that was left unattended, which stays as it is. Since the app may be driving it, no other
    /// thread lays the table; a second one takes less than a frame.
    /// </summary>
    /// <inheritdoc cref="UnpackInWindow" path="/param"/>
    public void OpenWindowAgain(WindowSystem system, WindowLoop loop, WindowPlan window, Action<WorldWindow> opened)
    {
        app.Phases.Input -= hub.SwitchOn;
        loop.Add(Attend(system, LayTable(window), window, opened));
    }

    /// <summary>Opens the hub's window for whoever runs its frames.</summary>
    public WorldWindow SwitchOnInWindow(WindowSystem system)
    {
        var window = system.Arrange(Window)[0];
        return SwitchOnInWindow(system, LayTable(window), window);
    }

    private WorldWindow SwitchOnInWindow(WindowSystem system, World table, WindowPlan window)
    {
        SwitchOn();
        return new WorldWindow(system, table, window);
    }

    private WorldWindow Attend(WindowSystem system, World table, WindowPlan window, Action<WorldWindow> opened)
    {
        var attended = SwitchOnInWindow(system, table, window with { TakesFocus = false });
        attended.Closed += LeaveUnattended;
        opened(attended);
        return attended;
    }

    private void Fit(Socket socket, IoType type)
    {
        if (hub.FindPlugged(socket) == type)
            return;

        hub.Unplug(socket);
        hub.Plug(socket, type);
    }

    /// <summary>Draws it once already: that takes the longest, and would hold the app up.</summary>
    private World LayTable(WindowPlan window)
    {
        var world = new World { Screen = new Screen(window.Size.Width, window.Size.Height, 96) };
        HubScene.Build(world, hub);
        world.RunFrame();
        world.DestroyNow(world.Display.Capture());
        return world;
    }
}
