using System.Collections.Concurrent;
using System.Globalization;
using System.Text;
using Engine.Objects;

namespace StandIns.Ble;

/// <summary>
/// The phone's Bluetooth plugin: takes commands as lines of text and answers with event lines, which the engine
/// delivers as messages. Commands may come from any thread; each takes effect at the start of the next frame.
/// </summary>
public sealed class BlePlugin
{
    public const string ClassName = "com.pivra.ble.BlePlugin";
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
            Take(line.Split('|'));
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

    private void Take(string[] command)
    {
        switch (command)
        {
            case ["Initialize", var services]:
                filter = GattFilter.Parse(services);
                break;
            case var _ when filter == null:
                events.Error($"The plugin must be initialised before {command[0]}.");
                break;
            case ["SetLogLevel", var level]:
                events.LogLevel = (LogLevel)ParseInt(level);
                break;
            case ["SetScanState", var isWanted]:
                adapter.IsScanWanted = isWanted == "T";
                adapter.Step();
                break;
            case [_, var id, ..] when neighbourhood.Find(id) is { } device:
                Take(command, device);
                break;
            default:
                events.Log(LogLevel.Warn, $"{command[0]} is ignored: there is no such command, or no such device any more.");
                break;
        }
    }

    private void Take(string[] command, KnownDevice device)
    {
        switch (command)
        {
            case ["ConnectToDevice", _, var options]:
                events.Log(LogLevel.Debug, $"Connecting with the options '{Encoding.UTF8.GetString(Convert.FromBase64String(options))}'.");
                device.Connect(filter!.ListensTo);
                break;
            case ["DisconnectFromDevice", _]:
                device.Disconnect();
                break;
            case ["SendPacket", _, var service, var characteristic, var data, _, _, var packetId]:
                device.Send(new Packet(service, characteristic, Convert.FromBase64String(data), Id: ParseInt(packetId)));
                break;
            case ["SendPacketNotifyOnDataTransmitted", _, var service, var characteristic, var data, var number, _]:
                device.Send(new Packet(service, characteristic, Convert.FromBase64String(data), SequenceNumber: ParseInt(number)));
                break;
            case ["GetWriteMTUSize", _, var service, var characteristic]:
                device.OpenConnection?.TellWriteSize(service, characteristic);
                break;
            case ["RequestMtuSize", _, var size]:
                device.OpenConnection?.Negotiate(ParseInt(size));
                break;
            case ["SetNoAckParameters", _, _, _]:
                // They keep a device from being flooded, which a simulated one can't be.
                break;
            default:
                events.Error($"There is no command {command[0]} with {command.Length - 1} parameters.");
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
