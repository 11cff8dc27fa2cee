/*
 * Plays the Bluetooth daemon for one simulated hub, paced by the steps of the test's clock. Method
 * calls arrive in Answer; a Connect, or a WriteValue that can't be finished at once, is kept in a
 * field until Serve completes it on a later step or Close fails it. While discovery runs, Serve
 * also turns the hub's advertisements into a device object and its changes. Tests steer it through
 * the settable properties and Power, and read the outcome from Writes and the state flags.
 */
using Bluetooth.BlueZ;
using StandIns.Ble;
using Tmds.DBus.Protocol;

namespace Bluetooth.Tests.Bus;

/// <summary>An "org.bluez" with one adapter and a hub in reach, and with the habits of the real one that a plugin must live with.</summary>
internal sealed class FakeDaemon : HubServer
{
    private const string Adapter = "/org/bluez/hci0";

    private readonly string device;
    private MethodContext? connecting;
    private (MethodContext Call, string Path, byte[] Data)? writing;
    /// <summary>
    /// While this is set, Hear leaves the device's UUIDs alone, whatever service the hub now
    /// advertises. Connecting sets it and RemoveDevice clears it.
    /// </summary>
    private bool areUuidsStale;
    private bool isSubscribed;
    private double nextCall;

    /// <param name="rememberedService">By which it still knows the hub, from a program that ended badly.</param>
    public FakeDaemon(string address, IPeripheral hub, string? rememberedService = null)
        : base(address, hub)
    {
        // Colons become underscores: a hub AA:BB lies at /org/bluez/hci0/dev_AA_BB.
        device = $"{Adapter}/dev_{hub.Id.Replace(':', '_')}";
        Add(Adapter, BusObject.Adapter, new() { ["Powered"] = true });
        if (rememberedService != null)
            Add(device, BusObject.Device, new() { ["Address"] = hub.Id, ["UUIDs"] = VariantValue.Array(new[] { rememberedService }) });
        areUuidsStale = rememberedService != null;
        Bus.RequestNameAsync(Daemon.BusName, RequestNameOptions.Default).Wait();
    }

    public bool IsDiscovering { get; private set; }

    public bool IsConnected { get; private set; }

    public bool RefusesPower { get; set; }

    public bool FailsWrites { get; set; }

    public ushort Mtu { get; set; } = 23;

    public List<(double Time, string Type, byte[] Data)> Writes { get; } = [];

    public void Power(bool isOn)
    {
        // Answer comes here with the Gate already held, which works because a Lock lets its holder
        // enter again.
        lock (Gate)
        {
            Close();
            IsDiscovering = false;
            Change(Adapter, new() { ["Powered"] = isOn });
        }
    }

    public override void Close()
    {
        Fail(ref connecting);
        if (writing is var (call, _, _))
            Fail(ref call);
        // Fail has emptied only the local copy of the call. The field must go too, or FinishWrite
        // would answer the same call again.
        writing = null;
        if (!IsConnected)
            return;

        IsConnected = false;
        // The hub hears of a connection from StartNotify, not from Connect, so without a
        // subscription there is no end to tell it of.
        if (isSubscribed)
            Hub.Disconnected();
        isSubscribed = false;
        Remove(device + "/service1");
        Change(device, new() { ["ServicesResolved"] = false, ["Connected"] = false });
    }

    /// <summary>Dies without a word.</summary>
    public override void Dispose()
    {
        base.Dispose();
        if (isSubscribed)
            Hub.Disconnected();
    }

    protected override void Serve()
    {
        if (IsConnected && Hub.Radio.IsOutOfReach)
            Close();
        FinishWrite();
        if (Now < nextCall || IsConnected || Hub.Radio.IsOutOfReach || Hub.Advertise() is not { } call)
            return;

        // Moves on only when the hub has given an advertisement, so a silent hub is asked again at
        // the next step.
        nextCall = Now + TimeBetweenCalls;
        // Discovery goes first: a pending Connect gets nowhere until the client has stopped its
        // scan.
        if (IsDiscovering)
            Hear(call);
        else if (connecting != null)
            Connect(call.Service);
    }

