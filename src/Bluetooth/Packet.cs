namespace Bluetooth;

/// <summary>Something that the app writes to a device.</summary>
/// <param name="Id">The app's own number, told back when the packet is given up; -1 when it doesn't want to know.</param>
/// <param name="SequenceNumber">Told back once the packet is written; null when the app doesn't want to know.</param>
/// <param name="WantsHardAck">Whether the device is to acknowledge it; null for what holds on the connection.</param>
public sealed record Packet(string Service, string Characteristic, byte[] Data, int Id = Packet.NoId, int? SequenceNumber = null, bool? WantsHardAck = null)
{
    public const int NoId = -1;
}
