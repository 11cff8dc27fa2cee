namespace Pivra.Ble.Events;

/// <summary>Raises events from plain values, for sources other than the plugin's lines.</summary>
internal static class NativeToEngineExtensions
{
    public static void OnError(this NativeToEngine engine, string? message) => engine.OnError(new ErrorEventArgs(message));

    public static void OnAdapterScanStateChanged(this NativeToEngine engine, AdapterScanState state) =>
        engine.OnAdapterScanStateChanged(new AdapterScanStateChangedEventArgs(state));

    public static void OnDeviceDisappeared(this NativeToEngine engine, string deviceID) =>
        engine.OnDeviceDisappeared(new DeviceDisappearedEventArgs(deviceID));

    public static void OnDeviceStateChanged(
        this NativeToEngine engine, string deviceID, DeviceVisibilityState visibility, string? name, Guid? serviceGuid, int rssi, byte[]? manufacturerData) =>
        engine.OnDeviceStateChanged(new DeviceStateChangedEventArgs(deviceID, visibility, name, serviceGuid, rssi, manufacturerData));

    public static void OnDeviceConnectionStateChanged(
        this NativeToEngine engine, string deviceID, DeviceConnectionState state, string? errorMessage) =>
        engine.OnDeviceConnectionStateChanged(new DeviceConnectionStateChangedEventArgs(deviceID, state, errorMessage));

    public static void OnPacketReceived(
        this NativeToEngine engine, string deviceID, string service, string gattCharacteristic, byte[]? data) =>
        engine.OnPacketReceived(new PacketReceivedEventArgs(deviceID, service, gattCharacteristic, data));

    public static void OnPacketTransmitted(
        this NativeToEngine engine, string deviceID, string service, string gattCharacteristic, int sequenceNumber) =>
        engine.OnPacketTransmitted(new PacketTransmittedEventArgs(deviceID, service, gattCharacteristic, sequenceNumber));
}
