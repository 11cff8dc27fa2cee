namespace KivoDeviceSDK;

/// <summary>The way into the device layer: finds hubs, connects them and tells what becomes of them.</summary>
public interface IKivoDeviceManager
{
    event Action<DeviceManagerState>? OnScanStateUpdated;

    /// <summary>Tells the old and the new state, for hubs and boot loaders.</summary>
    event Action<IKivoDevice, DeviceState, DeviceState>? OnDeviceStateUpdated;

    event Action<IKivoDevice, DeviceDisconnectReason>? OnDeviceDisconnected;

    /// <summary>Every update ends with Idle. One that gets there without FlashingCompleted has failed, told or not.</summary>
    event Action<DeviceFlashState>? OnDeviceFlashStateUpdated;

    /// <summary>New firmware didn't make it onto a hub. Tells why in words.</summary>
    event Action<FlashErrorCode, string>? OnDeviceFlashFailed;

    event Action<float>? OnFlashProgressPercentageUpdated;

    BluetoothState BluetoothState { get; }

    DeviceManagerState ScanState { get; }

    /// <summary>All devices in reach, in the order in which they appeared or of the last refresh.</summary>
    IKivoDevice[] Devices { get; }

    DeviceFlashState FlashState { get; }

    KivoDeviceSDKVersionInfo SDKVersionInfo { get; }

    void Scan();

    void StopScanning();

    /// <summary>A new list, strongest signal first.</summary>
    List<IKivoDevice> DevicesInState(DeviceState state, bool includeBootLoaderDevices);

    /// <summary>The devices in reach that are connected, or on their way to it, or all others; strongest signal first.</summary>
    List<IKivoDevice> DevicesConnected(bool connected);

    IKivoDevice? FindKivoDevice(string deviceID);

    /// <summary>Puts <see cref="Devices"/> in the order of their signals, strongest first.</summary>
    void RefreshDeviceList();

    void ConnectToDevice(IKivoDevice device);

    void DisconnectDevice(IKivoDevice device);

    void RequestDeviceToSwitchOff(IKivoDevice device);

    void RequestDeviceToDisconnect(IKivoDevice device);

    DeviceFlashState GetCurrentFlashState();

    /// <summary>Ends an update whose image is in the hub, and that only waits for the hub to show up again. Any other goes on.</summary>
    void StopWaitingForFlashedDevice();

    /// <param name="systemType">The type of hub that the image is for, together with its number.</param>
    void FlashFirmware(
        string deviceID,
        FlashCompletionAction completionAction,
        byte[]? firmwareImage,
        DeviceSystemType systemType,
        int systemDeviceNumber);

    /// <summary>Forgets what is known of the modes of IO devices: the next connection reads it all anew.</summary>
    void ClearPersistedModeInformationCache();
}
