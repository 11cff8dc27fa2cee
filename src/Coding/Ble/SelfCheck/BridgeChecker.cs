using Kivo.Logger;
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble.SelfCheck;

/// <summary>
/// Stands between the adapter's model and the plugin, and reports where either breaks their protocol. Everything passes
/// on unchanged.
/// </summary>
internal sealed class BridgeChecker : IEngineToNative
{
    private static readonly ILog Logger = LogManager.GetLogger<BridgeChecker>();

    private readonly NativeToEngine checkedEvents = new();
    private readonly INativeToEngine realEvents;
    private readonly IEngineToNative realCommands;
    private readonly List<Expectation> expectations = [];
    private bool isInitialized;

    private readonly Dictionary<string, DeviceState> devices = [];
    private AdapterScanState? lastScanState;

    public BridgeChecker(INativeToEngine realEvents, IEngineToNative realCommands)
    {
        this.realEvents = realEvents;
        this.realCommands = realCommands;
        CheckEvents();
        ForwardEvents();
        BleBridge = new BleBridge(checkedEvents, this);
    }

    /// <summary>The adapter's model, which hears and says everything through this checker.</summary>
    public BleBridge BleBridge { get; }

    public static void ReportError(string message)
    {
        Logger.Error(message);
        App.World.Log.Error(message);
    }

    public void Initialize(string services)
    {
        if (isInitialized)
            ReportError("'Initialize' must only be called once!");
        isInitialized = true;

        Expect<AdapterScanStateChangedEventArgs>("Initialize->AdapterScanStateChanged", 5, _ => true);
        realCommands.Initialize(services);
    }

    public void SetScanState(bool enabled)
    {
        var commands = Checked();
        if (enabled && BleBridge.AdapterScanState == AdapterScanState.NotScanning)
        {
            Expect<AdapterScanStateChangedEventArgs>("start scanning -> scanState = TurningOnScanning", 1, args =>
                args.AdapterScanState is AdapterScanState.TurningOnScanning or AdapterScanState.BluetoothDisabled or AdapterScanState.BluetoothUnavailable);
        }
        else if (!enabled && BleBridge.AdapterScanState == AdapterScanState.Scanning)
        {
            Expect<AdapterScanStateChangedEventArgs>("stop scanning -> scanState != Scanning", 5, args =>
                args.AdapterScanState != AdapterScanState.Scanning);
        }

        commands.SetScanState(enabled);
    }

    public void ConnectToDevice(string deviceID, SendStrategy? sendStrategy) => Checked().ConnectToDevice(deviceID, sendStrategy);

    public void DisconnectFromDevice(string deviceID) => Checked().DisconnectFromDevice(deviceID);

    public void SetNoAckParameters(string deviceID, int packetCount, int windowLengthMs) =>
        Checked().SetNoAckParameters(deviceID, packetCount, windowLengthMs);

    public void GetWriteMTUSize(string deviceID, string service, string gattChar) =>
        Checked().GetWriteMTUSize(deviceID, service, gattChar);

    public void SendPacket(string deviceID, string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID) =>
        Checked().SendPacket(deviceID, service, gattChar, data, group, sendFlags, packetID);

    public void SendPacketNotifyOnDataTransmitted(string deviceID, string service, string gattChar, byte[] data, int seqNr, bool softAck) =>
        Checked().SendPacketNotifyOnDataTransmitted(deviceID, service, gattChar, data, seqNr, softAck);

    public void SetLogLevel(int logLevel) => Checked().SetLogLevel(logLevel);

    public void RequestMtuSize(string deviceID, int mtuSize) => Checked().RequestMtuSize(deviceID, mtuSize);

    private IEngineToNative Checked()
    {
        if (!isInitialized)
            ReportError("Bridge used before Initialize");
        return realCommands;
    }

    private void Expect<T>(string description, float timeout, Func<T, bool> condition) =>
        expectations.Add(new Expectation(description, args => args is T wanted && condition(wanted), timeout));

    private void CheckEvents()
    {
        realEvents.AdapterScanStateChanged += CheckAdapterScanState;
        realEvents.DeviceConnectionStateChanged += CheckConnectionState;
        realEvents.DeviceDisappeared += CheckDisappearance;
        realEvents.DeviceStateChanged += CheckDeviceState;
        realEvents.Error += CheckError;
        realEvents.PacketReceived += args => CheckPacket("PacketReceived", args, args.Data is not null);
        realEvents.PacketTransmitted += args => CheckPacket("PacketTransmitted", args);
        realEvents.PacketDropped += args => CheckPacket("PacketDropped", args);
        realEvents.MTUSizeChanged += CheckMtuSize;
    }

