/*
 * Offers the app a single entry point for finding hubs, listing them, connecting them and hearing
 * of their changes. Initialize creates the manager and starts the BLE layer, which answers by
 * handing its bridge to OnBleBridgeInitialized. From then on the bridge's events feed the device
 * list tracker and the scan state event, while devices report their own changes through the
 * internal handlers, which raise the public events. Requests go the other way, to the bridge for
 * scanning and to the device objects for connections. Dispose detaches the manager from the bridge
 * before it destroys the object.
 */
using Kivo.Logger;
using Pivra;
using Pivra.Ble;

namespace KivoDeviceSDK;

/// <summary>
/// The device layer's one manager. It lives on an object of its own that outlives scenes, on which all timed work of the
/// layer runs.
/// </summary>
public sealed partial class KivoDeviceManager : Component, IKivoDeviceManager
{
    private static readonly ILog Logger = LogManager.GetLogger<KivoDeviceManager>();
    private static readonly ClassWide<KivoDeviceManager?> TheInstance = new();

    private readonly DeviceListTracker deviceListTracker = new();
    /// <summary>
    /// Stays null from Initialize until the BLE layer calls OnBleBridgeInitialized. Scanning and
    /// the state properties read it directly, so they need that callback to have run first.
    /// </summary>
    private IBleBridge bleBridge = null!;
    /// <summary>
    /// What the app last asked for, not what the adapter does. Scan uses it to announce a request
    /// just once until StopScanning resets it.
    /// </summary>
    private bool lastScanStateRequested;

    /// <summary>
    /// Raised by Scan itself and by state changes of the bridge. TurningOnScanning also translates
    /// to ScanRequested, so a listener can hear that value twice in a row.
    /// </summary>
    public event Action<DeviceManagerState>? OnScanStateUpdated;

    public event Action<IKivoDevice, DeviceState, DeviceState>? OnDeviceStateUpdated;

    public event Action<IKivoDevice, DeviceDisconnectReason>? OnDeviceDisconnected;

    /// <summary>None before <see cref="Initialize"/> and after <see cref="Dispose"/>.</summary>
    public static KivoDeviceManager? Instance
    {
        get => TheInstance.Value;
        private set => TheInstance.Value = value;
    }

    /// <summary>
    /// Only the disabled and unavailable states count as off; whatever else the adapter reports,
    /// scanning or not, counts as on.
    /// </summary>
    public BluetoothState BluetoothState =>
        bleBridge.AdapterScanState is AdapterScanState.BluetoothDisabled or AdapterScanState.BluetoothUnavailable
            ? BluetoothState.Off
            : BluetoothState.On;

    public DeviceManagerState ScanState => TranslateAdapterState(bleBridge.AdapterScanState);

    public IKivoDevice[] Devices => deviceListTracker.DevicesAsArray;

    public KivoDeviceSDKVersionInfo SDKVersionInfo => new(
        BuildConfig.SDK_VERSION,
        BuildConfig.SDK_BUILD_NUMBER,
        BuildConfig.SDK_GIT_HEAD_HASH,
        BuildConfig.SDK_TESTED_WITH_V2_FIRMWARE_VERSION,
        BuildConfig.SDK_TESTED_WITH_V3_FIRMWARE_VERSION);

    /// <param name="withSelfCheck">Has the BLE layer report where the plugin breaks its protocol.</param>
    public static void Initialize(bool withSelfCheck = false)
    {
        // A second call leaves the running manager as it is, and its withSelfCheck has no effect.
        // To change that setting, call Dispose first.
        if (Instance != null)
        {
            Logger.Warn("Ignoring call to Initialize for KivoDeviceManager - already initialized");
            return;
        }

        InterrogationCacheManager.Instance.ClearFirstGeneration();
        var home = App.World.CreateObject(nameof(KivoDeviceManager));
        // Set before the BLE layer starts, because the callback passed to BleFactory below is a
        // method of this instance.
        Instance = home.AddComponent<KivoDeviceManager>();
        home.KeepAcrossScenes();
        var settings = new BleSettings(new BleSettings.Filtering(GattService.AllServices)) { EnableSelfCheck = withSelfCheck };
        BleFactory.Initialize(settings, Instance.OnBleBridgeInitialized);
    }

    /// <summary>Disconnects all hubs and lets go of the BLE layer, which a new manager can take over.</summary>
    public static void Dispose()
    {
        // Without a manager there is nothing to undo, so repeated calls do no harm.
        if (Instance is not { } manager)
            return;

        // Comes before the object is destroyed, so that the bridge no longer holds handlers of a
        // manager that is gone.
        manager.LetGoOfBleBridge();
        Instance = null;
        manager.World.Destroy(manager.Object);
    }

    /// <summary>
    /// Disabled or unavailable Bluetooth also ends up as NotScanning; BluetoothState tells these
    /// cases apart.
    /// </summary>
    public static DeviceManagerState TranslateAdapterState(AdapterScanState state) => state switch
    {
        AdapterScanState.Scanning => DeviceManagerState.Scanning,
        AdapterScanState.TurningOnScanning => DeviceManagerState.ScanRequested,
        _ => DeviceManagerState.NotScanning,
    };

