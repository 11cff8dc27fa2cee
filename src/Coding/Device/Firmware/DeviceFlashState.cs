namespace KivoDeviceSDK;

/// <summary>How far a hub is on its way to new firmware.</summary>
public enum DeviceFlashState
{
    Idle = 0,
    WaitingToConnectToBootLoader = 1,
    ConnectingToBootLoader = 2,
    ConnectedToBootLoader = 3,
    Flashing = 4,
    FlashingCompleted = 5,
    WaitingForNewlyFlashedDeviceToAdvertise = 6,
    ConnectingToNewlyFlashedDevice = 7,
}
