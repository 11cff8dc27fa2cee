namespace Pivra.Ble.Messages.BootLoader;

public abstract class OneByteReply(BootloaderMessageType msgType, uint value) : UpstreamMessage(msgType)
{
    protected readonly byte value = (byte)value;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(value);
    }
}