    private void ForwardEvents()
    {
        realEvents.Error += checkedEvents.OnError;
        realEvents.Log += checkedEvents.OnLog;
        realEvents.AdapterScanStateChanged += checkedEvents.OnAdapterScanStateChanged;
        realEvents.DeviceDisappeared += checkedEvents.OnDeviceDisappeared;
        realEvents.DeviceStateChanged += checkedEvents.OnDeviceStateChanged;
        realEvents.DeviceConnectionStateChanged += checkedEvents.OnDeviceConnectionStateChanged;
        realEvents.PacketReceived += checkedEvents.OnPacketReceived;
        realEvents.PacketTransmitted += checkedEvents.OnPacketTransmitted;
        realEvents.PacketDropped += checkedEvents.OnPacketDropped;
        realEvents.WriteMTUSize += checkedEvents.OnWriteMTUSize;
        realEvents.MTUSizeChanged += checkedEvents.OnMtuSizeChanged;
    }

    private void MeetExpectations(object args) => expectations.RemoveAll(expectation => expectation.IsMetBy(args));

    private void CheckAdapterScanState(AdapterScanStateChangedEventArgs args)
    {
        MeetExpectations(args);
        var state = args.AdapterScanState;
        if (lastScanState == state)
            ReportError($"Duplicate adapter scan state: {state}");
        if (state == AdapterScanState.Scanning && lastScanState != AdapterScanState.TurningOnScanning)
            ReportError($"Invalid AdapterScanState transition: {lastScanState}->{state}");
        if (lastScanState is null && state is AdapterScanState.TurningOnScanning or AdapterScanState.Scanning)
            ReportError($"Invalid initial scan state: {state}");
        lastScanState = state;
    }

    private void CheckDeviceState(DeviceStateChangedEventArgs args)
    {
        MeetExpectations(args);
        if (!devices.TryGetValue(args.DeviceID, out var device))
            devices.Add(args.DeviceID, device = new DeviceState(args.DeviceID));
        if (args.IsSameAs(device.LastReport))
            ReportError($"Duplicate DeviceStateChanged event on device {args.DeviceID} containing no changes: {args}");
        device.LastReport = args;
    }

    private void CheckConnectionState(DeviceConnectionStateChangedEventArgs args)
    {
        MeetExpectations(args);
        var state = args.DeviceConnectionState;
        if (!devices.TryGetValue(args.DeviceID, out var device))
        {
            ReportError($"DeviceConnectionStateChanged of unknown device: {args.DeviceID}");
            return;
        }

        if (device.ConnectionState == state && args.ErrorMessage is null)
            ReportError($"Duplicate connection state of device {args.DeviceID}: {state}");
        device.ConnectionState = state;
    }

    private void CheckDisappearance(DeviceDisappearedEventArgs args)
    {
        MeetExpectations(args);
        if (!devices.Remove(args.DeviceID, out var device))
            ReportError($"Disappearance of unknown device: {args.DeviceID}");
        else if (device.ConnectionState != DeviceConnectionState.Disconnected)
            ReportError($"Device with ID {args.DeviceID} disappeared while in connection state {device.ConnectionState}");
    }

    private void CheckError(Events.ErrorEventArgs args)
    {
        MeetExpectations(args);
        if (args.Message is null)
            ReportError($"Invalid null field in Error event: {args}");
    }

    private void CheckPacket(string eventName, PacketEventArgs args, bool hasData = true)
    {
        MeetExpectations(args);
        if (!devices.ContainsKey(args.DeviceID))
            ReportError($"{eventName} event on unknown device: {args.DeviceID}: {args}");
        else if (!hasData || args.Service is null || args.GattCharacteristic is null)
            ReportError($"Invalid null field in {eventName} event: {args}");
    }

    private void CheckMtuSize(MtuSizeChangedEventArgs args)
    {
        if (!devices.ContainsKey(args.DeviceID))
            ReportError($"MtuSizeChanged event on unknown device: {args}");
    }

    /// <summary>A device as the events so far describe it.</summary>
    private sealed class DeviceState(string id)
    {
        public DeviceStateChangedEventArgs LastReport { get; set; } = new(id, DeviceVisibilityState.Invisible, null, null, 0, null);

        public DeviceConnectionState ConnectionState { get; set; }
    }
}
