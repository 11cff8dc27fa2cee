/*
 * Keeps what the app was last told of one device and raises an event when its visibility or
 * advertisement changes. It also owns the device's connection, which Step drives and which takes
 * the app's packets while open. The time it was last heard tells the owner when to hide or forget
 * it.
 */
using Engine.Clocks;

namespace StandIns.Ble;

/// <summary>A device that the app has been told of, and what it was told: it hears only what is new.</summary>
internal sealed class KnownDevice
{
    private readonly IPeripheral peripheral;
    private readonly EventLines events;
    private readonly Clock clock;
    private Connection? connection;
    private Advertisement told;
    private bool isVisible;
    private double heardAt;

    public KnownDevice(IPeripheral peripheral, Advertisement heard, EventLines events, Clock clock)
    {
        this.peripheral = peripheral;
        this.events = events;
        this.clock = clock;
        // Has to be set before Hear, which compares with it. As the device starts out invisible,
        // this first hearing is reported.
        told = heard;
        Hear(heard);
    }

    public string Service => told.Service;

    /// <summary>
    /// Null also while the connection is still being made.
    /// </summary>
    public Connection? OpenConnection => connection is { State: ConnectionState.Connected } ? connection : null;

    /// <summary>Since it was last heard or connected.</summary>
    public double SilentFor => clock.RealTime - heardAt;

    public void Hear(Advertisement heard)
    {
        heardAt = clock.RealTime;
        Tell(heard, isNowVisible: true);
    }

    /// <summary>Nobody hears a device that is connected, or while nobody scans.</summary>
    public void LoseSight() => Tell(told, isNowVisible: false);

    public void Step()
    {
        connection?.Step();
        if (OpenConnection == null)
            return;
        // An open connection counts as being heard, so a connected device doesn't grow silent,
        // though it is shown as invisible.
        heardAt = clock.RealTime;
        LoseSight();
    }

    public void Forget()
    {
        // The app learns of the connection's end first, then that the device is out of sight, and
        // last that it is gone.
        connection?.Close();
        LoseSight();
        events.DeviceDisappeared(peripheral.Id);
    }

    public void Connect(Func<string, string, bool> listensTo)
    {
        // A connection being made or already open is kept; only a closed one is replaced.
        if (connection is null or { State: ConnectionState.Disconnected })
            connection = new Connection(peripheral, events, clock, listensTo);
    }

    public void Disconnect() => connection?.Close();

    public void Send(Packet packet)
    {
        // Without an open connection nothing waits: the packet is reported as dropped at once.
        if (OpenConnection is { } open)
            open.Send(packet);
        else
            events.PacketDropped(peripheral.Id, packet);
    }

    private void Tell(Advertisement heard, bool isNowVisible)
    {
        // Repeated calls with the same content, or losing sight of an invisible device, raise no
        // event.
        if (isNowVisible == isVisible && heard.Equals(told))
            return;
        isVisible = isNowVisible;
        told = heard;
        events.DeviceStateChanged(peripheral.Id, isVisible, told);
    }
}
