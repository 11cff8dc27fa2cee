/*
 * Carries one connection from the search for its device to its release, on the worker's thread.
 * Open waits for Discovery to hand over the device, dials, lists the characteristics and turns on
 * notifications, all under one deadline. Once connected, Step starts one write at a time from the
 * outbox, and OnChanged passes on received values. Each way to the end goes through Close, which
 * sets the state to Disconnected; steps still waiting see that through MustGiveUp and stop.
 */
using Tmds.DBus.Protocol;

namespace Bluetooth.BlueZ;

/// <summary>A connection through the daemon. One write is under way at a time: overlapping ones arrive out of order, or fail.</summary>
internal sealed class GattConnection(string id, bool wantsHardAck, Daemon daemon, Discovery discovery, Worker worker, EventLines events) : IConnection
{
    /// <summary>Left alone, the daemon waits 42 seconds for a silent device.</summary>
    private const double PatienceToConnect = 10;
    private const double PatienceToTakeLeave = 1;

    private const int SmallestMtu = 23;
    private const int HeaderOfWrite = 3;

    /// <summary>Writes of 512 bytes get lost without an error.</summary>
    private const int LargestSafeWrite = 500;

    /// <summary>
    /// Empty until Dial has listed them, and keyed by the UUIDs as the daemon tells them.
    /// </summary>
    private readonly Dictionary<(string Service, string Characteristic), BusObject> characteristics = [];
    private readonly Dictionary<BusObject, (string Service, string Characteristic)> notifying = [];
    private readonly Outbox outgoing = new(id, events);
    /// <summary>
    /// Values that came after StartNotify but before the app was told of the connection.
    /// </summary>
    private readonly List<Action> heldBack = [];

    /// <summary>More would pile up in the daemon, where nothing overtakes them. An acknowledgement comes once they have left.</summary>
    private readonly Pacer unacknowledged = new(packets: 16, seconds: 0.1);

    private BusObject? device;
    /// <summary>
    /// Null until Pace is called. Each call starts a new, empty window.
    /// </summary>
    private Pacer? pacer;
    /// <summary>
    /// The end of connecting, and later that of taking leave. In between it is out of date, but is
    /// read only when isLeaving is set, which renews it.
    /// </summary>
    private double giveUpAt;
    private bool isLeaving;
    /// <summary>
    /// Already out of the outbox but not yet answered for, so Close has to report it separately.
    /// </summary>
    private Packet? underWay;

    public ConnectionState State { get; private set; }

    /// <summary>
    /// With an MTU of 23 this gives 20 bytes; with 517 it is 514, cut to 500.
    /// </summary>
    public int LargestWrite => Math.Min(Mtu - HeaderOfWrite, LargestSafeWrite);

    /// <summary>
    /// The first characteristic speaks for all. Without one, or without the property, the smallest
    /// MTU holds.
    /// </summary>
    private int Mtu => characteristics.Values.FirstOrDefault()?.Properties.TryGetValue("MTU", out var mtu) == true ? mtu.GetUInt16() : SmallestMtu;

    private bool MustGiveUp => State == ConnectionState.Disconnected || worker.Now >= giveUpAt;

    public void Open(string service, GattFilter filter) => worker.Begin(async () =>
    {
        giveUpAt = worker.Now + PatienceToConnect;
        daemon.Changed += OnChanged;
        Enter(ConnectionState.Connecting);
        try
        {
            await Seek(service);
            await Dial(filter);
            // Waits for nothing, but throws if the connection was closed or ran out of time during
            // the last await, so that it can't become connected afterwards.
            await WaitFor(() => true);
            if (!characteristics.Keys.Any(address => address.Service == service))
            {
                Close("The device has restarted as something else.");
                return;
            }

            Enter(ConnectionState.Connected);
            // Told after the state, so the app hears of the connection before its packets. Nothing
            // is awaited in between, so newer values can't overtake.
            heldBack.ForEach(tell => tell());
        }
        catch (TimeoutException)
        {
            Close("The device doesn't answer.");
        }
        catch (DBusExceptionBase error)
        {
            Close(error.Message);
        }
    });

    /// <summary>The daemon has negotiated by itself.</summary>
    public void Negotiate(int wantedMtu) => events.MtuSizeChanged(id, LargestWrite + HeaderOfWrite);

    public void Pace(int packets, double seconds) => pacer = new Pacer(packets, seconds);

    public void Send(Packet packet) => outgoing.Add(packet);

    public void Step()
    {
        if (State != ConnectionState.Connected)
            return;

        // Also false once the device or the whole daemon is gone, so this notices those endings
        // too.
        if (!device!.Is("ServicesResolved"))
            Lose();
        else if (isLeaving && ((underWay == null && outgoing.IsEmpty) || MustGiveUp))
            Close();
        else if (underWay == null && outgoing.First is { } packet)
            TryWrite(packet);
    }

    public void Disconnect()
    {
        // Before it is connected there is nothing to finish. Afterwards, Step goes on writing
        // until the outbox is empty or the second is over; a repeated call doesn't extend that.
        if (State != ConnectionState.Connected)
            Close();
        else if (!isLeaving)
            (isLeaving, giveUpAt) = (true, worker.Now + PatienceToTakeLeave);
    }

    public void Close() => Close(error: null);

