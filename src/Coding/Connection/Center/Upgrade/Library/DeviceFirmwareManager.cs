using Kivo.Logger;
using KivoDeviceSDK;

namespace Modules.ConnectionCenter.FirmwareUpgrade.Internal;

internal sealed class DeviceFirmwareManager(IKivoDeviceManager kivoDeviceManager, IDeviceFirmwareLibrary firmwareLibrary) : IDeviceFirmwareManager
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceFirmwareManager>();

    public event Action<float>? Progressed;

    public event Action? Completed;

    public event Action? Failed;

    public bool IsNewFirmwareAvailable(IKivoDevice device)
    {
        if (device.DeviceInfo is not { FirmwareRevision: var running })
        {
            Logger.Error("DeviceInfo is null");
            return false;
        }

        if (running.IsEmptyRevision)
        {
            Logger.Warn($"FirmwareRevision is Empty for device {device.DeviceName}");
            return false;
        }

        if (FirmwareFor(device) is not { } firmware)
        {
            Logger.Debug($"No firmware exists for device {device.DeviceName}");
            return false;
        }

        var isNewer = running.Compare(KivoRevisionLevel.BuildNumber, firmware.Revision) < 0;
        Logger.Debug(isNewer ? "New firmware is available" : "No new firmware is available");
        return isNewer;
    }

    public void StartFirmwareUpdate(IKivoDevice device)
    {
        // An update whose link was lost has ended without a word, and left its listeners.
        StopListening();

        // A refusal is told from within the call.
        kivoDeviceManager.OnDeviceFlashFailed += OnFailed;
        kivoDeviceManager.OnFlashProgressPercentageUpdated += OnProgress;
        kivoDeviceManager.OnDeviceFlashStateUpdated += OnFlashState;
        kivoDeviceManager.FlashFirmware(
            device.DeviceID, FlashCompletionAction.AdvertiseAndAutoConnect, FirmwareFor(device)?.FirmwareBytes ?? [], device.SystemType, device.SystemDeviceNumber);
    }

    public void SetFirmwareLibrary(IDeviceFirmwareLibrary library) => firmwareLibrary = library;

    public void Dispose() => StopListening();

    private IDeviceFirmware? FirmwareFor(IKivoDevice device) => firmwareLibrary.GetFirmware(device.SystemType, device.SystemDeviceNumber);

    private void OnProgress(float percent) => Progressed?.Invoke(percent);

    private void OnFlashState(DeviceFlashState state)
    {
        if (state != DeviceFlashState.FlashingCompleted)
            return;

        StopListening();
        Completed?.Invoke();
    }

    private void OnFailed(FlashErrorCode code, string message)
    {
        StopListening();
        Failed?.Invoke();
    }

    private void StopListening()
    {
        kivoDeviceManager.OnDeviceFlashFailed -= OnFailed;
        kivoDeviceManager.OnFlashProgressPercentageUpdated -= OnProgress;
        kivoDeviceManager.OnDeviceFlashStateUpdated -= OnFlashState;
    }
}
