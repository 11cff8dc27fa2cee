namespace Pivra.Ble.Messages.BootLoader;

public sealed class GetChecksumResp(uint checksum) : OneByteReply(BootloaderMessageType.GET_CHECKSUM, checksum)
{
    public byte checksum => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetChecksumResp(this, arg);
}
