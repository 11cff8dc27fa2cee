using Kivo.Logger;
using KivoDeviceSDK;
using Programming;

namespace Halix;

/// <summary>The hubs, as the connection flow, its panels and the tutorials see them.</summary>
public sealed class DeviceConnectionController : IBaseController
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceConnectionController>();

    /// <summary>The dialog that lists the hubs has opened (true), or closed.</summary>
    public event Action<bool>? onAdvConnectionDialogToggled;

    /// <summary>None unless the coding component is running.</summary>
    public IDeviceConnection? DeviceConnection { get; private set; }

    /// <inheritdoc cref="DeviceConnection"/>
    public IKivoDeviceManager? DeviceManager => DeviceConnection?.DeviceManager;

    public bool IsConnected => ConnectedHubs.Count > 0;

    public bool IsConnectedOrConnecting => DeviceManager?.Devices.Any(hub => hub.State > DeviceState.DisconnectedNotAdvertising) == true;

    public bool IsHardwareDialogOpen { get; private set; }

    public List<IKivoDevice> ConnectedHubs => DeviceManager?.DevicesConnected(true) ?? [];

    public void Initialize(IZIBInterface zibInterface)
    {
        DeviceConnection = zibInterface.DeviceConnection;
        DeviceConnection.AllowedDeviceTypes = [AbstractKivoDevice.DeviceType.Hub64];
    }

    public void TearDown() => DeviceConnection = null;

    public void StartScanning()
    {
        if (DeviceManager is not { } devices)
            return;

        Logger.Debug("ZIBWrapper.StartScanning >Current scan state: " + devices.ScanState);
        if (devices.ScanState != DeviceManagerState.Scanning)
            devices.Scan();
    }

    /// <summary>Not while the dialog is open, which needs the scan.</summary>
    public void StopScanning()
    {
        if (IsHardwareDialogOpen || DeviceManager is not { ScanState: not DeviceManagerState.NotScanning } devices)
            return;

        Logger.Debug("ZIBWrapper.StopScanning >Current scan state: " + devices.ScanState);
        devices.StopScanning();
    }

    public void Disconnect() => ConnectedHubs.ForEach(hub => DeviceManager!.DisconnectDevice(hub));

    public void SwitchOff() => ConnectedHubs.ForEach(hub => DeviceManager!.RequestDeviceToSwitchOff(hub));

    /// <summary>Does nothing while the child is in the middle of something.</summary>
    public void OpenHardwareConnectionDialog()
    {
        if (ZIBHub.Facade.OpenHardwareConnectionDialog(() => FollowDialog(isOpen: false)))
            FollowDialog(isOpen: true);
    }

    public void CloseHardwareConnectionDialog()
    {
        if (IsHardwareDialogOpen)
            ZIBHub.Facade.CloseHardwareConnectionDialog();
    }

    public bool FirmwareAvailable(IKivoDevice device) => FirmwareInfo(device)?.IsFirmwareUpdateAvailable == true;

    /// <summary>None when the app has no image: then there is nothing to offer, not even to a boot loader.</summary>
    public byte[]? MostRecentFirmware(IKivoDevice device) => FirmwareInfo(device)?.MostRecentFirmware?.FirmwareImage;

    public bool IsDeviceAllowed(IKivoDevice device) => DeviceConnection?.IsDeviceAllowed(device) == true;

    private IDeviceFirmwareInfo? FirmwareInfo(IKivoDevice device) => DeviceConnection?.DeviceFirmwareManager.RetrieveDeviceFirmwareInfo(device);

    private void FollowDialog(bool isOpen)
    {
        IsHardwareDialogOpen = isOpen;
        onAdvConnectionDialogToggled?.Invoke(isOpen);
        if (isOpen)
            ZIBHub.CanvasInteractionController.HoldCanvas(this);
        else
            ZIBHub.CanvasInteractionController.ReleaseCanvas(this);
    }
}
