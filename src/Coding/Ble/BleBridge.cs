/*
 * Keeps the known BLE devices in step with the plugin's reports and routes each report about a
 * device to the object with its id. The constructor subscribes to nativeToEngine. A device is
 * created at its first state report and dropped when it disappears; other reports with an unknown
 * id reach no device. Devices send their own commands through engineToNative, while the bridge
 * itself sends only the scan state.
 */
using Kivo.Logger;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble;

internal sealed class BleBridge : IBleBridge
{
    private static readonly ILog Logger = LogManager.GetLogger<BleBridge>();

    private readonly INativeToEngine nativeToEngine;
    private readonly IEngineToNative engineToNative;
    /// <summary>
    /// Holds the same devices as devicesByID, in order of appearance, so both must change together.
    /// </summary>
    private readonly List<BleDevice> devices = [];
    private readonly Dictionary<string, BleDevice> devicesByID = [];

    public BleBridge(INativeToEngine nativeToEngine, IEngineToNative engineToNative)
    {
        this.nativeToEngine = nativeToEngine;
        this.engineToNative = engineToNative;
        Listen();
    }

    public event Action<AdapterScanState> AdapterScanStateChanged = delegate { };

    public event Action<IBleDevice> DeviceAppeared = delegate { };

    public event Action<IBleDevice> DeviceDisappeared = delegate { };

    public event Action<string?> ErrorOccurred = delegate { };

    public AdapterScanState AdapterScanState { get; private set; } = AdapterScanState.BluetoothUnavailable;

    /// <summary>
    /// A new array on each read: a caller can loop over it while devices come and go, but it
    /// doesn't follow later changes.
    /// </summary>
    public IReadOnlyList<IBleDevice> Devices => devices.ToArray();

    public void SetScanState(bool enabled) => engineToNative.SetScanState(enabled);

    /// <summary>Tells listeners who came late the present state.</summary>
    internal void RepeatAdapterScanState() => AdapterScanStateChanged(AdapterScanState);

    private void Listen()
    {
        nativeToEngine.AdapterScanStateChanged += OnAdapterScanStateChanged;
        nativeToEngine.DeviceStateChanged += OnDeviceStateChanged;
        nativeToEngine.DeviceConnectionStateChanged += OnDeviceConnectionStateChanged;
        nativeToEngine.DeviceDisappeared += OnDeviceDisappeared;
        nativeToEngine.Error += OnError;
        nativeToEngine.Log += Logger.LogMessage;
        // The static lambdas capture nothing and get the device and the packet from PassOn, so no
        // closure is made for each packet.
        nativeToEngine.PacketReceived += args => PassOn(args, "OnPacketReceived", static (device, packet) => device.OnPacketReceived(packet));
        nativeToEngine.PacketTransmitted += args => PassOn(args, "OnPacketTransmitted", static (device, packet) => device.OnPacketTransmitted(packet));
        nativeToEngine.PacketDropped += args => PassOn(args, "OnPacketDropped", static (device, packet) => device.OnPacketDropped(packet));
        nativeToEngine.WriteMTUSize += args => PassOn(args, "WriteMTUSize", static (device, answer) => device.OnWriteMTUSize(answer));
        nativeToEngine.MTUSizeChanged += OnMtuSizeChanged;
    }

    private void OnAdapterScanStateChanged(AdapterScanStateChangedEventArgs args)
    {
        Logger.Debug($"OnAdapterScanStateChanged: {args}");
        AdapterScanState = args.AdapterScanState;
        AdapterScanStateChanged(AdapterScanState);
    }

    private void OnDeviceStateChanged(DeviceStateChangedEventArgs args)
    {
        if (devicesByID.TryGetValue(args.DeviceID, out var device))
        {
            device.OnPropertiesChanged(args);
        }
        else
        {
            // The new device is registered and filled before DeviceAppeared, so a listener finds
            // it in Devices with its properties set. The property events come only after that, so
            // a listener that subscribes to the device during DeviceAppeared still receives them.
            device = new BleDevice(args.DeviceID, engineToNative);
            devicesByID.Add(device.ID, device);
            devices.Add(device);
            device.OnPropertiesChanged(args);
            DeviceAppeared(device);
        }

        device.FirePendingEvents();
    }

    private void OnDeviceConnectionStateChanged(DeviceConnectionStateChangedEventArgs args)
    {
        Logger.Debug($"OnDeviceConnectionStateChanged: {args}");
        if (devicesByID.TryGetValue(args.DeviceID, out var device))
            device.OnConnectionStateChanged(args.DeviceConnectionState);
    }

    private void OnDeviceDisappeared(DeviceDisappearedEventArgs args)
    {
        Logger.Debug($"OnDeviceDisappeared: {args}");
        // An unknown id, or a second report of the same disappearance, ends here without an event.
        if (!devicesByID.Remove(args.DeviceID, out var device))
            return;

        // The device has left both collections before anyone is told, its own listeners first. A
        // later state report with this id makes a new BleDevice, so a reference kept to the old
        // one gets no more updates.
        devices.Remove(device);
        device.OnDisappeared();
        DeviceDisappeared(device);
    }

    private void OnMtuSizeChanged(MtuSizeChangedEventArgs args)
    {
        Logger.Verbose($"BleBridge.OnMtuSizeChanged: {args}");
        if (devicesByID.TryGetValue(args.DeviceID, out var device))
            device.OnMTUSizeChanged(args);
        else
            Logger.Warn($"Unable to find device with id: {args.DeviceID}");
    }

    private void OnError(Events.ErrorEventArgs args)
    {
        Logger.Error($"OnError: {args}");
        ErrorOccurred(args.Message);
    }

    private void PassOn<T>(T args, string eventName, Action<BleDevice, T> handle)
        where T : PacketEventArgs
    {
        // The check spares the formatting of args for every packet while verbose logging is off.
        if (Logger.IsVerboseEnabled)
            Logger.Verbose($"{eventName}: {args}");
        if (devicesByID.TryGetValue(args.DeviceID, out var device))
            handle(device, args);
    }
}
