namespace KivoDeviceSDK;

public sealed partial class KivoDeviceManager
{
    private IFirmwareUpgradeProcess? firmwareUpgradeProcess;
    private KivoDevice? hubUpdatedOverTheAir;
    private int updatesStarted;

    public event Action<DeviceFlashState>? OnDeviceFlashStateUpdated;

    public event Action<FlashErrorCode, string>? OnDeviceFlashFailed;

    public event Action<float>? OnFlashProgressPercentageUpdated;

    public DeviceFlashState FlashState => GetCurrentFlashState();

    public DeviceFlashState GetCurrentFlashState() => firmwareUpgradeProcess?.FlashState ?? DeviceFlashState.Idle;

    public void FlashFirmware(
        string deviceID,
        FlashCompletionAction completionAction,
        byte[]? firmwareImage,
        DeviceSystemType systemType,
        int systemDeviceNumber)
    {
        if (firmwareImage is not { Length: > 0 })
        {
            RefuseToFlash("Firmware data is null or empty, ignoring call to start flashing", "Invalid firmware image data");
            return;
        }

        if (firmwareUpgradeProcess != null)
            Logger.Warn($"FirmwareUpgradeProcess exists, currently in state: {FlashState}");
        if (FlashState != DeviceFlashState.Idle)
        {
            RefuseToFlash("A firmware upgrade is already in progress.", "A firmware upgrade is already in progress. Can't start another now.");
            return;
        }

        if (deviceListTracker.FindKivoDevice(deviceID) is not { } device)
        {
            RefuseToFlash($"Can't flash unknown device: {deviceID}", $"The device \"{deviceID}\" cannot be found.");
            return;
        }

        // One that is still Idle waits for its hub to be read out, and would then flash it too.
        if (firmwareUpgradeProcess is FirmwareUpgradeProcess replaced)
        {
            DropUpdate(replaced);
            replaced.Stop();
        }

        Logger.Debug($"Starting firmware upgrade process with firmware image of size: {firmwareImage.Length}");
        if (device is KivoDevice { OADClient: { } client } hub)
        {
            hubUpdatedOverTheAir = hub;
            hub.SetNoAckParameters(packetCount: 1, windowLengthMs: 10);
            StartUpdate(new OADFirmwareUpgradeProcess(hub, client, firmwareImage, this, DidCompleteFlash));
            return;
        }

        if (device.HubType == AbstractKivoDevice.DeviceType.Hub65)
            device.SetNoAckParameters(packetCount: 10, windowLengthMs: 100);
        StartUpdate(new FirmwareUpgradeProcess(device, firmwareImage, systemType, systemDeviceNumber, completionAction, this, DidCompleteFlash));
    }

    public void StopWaitingForFlashedDevice()
    {
        if (firmwareUpgradeProcess is not FirmwareUpgradeProcess { FlashState: DeviceFlashState.WaitingForNewlyFlashedDeviceToAdvertise } process)
            return;

        StopScanning();
        process.Stop();
    }

    private void RefuseToFlash(string forTheLog, string forListeners)
    {
        Logger.Error(forTheLog);
        OnDeviceFlashFailed?.Invoke(FlashErrorCode.General, forListeners);
    }

    private void StartUpdate(IFirmwareUpgradeProcess process)
    {
        firmwareUpgradeProcess = process;
        updatesStarted++;
        process.OnDeviceFlashStateUpdated += DidUpdateFlashState;
        process.OnDeviceFlashFailed += DidFailDeviceFlash;
        process.OnFlashProgressPercentageUpdated += DidUpdateFlashProgressPercentage;
        process.StartProcess();
    }

    /// <summary>Comes before the listeners hear of the end, so that they can start the next update at once.</summary>
    private void DropUpdate(IFirmwareUpgradeProcess process)
    {
        process.OnDeviceFlashStateUpdated -= DidUpdateFlashState;
        process.OnDeviceFlashFailed -= DidFailDeviceFlash;
        process.OnFlashProgressPercentageUpdated -= DidUpdateFlashProgressPercentage;
        firmwareUpgradeProcess = null;
        hubUpdatedOverTheAir?.SetNoAckParameters(packetCount: 1, windowLengthMs: 50);
        hubUpdatedOverTheAir = null;
    }

    private void DidUpdateFlashState(IFirmwareUpgradeProcess process, DeviceFlashState state)
    {
        if (state == DeviceFlashState.Idle)
            DropUpdate(process);
        OnDeviceFlashStateUpdated?.Invoke(state);
    }

    private void DidFailDeviceFlash(IFirmwareUpgradeProcess process, FlashErrorCode code, string message)
    {
        DropUpdate(process);
        var startedBefore = updatesStarted;
        OnDeviceFlashFailed?.Invoke(code, message);
        if (updatesStarted == startedBefore)
            OnDeviceFlashStateUpdated?.Invoke(DeviceFlashState.Idle);
    }

    private void DidUpdateFlashProgressPercentage(IFirmwareUpgradeProcess process, float percent) =>
        OnFlashProgressPercentageUpdated?.Invoke(percent);

    private void DidCompleteFlash(IFirmwareUpgradeProcess process)
    {
        if (process == firmwareUpgradeProcess)
            DidUpdateFlashState(process, DeviceFlashState.Idle);
    }
}