    protected override void Answer(MethodContext call, string path, string member)
    {
        switch (member)
        {
            // The context must outlive this handler, as its reply comes later from Connect or
            // Close.
            case "Connect":
                (call.DisposesAsynchronously, connecting) = (true, call);
                return;
            case "WriteValue":
                BeginWrite(call, path);
                return;
            case "Set" when RefusesPower:
                call.ReplyError("org.bluez.Error.Failed", "Blocked through rfkill");
                return;
            // The body isn't read, so any Set that isn't refused above switches the power on.
            case "Set":
                Power(isOn: true);
                break;
            case "StartDiscovery":
                IsDiscovering = true;
                break;
            case "StopDiscovery":
                IsDiscovering = false;
                if (Objects.ContainsKey(device))
                    Change(device, [], "RSSI");
                break;
            case "StartNotify":
                isSubscribed = true;
                // Whatever the hub notifies from within this call goes out ahead of the reply to
                // StartNotify.
                Hub.Connected(this);
                break;
            case "Disconnect":
                Close();
                break;
            case "RemoveDevice":
                // Close has to come before Remove, because it still changes the device's object if
                // there is a connection.
                Close();
                Remove(device);
                areUuidsStale = false;
                break;
        }

        Reply(call);
    }

    private static void Fail(ref MethodContext? call)
    {
        call?.ReplyError("org.bluez.Error.Failed", "Not connected");
        call?.Dispose();
        call = null;
    }

    private void Hear(Advertisement call)
    {
        var news = new Dictionary<string, VariantValue> { ["RSSI"] = (short)call.Rssi, ["ManufacturerData"] = ByCompany(call.ManufacturerData), ["Name"] = call.Name! };
        if (!Objects.TryGetValue(device, out var known))
        {
            Add(device, BusObject.Device, new(news) { ["Address"] = Hub.Id, ["UUIDs"] = VariantValue.Array(new[] { call.Service }) });
            return;
        }

        // Services add up: a device known with A that now advertises B is told as A and B.
        if (!areUuidsStale)
            news["UUIDs"] = VariantValue.Array(known.Values["UUIDs"].GetArray<string>().Union([call.Service]).ToArray());
        Change(device, news);
    }

    /// <summary>Without a signal that it is connected.</summary>
    private void Connect(string service)
    {
        (IsConnected, areUuidsStale) = (true, true);
        Reply(connecting!);
        connecting!.Dispose();
        connecting = null;
        // The service's objects are announced before ServicesResolved, so a client that acts on
        // that signal finds them.
        AddService(device + "/service1", service, new() { ["MTU"] = Mtu });
        Change(device, new() { ["Name"] = "What its GATT table says", ["ServicesResolved"] = true });
    }

    private void BeginWrite(MethodContext call, string path)
    {
        if (writing != null || FailsWrites)
        {
            call.ReplyError("org.bluez.Error.InProgress", "In Progress");
            return;
        }

        var reader = call.Request.GetBodyReader();
        var (data, type) = (reader.ReadArrayOfByte(), reader.ReadDictionaryOfStringToVariantValue()["type"].GetString());
        Writes.Add((Now, type, data));
        (call.DisposesAsynchronously, writing) = (true, (call, path, data));
        // A command is answered at once if the hub isn't busy; a request waits at least for the
        // next step.
        if (type == "command")
            FinishWrite();
    }

    private void FinishWrite()
    {
        if (Hub.IsBusy || writing is not var (call, path, data))
            return;

        // Emptied before the delivery, so that a Close during it finds no write to fail that has
        // already been answered.
        writing = null;
        Reply(call);
        call.Dispose();
        Deliver(path, data);
    }
}
