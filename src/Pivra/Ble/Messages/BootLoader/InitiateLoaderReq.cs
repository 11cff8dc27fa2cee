namespace Pivra.Ble.Messages.BootLoader;

/// <summary>Announces firmware of a number of bytes.</summary>
public sealed class InitiateLoaderReq(uint byteCount) : DownstreamMessage(BootloaderMessageType.INITIATE_LOADER)
{
    public readonly uint byteCount = byteCount;

    public override void unparse(ref ByteWriter writer, int totalLength)
    {
        base.unparse(ref writer, totalLength);
        writer.Write(byteCount);
    }

    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_InitiateLoaderReq(this, arg);
}
