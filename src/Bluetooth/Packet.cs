namespace Bluetooth;

/// <summary>Something that the app writes to a device.</summary>
/// <param name="Id">The app's own number, told back when the packet is given up; -1 when it doesn't want to know.</param>
/// <param name="SequenceNumber">Told back once the packet is written; null when the app doesn't want to know.</param>
/// <param name="WantsHardAck">Whether the device is to acknowledge it; null for what holds on the connection.</param>
/// <param name="Group">What is sent to one port of a hub; 0 for a packet that must arrive.</param>
/// <param name="GoesFirst">Whether it leaves before all that waits, and makes what may be dropped pointless.</param>
public sealed record Packet(
    string Service,
    string Characteristic,
    byte[] Data,
    int Id = Packet.NoId,
    int? SequenceNumber = null,
    bool? WantsHardAck = null,
    int Group = Packet.NoGroup,
    bool GoesFirst = false)
{
    public const int NoId = -1;
    public const int NoGroup = 0;

    public bool MayBeDropped => Group != NoGroup && !GoesFirst;
}
