namespace Pivra.Ble.Messages.BootLoader;

public sealed class EraseFlashReq() : DownstreamMessage(BootloaderMessageType.ERASE_FLASH)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_EraseFlashReq(this, arg);
}
