using Pivra.Ble.Events;

namespace Pivra.Ble;

/// <summary>One advertising or connected device, as the plugin reports it.</summary>
public interface IBleDevice
{
    event Action Disappeared;

    event Action VisibilityStateChanged;

    /// <summary>A report of the connection's state came, be it the same as before.</summary>
    event Action ConnectionStateChanged;

    event Action NameChanged;

    event Action ServiceGuidChanged;

    event Action ManufacturerDataChanged;

    event Action RssiChanged;

    string ID { get; }

    DeviceVisibilityState Visibility { get; }

    DeviceConnectionState Connectivity { get; }

    string? Name { get; }

    Guid? ServiceGuid { get; }

    byte[]? ManufacturerData { get; }

    int RSSI { get; }

    int MtuSize { get; }

    event Action<PacketReceivedEventArgs> PacketReceived;

    event Action<PacketTransmittedEventArgs> PacketTransmitted;

    event Action<PacketDroppedEventArgs> PacketDropped;

    event Action<WriteMTUSizeEventArgs> WriteMTUSize;

    event Action<MtuSizeChangedEventArgs> MTUSizeChanged;

    void Connect(SendStrategy? sendStrategy);

    void Disconnect();

    void SetNoAckParameters(int packetCount, int windowLengthMs);

    void GetWriteMTUSize(string service, string gattChar);

    void RequestMTUSize(int mtuSize);

    void SendPacket(string service, string gattChar, byte[] data, int group, SendFlags sendFlags, int packetID);

    void SendPacketNotifyOnDataTransmitted(string service, string gattChar, byte[] data, int SeqNr, bool softAck);
}
