using Pivra.Ble.Events;

namespace Pivra.Ble.SelfCheck;

public sealed partial class BridgeChecker
{
    private readonly Dictionary<string, DeviceState> devices = [];
    private AdapterScanState? lastScanState;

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
