namespace KivoDeviceSDK;

/// <summary>Ends an update through the boot loader. Its text is what the listeners are told.</summary>
internal sealed class FlashingException(string message, FlashErrorCode errorCode = FlashErrorCode.General) : Exception(message)
{
    public FlashErrorCode ErrorCode => errorCode;
}
