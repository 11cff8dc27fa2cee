namespace KivoDeviceSDK;

/// <summary>Why a hub didn't obey, numbered as in its messages.</summary>
public enum MessageErrorType
{
    JovMessageErrorTypeACK = 1,
    JovMessageErrorTypeNACK = 2,
    JovMessageErrorTypeBufferOverFlow = 3,
    JovMessageErrorTypeTimeout = 4,
    JovMessageErrorTypeCommandNotRecognized = 5,
    JovMessageErrorTypeInvalidUse = 6,
}
