namespace Pivra.Ble.Messages.BootLoader;

public sealed class Disconnect() : DownstreamMessage(BootloaderMessageType.DISCONNECT)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_Disconnect(this, arg);
}
