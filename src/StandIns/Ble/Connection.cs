/*
 * Simulates one connection as a state machine that Step drives from Connecting to Connected and on
 * to Disconnected, where it stays. Packets of the app go from the outbox into the sent queue and
 * from there to the peripheral; notifications come back through the incoming queue. Both queues
 * hold the time at which an entry is due. Close is the one way out: it settles what is left in the
 * queues before it reports the end.
 */
using Bluetooth;
using Engine.Clocks;

namespace StandIns.Ble;

/// <summary>
/// One connection from the request to its end. Packets wait their turn in it, at the pace of a real radio, also while the
/// device is out of reach for a moment; whatever still waits at the end is given up.
/// </summary>
internal sealed class Connection : IConnection, ILink
{
    private const double TimeToConnect = 0.3;
    private const double PatienceToConnect = 5;
    private const double PatienceWithoutReach = 1;

    /// <summary>Measured with the real daemon.</summary>
    private const double TimeOfPacket = 0.005;

    /// <summary>
    /// A packet carries the MTU less a header of 3 bytes, so 20 bytes until Negotiate raises it.
    /// </summary>
    private const int SmallestMtu = 23;
    private const int LargestMtu = 512;
    private const int HeaderOfWrite = 3;

    private readonly IPeripheral peripheral;
    private readonly string wantedService;
    private readonly EventLines events;
    private readonly Clock clock;
    private readonly Func<string, string, bool> listensTo;
    private readonly Outbox outgoing;
    /// <summary>
    /// Packets that have left the phone but not yet reached the device.
    /// </summary>
    private readonly Queue<(Packet Packet, double DueAt)> sent = new();
    private readonly Queue<(string Service, string Characteristic, byte[] Data, double DueAt)> incoming = new();
    private readonly double requestedAt;
    /// <summary>
    /// When the device was last found in reach during a step.
    /// </summary>
    private double reachedAt;
    /// <summary>
    /// The earliest time at which the next packet may leave.
    /// </summary>
    private double isFreeAt;
    private int mtu = SmallestMtu;

    public Connection(IPeripheral peripheral, string wantedService, EventLines events, Clock clock, Func<string, string, bool> listensTo)
    {
        this.peripheral = peripheral;
        this.wantedService = wantedService;
        this.events = events;
        this.clock = clock;
        this.listensTo = listensTo;
        outgoing = new Outbox(peripheral.Id, events);
        requestedAt = clock.RealTime;
        Enter(ConnectionState.Connecting);
    }

    public ConnectionState State { get; private set; }

    public int LargestWrite => mtu - HeaderOfWrite;

    public void Send(Packet packet) => outgoing.Add(packet);

    public void Notify(string service, string characteristic, ReadOnlySpan<byte> data)
    {
        // Notifications that nobody listens to are left out here. The bytes are copied because a
        // span can't be kept in a queue.
        if (listensTo(service, characteristic))
            incoming.Enqueue((service, characteristic, data.ToArray(), clock.RealTime + peripheral.Radio.Delay));
    }

    public void Negotiate(int wantedMtu)
    {
        mtu = Math.Clamp(wantedMtu, SmallestMtu, LargestMtu);
        events.MtuSizeChanged(peripheral.Id, mtu);
    }

    /// <summary>That keeps a device from being flooded, which a simulated one can't be.</summary>
    public void Pace(int packets, double seconds)
    {
    }

    public void Step()
    {
        // A connection that opens here goes on below in the same step, which also sets reachedAt
        // before any loss of reach is measured from it.
        if (State == ConnectionState.Connecting)
            TryToOpen();
        if (State != ConnectionState.Connected)
            return;

        if (peripheral.Radio.IsOutOfReach)
        {
            if (clock.RealTime - reachedAt > PatienceWithoutReach)
                Close("The connection was lost.");
            // Time out of reach doesn't count as sending time, so waiting packets don't all burst
            // out on return.
            isFreeAt = clock.RealTime;
            return;
        }

        // Here reachedAt is still the time of the previous step, so an idle link gains credit for
        // one step at most. With steps at 10.000 and 10.016, packets may leave for 10.000, 10.005,
        // 10.010 and 10.015: four, and the next is free at 10.020.
        isFreeAt = Math.Max(isFreeAt, reachedAt);
        reachedAt = clock.RealTime;
        // In this order a packet without delay can leave, arrive and have its answer delivered
        // within one step.
        Transmit();
        Arrive();
        Deliver(until: clock.RealTime);
    }

