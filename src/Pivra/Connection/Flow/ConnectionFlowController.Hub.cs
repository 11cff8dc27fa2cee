using KivoDeviceSDK;
using Pivra;

namespace Halix;

/// <summary>Finding a hub, keeping it, and losing it.</summary>
public sealed partial class ConnectionFlowController
{
    /// <summary>Seconds in which a failure is read, and a child can leave before a hub that keeps failing is tried again.</summary>
    private const double TimeToLookAround = UIConnectionPanel.FailureSeconds + 2.5;

    /// <summary>The hub that is being connected or is connected, by whomever. In a classroom all others are of no interest.</summary>
    private IKivoDevice? activeDevice;

    private double lookAroundAt;

    /// <summary>A boot loader is good for nothing but to take an image.</summary>
    private static bool IsBeyondHelp(IKivoDevice device) => device.IsBootLoader && Hubs.MostRecentFirmware(device) is null;

    private static bool TryGiveAddress(IKivoDevice device) => Hubs.DeviceConnection?.DeviceAddressLookup.TryGetAddressForKivoDevice(device, out _) == true;

    private void SubscribeToDeviceManager()
    {
        UnsubscribeFromDeviceManager();
        deviceManager = Hubs.DeviceManager;
        if (deviceManager is null)
            return;

        deviceManager.OnDeviceStateUpdated += OnDeviceStateUpdated;
        deviceManager.OnDeviceFlashStateUpdated += OnFlashStateUpdated;
        deviceManager.OnDeviceFlashFailed += OnFlashFailed;
        deviceManager.OnFlashProgressPercentageUpdated += OnFlashProgress;
        deviceManager.OnDeviceDisconnected += OnDeviceDisconnected;
        deviceManager.OnScanStateUpdated += OnScanStateUpdated;
        firmware = PhaseOf(deviceManager.FlashState);
    }

    private void UnsubscribeFromDeviceManager()
    {
        if (deviceManager is null)
            return;

        deviceManager.OnDeviceStateUpdated -= OnDeviceStateUpdated;
        deviceManager.OnDeviceFlashStateUpdated -= OnFlashStateUpdated;
        deviceManager.OnDeviceFlashFailed -= OnFlashFailed;
        deviceManager.OnFlashProgressPercentageUpdated -= OnFlashProgress;
        deviceManager.OnDeviceDisconnected -= OnDeviceDisconnected;
        deviceManager.OnScanStateUpdated -= OnScanStateUpdated;
    }

    private void StartScan()
    {
        lookAroundAt = World.Clock.Time + TimeToLookAround;
        Hubs.StartScanning();
        if (World.Clock.Time >= restartedAt)
        {
            onScanning?.Invoke();
            return;
        }

        // Nobody should press the button of a hub that comes on by itself: that would switch it off.
        beginAgainAt = restartedAt;
        onConnecting?.Invoke();
    }

    /// <summary>A hub is announced only when it begins to call. One that has been calling all along, as after a failed try, is found here.</summary>
    private void LookAround()
    {
        lookAroundAt = World.Clock.Time + TimeToLookAround;
        ForgetHub();
        foreach (var device in deviceManager!.DevicesInState(DeviceState.DisconnectedAdvertising, includeBootLoaderDevices: true))
        {
            if (TryConnect(device))
                return;
        }
    }

    private bool TryConnect(IKivoDevice device)
    {
        if (!Hubs.IsDeviceAllowed(device) || IsBeyondHelp(device) || !TryGiveAddress(device))
            return false;

        Logger.Debug("ConnectionFlowController.ConnectToDevice >Connecting to device with ID: " + device.DeviceID);
        activeDevice = device;
        deviceManager!.ConnectToDevice(device);
        return true;
    }

    private void AwaitHub()
    {
        Hubs.CloseHardwareConnectionDialog();
        onConnecting?.Invoke();
    }

    /// <summary>After an update a hub is a new object under its old id, which must take over the address.</summary>
    private void Adopt(IKivoDevice device)
    {
        StopListeningToHub();
        activeDevice = device;
        TryGiveAddress(device);
        device.OnAlertStateUpdated += OnAlertStateUpdated;
        device.OnServiceConnectionChanged += OnServiceConnectionChanged;
        Logger.Debug($"ConnectionFlowController.PostConnectionDeviceSetup: device = {device}, activeDevice = {activeDevice}");
    }

    private void StopListeningToHub()
    {
        activeDevice?.OnAlertStateUpdated -= OnAlertStateUpdated;
        activeDevice?.OnServiceConnectionChanged -= OnServiceConnectionChanged;
    }

    private void ForgetHub()
    {
        if (activeDevice is null)
            return;

        Logger.Debug("ConnectionFlowController.TeardownConnectedDevice.");
        StopListeningToHub();
        activeDevice = null;
        ZIBHub.Instance.CloseActiveAdorner();
    }

    private void OnScanStateUpdated(DeviceManagerState state)
    {
        Logger.Debug($"ConnectionFlowController: Scan state changed to {state}");
        if (state == DeviceManagerState.NotScanning)
            BeginAgain(ConnectionTask.Scan, afterSeconds: 0);
    }

    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        Logger.Debug($"ConnectionFlowController.OnDeviceStateUpdated >{device.DeviceID}: {oldState} to {newState}. Flash state: {deviceManager!.FlashState}. "
            + $"Firmware: {device.DeviceInfo?.FirmwareRevision.RevisionString ?? "No device info available"}");
        AskSoon();
        if (IsUpdating || !Concerns(device))
            return;

        if (newState == DeviceState.InterrogationFinished)
        {
            onConnectionSucceeded?.Invoke();
            Analytics.Instance?.TrackConnectionState(true);
        }
        else if ((oldState, newState) == (DeviceState.DisconnectedNotAdvertising, DeviceState.DisconnectedAdvertising) && activeDevice is null && Due.Task == ConnectionTask.Scan)
        {
            TryConnect(device);
        }
    }

    private bool Concerns(IKivoDevice device)
    {
        if (Activity is null)
        {
            Logger.Debug("ConnectionFlowController.OnDeviceStateUpdated >Dismissing device state update because currently not in activity.");
            return false;
        }

        if (activeDevice is null || activeDevice.DeviceID == device.DeviceID)
            return true;

        Logger.Debug($"ConnectionFlowController.OnDeviceStateUpdated >Dismissing device with ID {device.DeviceID} "
            + $"because we are already connecting or connected to DeviceID {activeDevice.DeviceID}");
        return false;
    }

    private void OnDeviceDisconnected(IKivoDevice device, DeviceDisconnectReason reason)
    {
        Logger.Debug($"ConnectionFlowController: Disconnected from device {device.DeviceName}. Reason: {reason}. Device flash state:{deviceManager!.FlashState}");
        if (IsRestartExpected || device.DeviceID != activeDevice?.DeviceID)
            return;

        var wasFlashingFirmware = IsFlashingFirmware;
        if (wasFlashingFirmware && device.DeviceInfo?.FirmwareRevision.RevisionString == BaseFirmwareRevision)
        {
            FlashFailed();
            return;
        }

        if (wasFlashingFirmware)
            GiveUpFlash();
        ForgetHub();
        Logger.Debug("ConnectionFlowController:NotifyOnConnectionFailed: " + reason);
        if (isInCharge)
            onConnectionLost?.Invoke(reason, wasFlashingFirmware);
        if (!wasFlashingFirmware)
            Analytics.Instance?.TrackConnectionState(false);
    }
}
