namespace Pivra.Ble.Messages.BootLoader;

public sealed class GetFlashStateReq() : DownstreamMessage(BootloaderMessageType.GET_FLASH_STATE)
{
    public override void visitWith<T>(DownstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetFlashStateReq(this, arg);
}