    public void Scan()
    {
        // Listeners hear of the request at once, before the adapter reacts. A second Scan without
        // StopScanning in between raises nothing here but still passes the request on to the
        // bridge.
        if (!lastScanStateRequested)
            OnScanStateUpdated?.Invoke(DeviceManagerState.ScanRequested);
        lastScanStateRequested = true;
        bleBridge.SetScanState(true);
    }

    public void StopScanning()
    {
        lastScanStateRequested = false;
        bleBridge.SetScanState(false);
    }

    public List<IKivoDevice> DevicesInState(DeviceState state, bool includeBootLoaderDevices) =>
        deviceListTracker.DevicesInState(state, includeBootLoaderDevices);

    public List<IKivoDevice> DevicesConnected(bool connected) => deviceListTracker.DevicesConnected(connected);

    public IKivoDevice? FindKivoDevice(string deviceID) => deviceListTracker.FindKivoDevice(deviceID);

    public void RefreshDeviceList() => deviceListTracker.OrderDevicesByRSSI();

    public void ClearPersistedModeInformationCache() => InterrogationCacheManager.Instance.ClearCache();

    /// <summary>For the devices, which tell the manager of every change.</summary>
    internal void HandleDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState) =>
        OnDeviceStateUpdated?.Invoke(device, oldState, newState);

    /// <inheritdoc cref="HandleDeviceStateUpdated"/>
    internal void DeviceDidDisconnect(IKivoDevice device, DeviceDisconnectReason reason) =>
        OnDeviceDisconnected?.Invoke(device, reason);

    protected override void OnCreated() => Logger.Info("KivoDeviceManager is starting");

    public void ConnectToDevice(IKivoDevice device)
    {
        // Goes on by ID, so the device that connects is the one the tracker holds under that ID,
        // and an object the tracker doesn't know only leads to a warning. ConnectDevice acts on
        // the given object without a lookup.
        Logger.Warn("Connect to device");
        ConnectToDevice(device.DeviceID);
    }

    public void ConnectToDevice(string deviceID)
    {
        if (deviceListTracker.FindKivoDevice(deviceID) is { } device)
            device.Connect();
        else
            Logger.Warn($"Connect requested on unknown device \"{deviceID}\"");
    }

    public void ConnectDevice(IKivoDevice device) =>
        Ask<AbstractKivoDevice>(device, "Connect", static known => known.Connect());

    public void DisconnectDevice(string deviceID)
    {
        if (deviceListTracker.FindKivoDevice(deviceID) is { } device)
            device.Disconnect();
        else
            Logger.Warn($"Disconnect requested on unknown device \"{deviceID}\"");
    }

    public void DisconnectDevice(IKivoDevice device) =>
        Ask<AbstractKivoDevice>(device, "Disconnect", static known => known.Disconnect());

    /// <summary>
    /// Needs a KivoDevice; another kind of device, though ConnectDevice may accept it, only gets a
    /// warning in the log.
    /// </summary>
    public void RequestDeviceToSwitchOff(IKivoDevice device) =>
        Ask<KivoDevice>(device, "RequestDeviceToSwitchOff", static hub => hub.RequestToSwitchOff());

    public void RequestDeviceToDisconnect(IKivoDevice device) =>
        Ask<KivoDevice>(device, "RequestDeviceToDisconnect", static hub => hub.RequestToDisconnect());

    private void OnBleBridgeInitialized(InitializationEventArgs started)
    {
        bleBridge = started.BleBridge;
        bleBridge.ErrorOccurred += LogBleError;
        bleBridge.AdapterScanStateChanged += TellScanState;
        bleBridge.DeviceAppeared += deviceListTracker.OnDeviceAppeared;
        bleBridge.DeviceDisappeared += deviceListTracker.OnDeviceDisappeared;
        // Devices that the bridge already knows are fed in by hand, as their DeviceAppeared events
        // may have been raised before the subscription above.
        foreach (var device in bleBridge.Devices)
            deviceListTracker.OnDeviceAppeared(device);
    }

    private void LetGoOfBleBridge()
    {
        // The handlers come off last, so that changes the bridge raises during these first two
        // steps still arrive.
        StopScanning();
        deviceListTracker.Clear();
        bleBridge.ErrorOccurred -= LogBleError;
        bleBridge.AdapterScanStateChanged -= TellScanState;
        bleBridge.DeviceAppeared -= deviceListTracker.OnDeviceAppeared;
        bleBridge.DeviceDisappeared -= deviceListTracker.OnDeviceDisappeared;
    }

    private void LogBleError(string? message) => Logger.Error($"BLE Bridge error: {message}");

    /// <summary>
    /// Reads the state from the bridge again instead of translating the argument, so listeners get
    /// the same value that ScanState has at that moment.
    /// </summary>
    private void TellScanState(AdapterScanState state) => OnScanStateUpdated?.Invoke(ScanState);

    /// <summary>
    /// Runs the request only if the device is of the class that supports it; otherwise the request
    /// name and the actual type go to the log and the caller gets no exception.
    /// </summary>
    private static void Ask<T>(IKivoDevice device, string request, Action<T> ask)
    {
        if (device is T able)
            ask(able);
        else
            Logger.Warn($"{request} requested on device of unknown type {device.GetType().Name}");
    }
}
