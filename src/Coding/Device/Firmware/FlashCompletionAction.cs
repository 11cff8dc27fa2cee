namespace KivoDeviceSDK;

/// <summary>What becomes of a hub that has got new firmware.</summary>
public enum FlashCompletionAction
{
    NotConfigured = 0,
    TurnOff = 1,
    AdvertiseNewImage = 2,
    AdvertiseAndAutoConnect = 3,
}
