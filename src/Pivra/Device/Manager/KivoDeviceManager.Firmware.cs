/*
 * Answers requests for firmware updates, each of which ends in a log entry and
 * OnDeviceFlashFailed. FlashFirmware tells three reasons apart: no image, an unknown device, or no
 * upgrade being able to run. The flash state is Idle throughout.
 */
namespace KivoDeviceSDK;

public sealed partial class KivoDeviceManager
{
    public event Action<FlashErrorCode, string>? OnDeviceFlashFailed;

    /// <summary>Never raised as long as no update can run.</summary>
    public event Action<DeviceFlashState>? OnDeviceFlashStateUpdated
    {
        // Handlers aren't kept, since there is nothing to raise; subscribing and unsubscribing
        // have no effect.
        add { }
        remove { }
    }

    /// <inheritdoc cref="OnDeviceFlashStateUpdated"/>
    public event Action<float>? OnFlashProgressPercentageUpdated
    {
        add { }
        remove { }
    }

    public DeviceFlashState FlashState => GetCurrentFlashState();

    public DeviceFlashState GetCurrentFlashState() => DeviceFlashState.Idle;

    public void FlashFirmware(
        string deviceID,
        FlashCompletionAction completionAction,
        byte[]? firmwareImage,
        DeviceSystemType systemType,
        int systemDeviceNumber)
    {
        // The pattern fails for null as well as for an empty array. It is tested before the
        // device, so a call with neither reports the image.
        if (firmwareImage is not { Length: > 0 })
        {
            Logger.Error("Firmware data is null or empty, ignoring call to start flashing");
            OnDeviceFlashFailed?.Invoke(FlashErrorCode.General, "Invalid firmware image data");
        }
        else if (deviceListTracker.FindKivoDevice(deviceID) == null)
        {
            Logger.Error($"Can't flash unknown device: {deviceID}");
            OnDeviceFlashFailed?.Invoke(FlashErrorCode.General, $"The device \"{deviceID}\" cannot be found.");
        }
        else
        {
            Logger.Error("No firmware upgrade can run yet.");
            OnDeviceFlashFailed?.Invoke(FlashErrorCode.General, "No firmware upgrade can run yet.");
        }
    }
}
