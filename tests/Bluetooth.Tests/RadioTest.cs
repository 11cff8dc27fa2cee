/*
 * Starts a world, a bus and the app for a test, lets a simulated hub be served over that bus, and
 * offers waits that move time on in steps. A test usually calls Serve, then StartApp, then Find or
 * Connect, and reads what the plugin sent from Lines. The address given to the constructor chooses
 * the mode throughout: null means a private bus, a fake daemon and a stepped world, anything else
 * a real peripheral and real time.
 */
using System.Collections.Concurrent;
using Bluetooth.BlueZ;
using Bluetooth.Tests.Bus;
using Engine.Objects;
using Engine.Resources;
using KivoDeviceSDK;
using StandIns.Hubs;

namespace Bluetooth.Tests;

/// <summary>
/// Base of tests in which the app's device layer, checking every line, reaches a simulated hub through the plugin and a bus.
/// With the fake daemon the clock is stepped, and the bus answers between the steps; with the real one, time is real.
/// </summary>
public abstract class RadioTest : IDisposable
{
    private readonly string? realBus;

    /// <summary>
    /// With a real address Bus stays null, so tests that use Bus must pass no address.
    /// </summary>
    private protected RadioTest(string? realBus = null, ResourceLibrary? resources = null)
    {
        var setup = new WorldSetup { Resources = resources ?? new ResourceLibrary() };
        this.realBus = realBus;
        Bus = realBus == null ? new PrivateBus() : null!;
        World = realBus == null ? World.CreateStepped(setup) : new World(setup);
        App.Start(World, AppResources.ListBlueprints());
    }

    protected static KivoDeviceManager Manager => KivoDeviceManager.Instance!;

    protected World World { get; }

    protected SimulatedHub Hub { get; } = new(HubModel.Hub64, "02:00:00:00:00:01");

    protected BlueZPlugin Plugin { get; private set; } = null!;

    /// <summary>What the plugin has told, each line in its fields.</summary>
    protected ConcurrentQueue<string[]> Lines { get; } = new();

    private protected PrivateBus Bus { get; }

    private HubServer? Server { get; set; }

    /// <summary>
    /// The cast holds only in the mode with the fake daemon, and the result is null until Serve has
    /// run.
    /// </summary>
    private protected FakeDaemon Fake => (FakeDaemon)Server!;

    public void Dispose()
    {
        Plugin?.Dispose();
        StopServing();
        Bus?.Dispose();
        World.Dispose();
        App.End();
        // Checked last, so that errors logged while the rest is torn down fail the test too.
        Assert.Empty(World.Log.Errors);
    }

    protected void Serve(string? rememberedService = null) => Server = realBus == null ? new FakeDaemon(Bus.Address, Hub, rememberedService) : new RealPeripheral(realBus, Hub);

    protected void StopServing()
    {
        Server?.Dispose();
        Server = null;
    }

    protected void StartApp(string? onBus = null)
    {
        Plugin = new BlueZPlugin(World, new BlueZSettings(onBus ?? realBus ?? Bus.Address, "hci0"));
        Plugin.EventSent += line => Lines.Enqueue(line.Split('|'));
        // The world is not stepped here, so this waits in real time for the plugin's first word on
        // whether Bluetooth is on.
        Assert.True(SpinWait.SpinUntil(() => Plugin.IsOn != null, TimeSpan.FromSeconds(20)));
        KivoDeviceManager.Initialize(withSelfCheck: true);
        Manager.Scan();
    }

    /// <summary>
    /// Field 0 is the kind: for the line ScanStateChanged|BluetoothDisabled, kind ScanStateChanged
    /// and field 1 give BluetoothDisabled.
    /// </summary>
    protected string[] Told(string kind, int field) => [.. Lines.Where(line => line[0] == kind).Select(line => line[field])];

    protected void Pass(double seconds)
    {
        var end = World.Clock.RealTime + seconds;
        while (World.Clock.RealTime < end)
            Step();
    }

    /// <returns>How many seconds it took.</returns>
    protected double Until(Func<bool> condition, double seconds = 20)
    {
        // The condition is tested before the first step, so one that already holds takes 0
        // seconds.
        var start = World.Clock.RealTime;
        while (!condition())
        {
            Assert.True(World.Clock.RealTime < start + seconds, "The plugin's last lines:\n" + string.Join('\n', Lines.TakeLast(15).Select(line => string.Join('|', line))));
            Step();
        }

        return World.Clock.RealTime - start;
    }

    protected T Find<T>()
        where T : AbstractKivoDevice
    {
        // The pattern wants exactly one device; a second one would keep this waiting until it
        // fails.
        Until(() => Manager.Devices is [T { State: DeviceState.DisconnectedAdvertising }]);
        return (T)Manager.Devices[0];
    }

    protected KivoDevice Connect()
    {
        var device = Find<KivoDevice>();
        device.Connect();
        Until(() => device.State == DeviceState.InterrogationFinished);
        return device;
    }

    /// <summary>
    /// Needs StartApp first when the daemon is fake. The plugin is waited for after the world's
    /// step and again after the server's, so that what either sets off is dealt with before the
    /// caller looks again.
    /// </summary>
    private void Step()
    {
        var before = World.Clock.RealTime;
        if (realBus == null)
        {
            World.Step();
            Plugin.CatchUp().Wait();
        }
        else
        {
            Thread.Sleep(15);
            World.RunFrame();
        }

        Server?.Step(World.Clock.RealTime - before);
        if (realBus == null)
            Plugin.CatchUp().Wait();
    }
}
