namespace Pivra.Ble.Messages.BootLoader;

public sealed class GetFlashStateResp(uint flashProtectionLevel)
    : OneByteReply(BootloaderMessageType.GET_FLASH_STATE, flashProtectionLevel)
{
    public byte flashProtectionLevel => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_GetFlashStateResp(this, arg);
}
