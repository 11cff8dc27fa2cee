using System.Collections.Concurrent;
using System.Globalization;
using Engine.Objects;

namespace StandIns.Ble;

/// <summary>
/// The phone's Bluetooth plugin: takes commands as lines of text and answers with event lines, which the engine
/// delivers as messages. Commands may come from any thread; each takes effect at the start of the next frame.
/// </summary>
public sealed class BlePlugin
{
    private const string ClassName = "com.pivra.ble.BlePlugin";
    private const string Receiver = "NativeBleMessageReceiver";
    private const string ReceiverMethod = "OnMessageReceived";

    private readonly World world;
    private readonly Phone phone;
    private readonly ConcurrentQueue<string> commands = new();
    private readonly EventLines events;
    private readonly Adapter adapter;
    private readonly Neighbourhood neighbourhood;
    private object? application;
    private GattFilter? filter;
    private double lastStep;

    public BlePlugin(World world, Phone phone)
    {
        this.world = world;
        this.phone = phone;
        events = new EventLines(SendToApp);
        adapter = new Adapter(phone, world.Clock, events);
        neighbourhood = new Neighbourhood(phone, world.Clock, events);
        lastStep = world.Clock.RealTime;
        world.Platform.NativeClasses.Register(ClassName, this);
        world.Phases.Input += Step;
    }

    /// <summary>Raised with every command line of the app, as it takes effect.</summary>
    public event Action<string>? CommandTaken;

    /// <summary>Raised with every event line, as it leaves for the app.</summary>
    public event Action<string>? EventSent;

    /// <summary>All devices there are, heard or not.</summary>
    public List<IPeripheral> Peripherals { get; } = [];

    public BlePlugin GetInstance() => this;

    public void SetApplication(object newApplication) => application = newApplication;

    public void HandleMessageFromEngine(string line)
    {
        if (application is null)
            throw new InvalidOperationException("setApplication must come before any command.");
        commands.Enqueue(line);
    }

    private void Step()
    {
        var now = world.Clock.RealTime;
        foreach (var peripheral in Peripherals)
            peripheral.Advance(now - lastStep);
        lastStep = now;

        while (commands.TryDequeue(out var line))
        {
            CommandTaken?.Invoke(line);
            Take(line);
        }

        if (filter == null)
            return;
        adapter.Step();
        if (!phone.CanUseBluetooth)
            neighbourhood.ForgetAll();
        neighbourhood.Step();
        if (adapter.IsScanning)
            neighbourhood.Listen(Peripherals, filter);
        else
            neighbourhood.StopListening();
    }

    private void Take(string line)
    {
        switch (line.Split('|'))
        {
            case ["Initialize", var services]:
                filter = GattFilter.Parse(services);
                break;
            case var _ when filter == null:
                events.Error($"The plugin must be initialised before '{line}'.");
                break;
            case ["SetScanState", var isWanted]:
                adapter.IsScanWanted = isWanted == "T";
                adapter.Step();
                break;
            case ["ConnectToDevice", var id, _]:
                neighbourhood.Find(id)?.Connect(filter.ListensTo);
                break;
            case ["DisconnectFromDevice", var id]:
                neighbourhood.Find(id)?.Disconnect();
                break;
            case ["SendPacket", var id, var service, var characteristic, var data, _, _, var packetId]:
                neighbourhood.Find(id)?.Send(new Packet(service, characteristic, Convert.FromBase64String(data), Id: ParseInt(packetId)));
                break;
            case ["SendPacketNotifyOnDataTransmitted", var id, var service, var characteristic, var data, var number, _]:
                neighbourhood.Find(id)?.Send(new Packet(service, characteristic, Convert.FromBase64String(data), SequenceNumber: ParseInt(number)));
                break;
            case ["GetWriteMTUSize", var id, var service, var characteristic]:
                neighbourhood.Find(id)?.OpenConnection?.TellWriteSize(service, characteristic);
                break;
            case ["RequestMtuSize", var id, var size]:
                neighbourhood.Find(id)?.OpenConnection?.Negotiate(ParseInt(size));
                break;
            case ["SetLogLevel", _]:
            case ["SetNoAckParameters", _, _, _]:
                // This plugin has nothing to log, and its radio is never flooded.
                break;
            default:
                events.Error($"There is no such command: '{line}'.");
                break;
        }
    }

    private static int ParseInt(string digits) => int.Parse(digits, CultureInfo.InvariantCulture);

    private void SendToApp(string line)
    {
        EventSent?.Invoke(line);
        world.Messages.Send(Receiver, ReceiverMethod, line);
    }
}