    public void Disconnect() => Close();

    public void Close() => Close(error: null);

    public void Close(string? error)
    {
        if (State == ConnectionState.Disconnected)
            return;
        var wasOpen = State == ConnectionState.Connected;
        // Set before anything is called, so that a Close coming back from the peripheral ends at
        // the check above.
        State = ConnectionState.Disconnected;
        // In reach, notifications still under way are handed over at once, due or not. Out of
        // reach they are lost.
        if (!peripheral.Radio.IsOutOfReach)
            Deliver(until: double.PositiveInfinity);
        // Packets under way are given up before those still in the outbox, and all of them before
        // the end is reported.
        while (sent.TryDequeue(out var lost))
            events.PacketDropped(peripheral.Id, lost.Packet);
        outgoing.DropAll();
        // A peripheral that was never told of the connection isn't told of its end.
        if (wasOpen)
            peripheral.Disconnected();
        Enter(ConnectionState.Disconnected, error);
    }

    private void TryToOpen()
    {
        var waited = clock.RealTime - requestedAt;
        if (waited < TimeToConnect)
            return;
        // Being out of reach counts as silence. A silent device is asked again at each step until
        // more than 5 seconds have passed, while one that calls out another service ends the
        // attempt at once.
        var call = peripheral.Radio.IsOutOfReach ? null : peripheral.Advertise();
        if (call?.Service == wantedService)
        {
            // The state changes first, so the peripheral already has an open connection when it
            // gets the link.
            Enter(ConnectionState.Connected);
            peripheral.Connected(this);
        }
        else if (call != null)
        {
            Close("The device has restarted as something else.");
        }
        else if (waited > PatienceToConnect)
        {
            Close("The device doesn't answer.");
        }
    }

    private void Transmit()
    {
        // A busy peripheral holds packets back both here and in Arrive.
        while (!peripheral.IsBusy && isFreeAt <= clock.RealTime && outgoing.First is { } packet)
        {
            outgoing.RemoveFirst();
            isFreeAt += TimeOfPacket;
            // The delay is fixed as the packet leaves; changing it later affects only packets that
            // follow.
            sent.Enqueue((packet, clock.RealTime + peripheral.Radio.Delay));
        }
    }

    private void Arrive()
    {
        while (!peripheral.IsBusy && sent.TryPeek(out var next) && next.DueAt <= clock.RealTime)
        {
            var packet = sent.Dequeue().Packet;
            // When packets are dropped, the peripheral doesn't see them at all. A refused packet
            // is reported in the same way, and an accepted one only if it has a sequence number.
            if (peripheral.Radio.DropsPackets || !peripheral.Receive(packet.Service, packet.Characteristic, packet.Data))
                events.PacketDropped(peripheral.Id, packet);
            else if (packet.SequenceNumber is { } number)
                events.PacketTransmitted(peripheral.Id, packet, number);
        }
    }

    private void Deliver(double until)
    {
        // Only the head is looked at, so a late notification holds back those behind it and the
        // order is kept.
        while (incoming.TryPeek(out var next) && next.DueAt <= until)
        {
            incoming.Dequeue();
            events.ReceivedPacket(peripheral.Id, next.Service, next.Characteristic, next.Data);
        }
    }

    private void Enter(ConnectionState state, string? error = null)
    {
        State = state;
        events.DeviceConnectionStateChanged(peripheral.Id, state, error);
    }
}
