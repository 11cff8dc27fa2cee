using System.Collections;
using KivoDeviceSDK;
using Pivra;

namespace Halix;

/// <summary>Finding a hub, keeping it, and losing it.</summary>
public sealed partial class ConnectionFlowController
{
    /// <summary>Seconds in which a failure is read, and a child can leave before a hub that keeps failing is tried again.</summary>
    private const double TimeToLookAround = FailureShown + 2;

    /// <summary>The hub that is being connected or is connected, by whomever. In a classroom all others are of no interest.</summary>
    private IKivoDevice? activeDevice;

    /// <summary>Whether any hub is connected or connecting; kept, since every frame asks.</summary>
    private bool hasHub;

    /// <summary>From the wish to scan until the request for a hub is answered, dismissed or replaced by the list.</summary>
    private bool isAskingForHub;

    private Routine? lookingAround;

    private bool MayScan =>
        isInCharge && !World.IsPaused && !IsUpdating && !AreInstructionsOpen && !Hubs.IsConnectedOrConnecting && !Hubs.IsHardwareDialogOpen;

    private static bool TryGiveAddress(IKivoDevice device) => Hubs.DeviceConnection?.DeviceAddressLookup.TryGetAddressForKivoDevice(device, out _) == true;

    /// <summary>The child can't open the list of hubs or the instructions in the middle of connecting.</summary>
    private static void SetWaysOutEnabled(bool enabled)
    {
        UIManager.Instance?.Get<DeviceConnectionPanel>()?.SetInputEnabled(enabled);
        UIManager.Instance?.Get<UIBuildingInstructionsPanel>()?.SetInputEnabled(enabled);
    }

    private void GiveInputBack()
    {
        hold?.Dispose();
        SetWaysOutEnabled(true);
    }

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
        hasHub = Hubs.IsConnectedOrConnecting;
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

    /// <summary>For where the flow hasn't followed the hub: it may come from the last activity, or out of an update.</summary>
    private void GoOnFromHubAsItIs()
    {
        if (deviceManager?.DevicesConnected(true) is not [var hub, ..])
        {
            ForgetHub();
            InitiateScan();
            return;
        }

        Adopt(hub);
        if (hub.State == DeviceState.InterrogationFinished)
            PostConnectionDeviceSetup(hub);
        else if (isInCharge)
            onConnecting?.Invoke();
    }

    private void InitiateScan()
    {
        isAskingForHub = true;
        if (!MayScan)
            return;

        Hubs.StartScanning();
        onScanning?.Invoke();
        StopRoutine(lookingAround);
        lookingAround = StartRoutine(LookAround());
    }

    /// <summary>A hub is announced only when it begins to call. One that has been calling all along, as after a failed try, is found here.</summary>
    private IEnumerator LookAround()
    {
        yield return Pause.Seconds(TimeToLookAround);
        foreach (var device in deviceManager?.DevicesInState(DeviceState.DisconnectedAdvertising, includeBootLoaderDevices: true) ?? [])
        {
            if (isAskingForHub && MayScan && activeDevice is null)
                ConnectToDevice(device);
        }
    }

    /// <summary>Not for a child who has chosen to play without a hub.</summary>
    private void RestartScan()
    {
        if (!_isInOfflineMode || isAskingForHub)
            InitiateScan();
    }

    private void OnScanStateUpdated(DeviceManagerState state)
    {
        Logger.Debug($"ConnectionFlowController: Scan state changed to {state}");
        if (state == DeviceManagerState.NotScanning)
            RestartScan();
    }

    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        Logger.Debug($"ConnectionFlowController.OnDeviceStateUpdated >{device.DeviceID}: {oldState} to {newState}. Flash state: {deviceManager!.FlashState}. "
            + $"Firmware: {device.DeviceInfo?.FirmwareRevision.RevisionString ?? "No device info available"}");
        hasHub = Hubs.IsConnectedOrConnecting;
        if (IsUpdating || !Concerns(device))
            return;

        switch (newState)
        {
            case DeviceState.Connecting or DeviceState.Interrogating:
                Adopt(device);
                if (Hubs.IsHardwareDialogOpen)
                    Hubs.CloseHardwareConnectionDialog();
                if (isInCharge)
                    onConnecting?.Invoke();
                break;
            case DeviceState.InterrogationFinished:
                onConnectionSucceeded?.Invoke();
                Analytics.Instance?.TrackConnectionState(true);
                Adopt(device);
                PostConnectionDeviceSetup(device);
                break;
            case DeviceState.DisconnectedAdvertising when MayScan && activeDevice is null:
                ConnectToDevice(device);
                break;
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

    private void ConnectToDevice(IKivoDevice device)
    {
        if (!Hubs.IsDeviceAllowed(device) || IsBeyondHelp(device) || !TryGiveAddress(device))
            return;

        Logger.Debug("ConnectionFlowController.ConnectToDevice >Connecting to device with ID: " + device.DeviceID);
        activeDevice = device;
        SetWaysOutEnabled(false);
        deviceManager!.ConnectToDevice(device);
    }

    /// <summary>After an update a hub is a new object under its old id, which must take over the address.</summary>
    private void Adopt(IKivoDevice device)
    {
        StopListeningToHub();
        activeDevice = device;
        isAskingForHub = false;
        TryGiveAddress(device);
    }

    private void ForgetHub()
    {
        if (activeDevice is null)
            return;

        Logger.Debug("ConnectionFlowController.TeardownConnectedDevice.");
        StopListeningToHub();
        activeDevice = null;
        isCalibrationDue = false;
        ZIBHub.Instance.CloseActiveAdorner();
        if (isInCharge)
            SetWaysOutEnabled(true);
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
        InitiateScan();
        if (!wasFlashingFirmware)
            Analytics.Instance?.TrackConnectionState(false);
    }
}