    /// <summary>The daemon forgets a device after each connection, and one that it hasn't heard for a while.</summary>
    private async Task Seek(string service)
    {
        // Makes Discovery scan even if the app doesn't want it, until the finally block takes the
        // wish back.
        discovery.Seekers++;
        try
        {
            // A device can be taken only once, so the result is kept and not asked for again.
            // WaitFor checks MustGiveUp first, so a closed connection takes none.
            await WaitFor(() => (device ??= discovery.TryTake(id, service)) != null);
        }
        finally
        {
            discovery.Seekers--;
        }
    }

    /// <summary>The signal that it is connected is often missing, so this goes by the reply and by its services.</summary>
    private async Task Dial(GattFilter filter)
    {
        // Makes Discovery stop its scan; IsAtRest tells when that is done.
        discovery.Diallers++;
        try
        {
            await WaitFor(() => discovery.IsAtRest);
            await worker.Await(daemon.Call(device!, "Connect"), () => MustGiveUp);
            // The services must be resolved before they are listed, or the list would have gaps.
            await WaitFor(() => device!.Is("ServicesResolved"));
            ListCharacteristics(filter);
            foreach (var characteristic in notifying.Keys)
                await worker.Await(daemon.Call(characteristic, "StartNotify"), () => MustGiveUp);
        }
        finally
        {
            discovery.Diallers--;
        }
    }

    private async Task WaitFor(Func<bool> condition)
    {
        await worker.Until(() => MustGiveUp || condition());
        // Asked again because Until also returns on giving up. After a Close this ends the
        // routine, and Open's own Close then does nothing.
        if (MustGiveUp)
            throw new TimeoutException();
    }

    private void ListCharacteristics(GattFilter filter)
    {
        foreach (var service in daemon.All(BusObject.Service).Where(service => service.LiesBelow(device!)))
        {
            foreach (var characteristic in daemon.All(BusObject.Characteristic).Where(characteristic => characteristic.LiesBelow(service)))
            {
                var address = (Service: service.Text("UUID") ?? "", Characteristic: characteristic.Text("UUID") ?? "");
                characteristics[address] = characteristic;
                if (filter.ListensTo(address.Service, address.Characteristic))
                    notifying[characteristic] = address;
            }
        }
    }

    private void TryWrite(Packet packet)
    {
        // The packet's wish comes first, then the connection's. With neither and no pacer, 16
        // packets within 0.1 seconds go without acknowledgement and the 17th asks for one. TryPass
        // counts as it answers, so it comes last, where only packets that need it use up the
        // allowance.
        var isAcknowledged = packet.WantsHardAck ?? (wantsHardAck || (pacer == null && !unacknowledged.TryPass(worker.Now)));
        // Without a pacer the comparison is null != false, which lets the packet go. A packet held
        // by the pacer stays first in the outbox, and a later step tries again.
        if (isAcknowledged || pacer?.TryPass(worker.Now) != false)
            worker.Begin(() => Write(packet, isAcknowledged));
        else
            worker.Hurry();
    }

    private async Task Write(Packet packet, bool isAcknowledged)
    {
        // This and the next line run before the first await, so the following Step already sees a
        // write under way.
        outgoing.RemoveFirst();
        underWay = packet;
        var isWritten = await TryWriteValue(packet, isAcknowledged);
        // Close has already reported this packet as dropped.
        if (State == ConnectionState.Disconnected)
            return;

        underWay = null;
        worker.Hurry();
        if (!isWritten)
            events.PacketDropped(id, packet);
        else if (packet.SequenceNumber is { } number)
            events.PacketTransmitted(id, packet, number);
    }

    private async Task<bool> TryWriteValue(Packet packet, bool isAcknowledged)
    {
        // An unknown characteristic counts as a failed write, which Write reports as dropped.
        if (!characteristics.TryGetValue((packet.Service.ToLowerInvariant(), packet.Characteristic.ToLowerInvariant()), out var characteristic))
            return false;

        try
        {
            await daemon.Call(characteristic, "WriteValue", packet.Data, new Dictionary<string, VariantValue> { ["type"] = isAcknowledged ? "request" : "command" });
            return true;
        }
        catch (DBusExceptionBase error)
        {
            events.Log(LogLevel.Info, $"A packet for {id} is lost: {error.Message}");
            return false;
        }
    }

    private void OnChanged(BusObject changed, Dictionary<string, VariantValue> news)
    {
        if (changed == device && news.TryGetValue("Connected", out var isConnected) && !isConnected.GetBool())
            Lose();
        if (!notifying.TryGetValue(changed, out var address) || !news.TryGetValue("Value", out var value))
            return;

        // Keeps its own value, so several held back from one characteristic are all told.
        void Tell() => events.ReceivedPacket(id, address.Service, address.Characteristic, value.GetArray<byte>());
        if (State == ConnectionState.Connected)
            Tell();
        else
            heldBack.Add(Tell);
    }

    /// <summary>The daemon doesn't tell whether the device has said goodbye, or has only gone.</summary>
    private void Lose() => Close(State == ConnectionState.Connecting ? "The connection broke off." : null);

    private void Close(string? error)
    {
        // Several paths may close the same connection; only the first reports and releases.
        if (State == ConnectionState.Disconnected)
            return;

        daemon.Changed -= OnChanged;
        if (underWay != null)
            events.PacketDropped(id, underWay);
        outgoing.DropAll();
        Enter(ConnectionState.Disconnected, error);
        // Also needed when dialling failed, as the device stays taken, and unheard, until it is
        // released.
        if (device != null)
            discovery.Release(device);
    }

    private void Enter(ConnectionState state, string? error = null)
    {
        State = state;
        events.DeviceConnectionStateChanged(id, state, error);
    }
}
