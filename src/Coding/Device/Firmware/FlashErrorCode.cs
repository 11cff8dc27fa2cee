namespace KivoDeviceSDK;

public enum FlashErrorCode
{
    General = 200,
    TimedOutConnectingToBootLoader = 201,
    TimeOutConnectingToFlashedDevice = 202,
}
