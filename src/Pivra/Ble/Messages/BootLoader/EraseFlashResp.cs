namespace Pivra.Ble.Messages.BootLoader;

public sealed class EraseFlashResp(uint errorCode) : OneByteReply(BootloaderMessageType.ERASE_FLASH, errorCode)
{
    /// <summary>0 for success.</summary>
    public byte errorCode => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_EraseFlashResp(this, arg);
}
