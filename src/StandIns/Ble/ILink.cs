namespace StandIns.Ble;

/// <summary>A device's end of its connection with the phone.</summary>
public interface ILink
{
    /// <summary>How many bytes fit into a packet of the phone.</summary>
    int LargestWrite { get; }

    void Notify(string service, string characteristic, ReadOnlySpan<byte> data);

    void Close();
}
