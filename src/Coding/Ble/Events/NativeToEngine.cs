using Kivo.Logger;

namespace Pivra.Ble.Events;

internal sealed class NativeToEngine : INativeToEngine
{
    public event Action<ErrorEventArgs> Error = delegate { };

    public event Action<string?, LogLevel> Log = delegate { };

    public event Action<AdapterScanStateChangedEventArgs> AdapterScanStateChanged = delegate { };

    public event Action<DeviceDisappearedEventArgs> DeviceDisappeared = delegate { };

    public event Action<DeviceStateChangedEventArgs> DeviceStateChanged = delegate { };

    public event Action<DeviceConnectionStateChangedEventArgs> DeviceConnectionStateChanged = delegate { };

    public event Action<PacketReceivedEventArgs> PacketReceived = delegate { };

    public event Action<PacketTransmittedEventArgs> PacketTransmitted = delegate { };

    public event Action<PacketDroppedEventArgs> PacketDropped = delegate { };

    public event Action<WriteMTUSizeEventArgs> WriteMTUSize = delegate { };

    public event Action<MtuSizeChangedEventArgs> MTUSizeChanged = delegate { };

    public void OnError(ErrorEventArgs args) => Error(args);

    public void OnLog(string? message, LogLevel level) => Log(message, level);

    public void OnAdapterScanStateChanged(AdapterScanStateChangedEventArgs args) => AdapterScanStateChanged(args);

    public void OnDeviceDisappeared(DeviceDisappearedEventArgs args) => DeviceDisappeared(args);

    public void OnDeviceStateChanged(DeviceStateChangedEventArgs args) => DeviceStateChanged(args);

    public void OnDeviceConnectionStateChanged(DeviceConnectionStateChangedEventArgs args) => DeviceConnectionStateChanged(args);

    public void OnPacketReceived(PacketReceivedEventArgs args) => PacketReceived(args);

    public void OnPacketTransmitted(PacketTransmittedEventArgs args) => PacketTransmitted(args);

    public void OnPacketDropped(PacketDroppedEventArgs args) => PacketDropped(args);

    public void OnWriteMTUSize(WriteMTUSizeEventArgs args)
    {
        App.World.Log.Log($"NativeToEngine: received write MTU size {args.WriteMTUSize}");
        WriteMTUSize(args);
    }

    public void OnMtuSizeChanged(MtuSizeChangedEventArgs args) => MTUSizeChanged(args);
}
