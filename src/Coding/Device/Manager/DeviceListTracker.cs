using Kivo.Logger;
using Pivra.Ble;

namespace KivoDeviceSDK;

/// <summary>Makes a device object for each BLE device of the kit, and keeps it until the BLE device disappears.</summary>
internal sealed class DeviceListTracker
{
    private static readonly ILog Logger = LogManager.GetLogger<DeviceListTracker>();

    private readonly Dictionary<string, AbstractKivoDevice> devices = [];
    private readonly List<PendingDevice> pendingDevices = [];
    private int sortingKeyCounter;

    /// <summary>Those in reach, by their sorting keys.</summary>
    public IKivoDevice[] DevicesAsArray => [.. DevicesInReach.OrderBy(device => device.SortingKey)];

    private IEnumerable<AbstractKivoDevice> DevicesInReach =>
        devices.Values.Where(device => device.State != DeviceState.DisconnectedNotAdvertising);

    public void OnDeviceAppeared(IBleDevice bleDevice) => new PendingDevice(bleDevice, this).Subscribe();

    public void OnDeviceDisappeared(IBleDevice bleDevice)
    {
        if (!devices.TryGetValue(bleDevice.ID, out var device))
            return;

        device.UpdateVisibilityState();
        devices.Remove(bleDevice.ID);
        device.Unsubscribe();
    }

    public AbstractKivoDevice? FindKivoDevice(string deviceID)
    {
        if (devices.TryGetValue(deviceID, out var device))
            return device;

        Logger.Warn($"device not found in device list deviceId:{deviceID}");
        return null;
    }

    public List<IKivoDevice> DevicesInState(DeviceState deviceState, bool includeBootLoaderDevices)
    {
        var found = new List<IKivoDevice>();
        foreach (var device in devices.Values)
        {
            if (device.State == deviceState && (includeBootLoaderDevices || !device.IsBootLoader))
                found.Add(device);
        }

        return StrongestFirst(found);
    }

    public List<IKivoDevice> DevicesConnected(bool connected)
    {
        var found = new List<IKivoDevice>();
        foreach (var device in devices.Values)
        {
            if (device.State != DeviceState.DisconnectedNotAdvertising && IsConnected(device) == connected)
                found.Add(device);
        }

        return StrongestFirst(found);
    }

    public void OrderDevicesByRSSI()
    {
        sortingKeyCounter = 0;
        foreach (var device in StrongestFirst(devices.Values.ToList()))
            device.SortingKey = ++sortingKeyCounter;
    }

    /// <summary>Ends all connections and lets go of all BLE devices.</summary>
    public void Clear()
    {
        foreach (var pending in pendingDevices.ToArray())
            pending.Unsubscribe();
        foreach (var device in devices.Values.ToArray())
            device.LetGo();
        devices.Clear();
    }

    private static AbstractKivoDevice? CreateDeviceForGattService(Guid service, IBleDevice bleDevice) =>
        service.ToString() switch
        {
            HubUuids.V3_SERVICE => new KivoDevice(bleDevice),
            HubUuids.V3_BOOTLOADER_SERVICE => new V3BootloaderDevice(bleDevice),
            _ => null,
        };

    /// <summary>Programs ask for the connected hub with every value that they read, and mostly there is but one.</summary>
    private static List<T> StrongestFirst<T>(List<T> devices)
        where T : IKivoDevice =>
        devices.Count < 2 ? devices : [.. devices.OrderByDescending(device => device.RSSIValue)];

    private static bool IsConnected(AbstractKivoDevice device) =>
        device.State is DeviceState.Connecting or DeviceState.Interrogating or DeviceState.InterrogationFinished;

    private void Add(AbstractKivoDevice device)
    {
        device.SortingKey = ++sortingKeyCounter;
        devices.Add(device.DeviceID, device);
    }

    /// <summary>A BLE device that hasn't told yet what it is.</summary>
    private sealed class PendingDevice(IBleDevice bleDevice, DeviceListTracker tracker)
    {
        public void Subscribe()
        {
            bleDevice.VisibilityStateChanged += InstantiateIfKnown;
            bleDevice.ServiceGuidChanged += InstantiateIfKnown;
            bleDevice.ManufacturerDataChanged += InstantiateIfKnown;
            bleDevice.Disappeared += Unsubscribe;
            tracker.pendingDevices.Add(this);
            InstantiateIfKnown();
        }

        public void Unsubscribe()
        {
            bleDevice.VisibilityStateChanged -= InstantiateIfKnown;
            bleDevice.ServiceGuidChanged -= InstantiateIfKnown;
            bleDevice.ManufacturerDataChanged -= InstantiateIfKnown;
            bleDevice.Disappeared -= Unsubscribe;
            tracker.pendingDevices.Remove(this);
        }

        private void InstantiateIfKnown()
        {
            if (bleDevice.ManufacturerData == null || bleDevice.ServiceGuid is not { } service)
                return;

            Logger.Debug($"Device appeared: '{bleDevice.Name}'");
            if (CreateDeviceForGattService(service, bleDevice) is not { } device)
            {
                Logger.Info(
                    $"Ignoring unsupported Kivo device type: name='{bleDevice.Name}' id={bleDevice.ID} serviceID={service}");
                return;
            }

            // The device takes over from here, the change too that is just being told.
            Unsubscribe();
            tracker.Add(device);
            device.Subscribe();
        }
    }
}
