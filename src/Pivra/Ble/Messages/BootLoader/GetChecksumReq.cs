namespace Pivra.Ble.Messages.BootLoader;

public sealed class GetChecksumReq() : DownstreamMessage(BootloaderMessageType.GET_CHECKSUM)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetChecksumReq(this, arg);
}
