namespace KivoDeviceSDK;

/// <summary>One run of a firmware update. However it goes, it ends in <see cref="DeviceFlashState.Idle"/>.</summary>
public interface IFirmwareUpgradeProcess
{
    event Action<IFirmwareUpgradeProcess, DeviceFlashState>? OnDeviceFlashStateUpdated;

    /// <summary>Raised once at most.</summary>
    event Action<IFirmwareUpgradeProcess, FlashErrorCode, string>? OnDeviceFlashFailed;

    event Action<IFirmwareUpgradeProcess, float>? OnFlashProgressPercentageUpdated;

    DeviceFlashState FlashState { get; }

    void StartProcess();
}
