namespace Pivra.Ble.Messages.Hub.Connectivity;

public abstract class MessageHubAttachedIO(uint hubID, uint portID, uint eventType)
    : MessagePortConnectivityRelated(hubID, KivoMessageType.ATTACHED_IO, portID)
{
    protected const byte Detached = 0;
    protected const byte Attached = 1;
    protected const byte VirtualAttached = 2;

    public readonly byte eventType = (byte)eventType;

    internal static MessageHubAttachedIO parse(ref ByteReader reader, byte hubID, byte portID)
    {
        var eventType = reader.ReadByte();
        return eventType switch
        {
            Detached => new MessageHubAttachedIODetached(hubID, portID),
            Attached => new MessageHubAttachedIOAttached(
                hubID, portID, (IOType)reader.ReadUInt16(), parseRevision(ref reader), parseRevision(ref reader)),
            VirtualAttached => new MessageHubAttachedIOVirtualAttached(
                hubID, portID, (IOType)reader.ReadUInt16(), reader.ReadByte(), reader.ReadByte()),
            _ => throw InvalidValue(nameof(eventType), eventType),
        };
    }

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(eventType);
    }
}
