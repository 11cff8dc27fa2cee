namespace KivoDeviceSDK;

public enum OADClientState
{
    Initializing = 0,
    PeripheralNotConnected = 1,
    OADServiceMissingOnPeripheral = 2,
    Ready = 3,
    GetDeviceTypeCommandSent = 4,
    GetDeviceTypeResponseReceived = 5,
    BlockSizeRequestSent = 6,
    GotBlockSizeResponse = 7,
    HeaderSent = 8,
    HeaderOK = 9,
    HeaderFailed = 10,
    OADProcessStartCommandSent = 11,
    ImageTransfer = 12,
    ImageTransferFailed = 13,
    ImageTransferOK = 14,
    EnableOADImageCommandSent = 15,
    CompleteFeedbackOK = 16,
    CompleteFeedbackFailed = 17,
    DisconnectedDuringDownload = 18,
    OADCompleteIncludingDisconnect = 19,
    RSSIGettingLow = 20,
}
