namespace StandIns.Ble;

/// <summary>A device's end of its connection with the phone.</summary>
public interface ILink
{
    void Notify(string service, string characteristic, ReadOnlySpan<byte> data);

    void Close();
}
