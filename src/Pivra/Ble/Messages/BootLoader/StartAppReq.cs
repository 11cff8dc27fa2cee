namespace Pivra.Ble.Messages.BootLoader;

public sealed class StartAppReq() : DownstreamMessage(BootloaderMessageType.START_APP)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_StartAppReq(this, arg);
}
