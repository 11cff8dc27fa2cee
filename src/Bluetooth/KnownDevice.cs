namespace Bluetooth;

/// <summary>A device that the app has been told of, and what it was told: it hears only what is new.</summary>
internal sealed class KnownDevice
{
    private readonly string id;
    private readonly EventLines events;
    private readonly IRadio radio;
    private IConnection? connection;
    private Action? connectAgain;
    private bool isLeaving;
    private Advertisement told;
    private bool isVisible;
    private double heardAt;

    public KnownDevice(string id, Advertisement heard, EventLines events, IRadio radio)
    {
        this.id = id;
        this.events = events;
        this.radio = radio;
        told = heard;
        Hear(heard);
    }

    public string Service => told.Service;

    public IConnection? OpenConnection => connection is { State: ConnectionState.Connected } ? connection : null;

    /// <summary>Since it was last heard or connected.</summary>
    public double SilentFor => radio.ListeningTime - heardAt;

    public void Hear(Advertisement heard)
    {
        heardAt = radio.ListeningTime;
        Tell(heard, isNowVisible: true);
    }

    /// <summary>Nobody hears a device that is connected, or while nobody scans.</summary>
    public void LoseSight() => Tell(told, isNowVisible: false);

    public void Step()
    {
        connection?.Step();
        if (connection is { State: ConnectionState.Disconnected })
            connectAgain?.Invoke();
        if (OpenConnection == null)
            return;
        heardAt = radio.ListeningTime;
        LoseSight();
    }

    public void Forget()
    {
        connection?.Close();
        LoseSight();
        events.DeviceDisappeared(id);
    }

    /// <summary>Waits for a connection that the app has ended, but that still sends its last packets.</summary>
    public void Connect(bool wantsHardAck, GattFilter filter)
    {
        if (connection is null or { State: ConnectionState.Disconnected })
        {
            (isLeaving, connectAgain) = (false, null);
            connection = radio.Connect(id, Service, wantsHardAck, filter);
        }
        else if (isLeaving)
        {
            connectAgain = () => Connect(wantsHardAck, filter);
        }
    }

    public void Disconnect()
    {
        (isLeaving, connectAgain) = (true, null);
        connection?.Disconnect();
    }

    public void Send(Packet packet)
    {
        if (OpenConnection is { } open)
            open.Send(packet);
        else
            events.PacketDropped(id, packet);
    }

    private void Tell(Advertisement heard, bool isNowVisible)
    {
        if (isNowVisible == isVisible && heard.Equals(told))
            return;
        isVisible = isNowVisible;
        told = heard;
        events.DeviceStateChanged(id, isVisible, told);
    }
}
