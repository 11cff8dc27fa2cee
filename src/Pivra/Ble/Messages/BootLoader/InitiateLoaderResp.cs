namespace Pivra.Ble.Messages.BootLoader;

public sealed class InitiateLoaderResp(uint errorCode) : OneByteReply(BootloaderMessageType.INITIATE_LOADER, errorCode)
{
    /// <summary>0 for success.</summary>
    public byte errorCode => value;

    public override void visitWith<T>(UpstreamMessage_Visitor<T> visitor, T arg) =>
        visitor.handle_InitiateLoaderResp(this, arg);
}
