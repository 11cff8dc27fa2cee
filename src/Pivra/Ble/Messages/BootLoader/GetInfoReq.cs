namespace Pivra.Ble.Messages.BootLoader;

public sealed class GetInfoReq() : DownstreamMessage(BootloaderMessageType.GET_INFO)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetInfoReq(this, arg);
}
