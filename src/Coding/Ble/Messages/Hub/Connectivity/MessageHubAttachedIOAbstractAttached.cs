namespace Pivra.Ble.Messages.Hub.Connectivity;

public abstract class MessageHubAttachedIOAbstractAttached(uint hubID, uint portID, uint eventType, IOType ioType)
    : MessageHubAttachedIO(hubID, portID, eventType)
{
    public readonly IOType ioType = ioType;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write((ushort)ioType);
    }
}
