/*
 * Offers the plugin's reports as typed events, to which BleBridge subscribes in its constructor.
 * Error, Log and AdapterScanStateChanged concern no single device; the others carry a DeviceID, by
 * which the bridge finds the device they are for.
 */
using Kivo.Logger;

namespace Pivra.Ble.Events;

/// <summary>What the BLE plugin reports.</summary>
internal interface INativeToEngine
{
    event Action<ErrorEventArgs> Error;

    event Action<string?, LogLevel> Log;

    event Action<AdapterScanStateChangedEventArgs> AdapterScanStateChanged;

    event Action<DeviceDisappearedEventArgs> DeviceDisappeared;

    event Action<DeviceStateChangedEventArgs> DeviceStateChanged;

    event Action<DeviceConnectionStateChangedEventArgs> DeviceConnectionStateChanged;

    event Action<PacketReceivedEventArgs> PacketReceived;

    event Action<PacketTransmittedEventArgs> PacketTransmitted;

    event Action<PacketDroppedEventArgs> PacketDropped;

    event Action<WriteMTUSizeEventArgs> WriteMTUSize;

    event Action<MtuSizeChangedEventArgs> MTUSizeChanged;
}
