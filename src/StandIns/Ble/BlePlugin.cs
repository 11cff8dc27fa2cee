using System.Collections.Concurrent;
using Bluetooth;
using Engine.Objects;

namespace StandIns.Ble;

/// <summary>The phone's Bluetooth plugin, with simulated devices in its reach. Each command takes effect at the start of the next frame.</summary>
public sealed class BlePlugin : NativePlugin
{
    private readonly ConcurrentQueue<string> commands = new();
    private readonly SimulatedRadio radio;
    private readonly Central central;

    public BlePlugin(World world, Phone phone)
        : base(world)
    {
        radio = new SimulatedRadio(phone, world.Clock, Peripherals, Events);
        central = new Central(radio, Events);
        world.Phases.Input += Step;
    }

    /// <summary>Raised with every command line of the app, as it takes effect.</summary>
    public event Action<string>? CommandTaken;

    /// <summary>All devices there are, heard or not.</summary>
    public List<IPeripheral> Peripherals { get; } = [];

    protected override void Enqueue(string line) => commands.Enqueue(line);

    private void Step()
    {
        radio.AdvancePeripherals();
        while (commands.TryDequeue(out var line))
        {
            CommandTaken?.Invoke(line);
            central.Take(line);
        }

        central.Step();
    }
}
