/*
 * Mirrors one BLE device for the app: commands go out through engineToNative with the device's id
 * in front, and reports come in through the On methods, which raise the matching events.
 * Advertised properties take two steps. OnPropertiesChanged stores the values and marks the
 * differences as bits in changedProperties, then FirePendingEvents raises one event for each
 * marked bit. The split lets the caller announce a new device in between, when its properties can
 * already be read.
 */
using Pivra.Ble.Commands;
using Pivra.Ble.Events;

namespace Pivra.Ble;

/// <summary>Keeps a device's properties, tells of their changes in a fixed order, and puts its id before its commands.</summary>
internal abstract class AbstractBleDevice(string id, IEngineToNative engineToNative) : IBleDevice
{
    /// <summary>
    /// Bit n belongs to the DeviceProperty with number n, so Name and Rssi waiting together give 2
    /// + 16 = 18.
    /// </summary>
    private int changedProperties;

    /// <summary>
    /// The empty delegate keeps this event and those below from being null, so they can be raised
    /// without a check even when nobody listens.
    /// </summary>
    public event Action Disappeared = delegate { };

    public event Action VisibilityStateChanged = delegate { };

    public event Action ConnectionStateChanged = delegate { };

    public event Action NameChanged = delegate { };

    public event Action ServiceGuidChanged = delegate { };

    public event Action ManufacturerDataChanged = delegate { };

    public event Action RssiChanged = delegate { };

    public event Action<PacketReceivedEventArgs> PacketReceived = delegate { };

    public event Action<PacketTransmittedEventArgs> PacketTransmitted = delegate { };

    public event Action<PacketDroppedEventArgs> PacketDropped = delegate { };

    public event Action<WriteMTUSizeEventArgs> WriteMTUSize = delegate { };

    public event Action<MtuSizeChangedEventArgs> MTUSizeChanged = delegate { };

    /// <summary>Each is a bit among the changes not yet told of, in the order of telling.</summary>
    public enum DeviceProperty
    {
        /// <summary>
        /// These numbers are shift counts, not masks. They must stay distinct and below 32, or two
        /// properties would share a bit.
        /// </summary>
        Visibility = 0,
        Name = 1,
        ServiceGuid = 2,
        ManufacturerData = 3,
        Rssi = 4,
    }

    public string ID { get; } = id;

    public DeviceVisibilityState Visibility { get; private set; }

    public DeviceConnectionState Connectivity { get; private set; }

    public string? Name { get; private set; }

    public Guid? ServiceGuid { get; private set; }

    public byte[]? ManufacturerData { get; private set; }

    public int RSSI { get; private set; }

    public int MtuSize { get; private set; }

    public virtual void Connect(SendStrategy? sendStrategy) => engineToNative.ConnectToDevice(ID, sendStrategy);

    public virtual void Disconnect() => engineToNative.DisconnectFromDevice(ID);

    public virtual void SetNoAckParameters(int packetCount, int windowLengthMs) =>
        engineToNative.SetNoAckParameters(ID, packetCount, windowLengthMs);

    public virtual void GetWriteMTUSize(string service, string gattChar) => engineToNative.GetWriteMTUSize(ID, service, gattChar);

    public virtual void RequestMTUSize(int mtuSize) => engineToNative.RequestMtuSize(ID, mtuSize);

    public virtual void SendPacket(string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID) =>
        engineToNative.SendPacket(ID, service, gattChar, data, group, sendFlags, packetID);

    public virtual void SendPacketNotifyOnDataTransmitted(string service, string gattChar, byte[] data, int SeqNr, bool softAck) =>
        engineToNative.SendPacketNotifyOnDataTransmitted(ID, service, gattChar, data, SeqNr, softAck);

    /// <summary>Takes over what the device advertises. <see cref="FirePendingEvents"/> tells of it.</summary>
    public void OnPropertiesChanged(DeviceStateChangedEventArgs report)
    {
        // The comparisons must come before the assignments below, which overwrite the old values.
        // Manufacturer data is compared by content, because a new array with the same bytes would
        // differ by reference.
        MarkIfChanged(DeviceProperty.ManufacturerData, !report.HasManufacturerData(ManufacturerData));
        MarkIfChanged(DeviceProperty.ServiceGuid, ServiceGuid != report.ServiceGuid);
        MarkIfChanged(DeviceProperty.Visibility, Visibility != report.DeviceVisibilityState);
        MarkIfChanged(DeviceProperty.Rssi, RSSI != report.Rssi);
        MarkIfChanged(DeviceProperty.Name, Name != report.DeviceName);

        ManufacturerData = report.ManufaturerData;
        ServiceGuid = report.ServiceGuid;
        Visibility = report.DeviceVisibilityState;
        RSSI = report.Rssi;
        Name = report.DeviceName;
    }

    /// <summary>When a listener fails, the changes not yet told of wait for the next report.</summary>
    public void FirePendingEvents()
    {
        // One try covers all the events, so a listener that throws stops those after it. If
        // NameChanged fails, its own bit is already cleared and it isn't repeated, while marks for
        // ServiceGuid, ManufacturerData and Rssi remain.
        try
        {
            if (CheckAndClear(DeviceProperty.Visibility))
                VisibilityStateChanged();
            if (CheckAndClear(DeviceProperty.Name))
                NameChanged();
            if (CheckAndClear(DeviceProperty.ServiceGuid))
                ServiceGuidChanged();
            if (CheckAndClear(DeviceProperty.ManufacturerData))
                ManufacturerDataChanged();
            if (CheckAndClear(DeviceProperty.Rssi))
                RssiChanged();
        }
        catch (Exception error)
        {
            ReportFailedListener(error);
        }
    }

    public void OnConnectionStateChanged(DeviceConnectionState state)
    {
        // Stored first, so a listener that reads Connectivity sees the new state. The event is
        // raised even if the state is the same as before.
        Connectivity = state;
        ConnectionStateChanged();
    }

    public void OnDisappeared() => Disappeared();

    public void OnPacketReceived(PacketReceivedEventArgs args) => PacketReceived(args);

    public void OnPacketTransmitted(PacketTransmittedEventArgs args) => PacketTransmitted(args);

    public void OnPacketDropped(PacketDroppedEventArgs args) => PacketDropped(args);

    public virtual void OnWriteMTUSize(WriteMTUSizeEventArgs args) => WriteMTUSize(args);

    protected abstract void ReportFailedListener(Exception error);

    protected void ChangeMTUSize(MtuSizeChangedEventArgs args)
    {
        MtuSize = args.MtuSize;
        MTUSizeChanged(args);
    }

    private void MarkIfChanged(DeviceProperty property, bool isChanged)
    {
        // An unchanged value leaves an earlier mark alone, so a change still waiting survives a
        // report that repeats it.
        if (isChanged)
            MarkAsChanged(property);
    }

    private void MarkAsChanged(DeviceProperty property) => changedProperties |= 1 << (int)property;

    private bool CheckAndClear(DeviceProperty property)
    {
        // Clearing happens before the caller raises the event. With 18 waiting, Name has the bit
        // 2: the result is true and 16 remains.
        var bit = 1 << (int)property;
        var wasChanged = (changedProperties & bit) != 0;
        changedProperties &= ~bit;
        return wasChanged;
    }
}
