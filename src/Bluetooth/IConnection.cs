namespace Bluetooth;

/// <summary>One connection from the request to its end. It reports its own states and packets.</summary>
public interface IConnection
{
    ConnectionState State { get; }

    /// <summary>How many bytes fit into a packet.</summary>
    int LargestWrite { get; }

    /// <summary>Agrees with the device on how large packets may be.</summary>
    void Negotiate(int wantedMtu);

    /// <summary>Of packets without an acknowledgement, no more than so many leave within that time.</summary>
    void Pace(int packets, double seconds);

    void Send(Packet packet);

    void Step();

    /// <summary>At the app's wish; it may send first what is waiting.</summary>
    void Disconnect();

    /// <summary>Has reported its end when it returns.</summary>
    void Close();
}
