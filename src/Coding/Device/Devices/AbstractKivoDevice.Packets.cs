/*
 * Carries packets between the device and its one BLE characteristic. A packet with drop
 * information is registered under a number and sent with it, and that number leads back to the
 * feedback when the BLE layer reports a drop. Subclasses get incoming data through ReceivedPacket
 * and word of written packets through PacketTransmitted.
 */
using Pivra.Ble;
using Pivra.Ble.Events;

namespace KivoDeviceSDK;

public abstract partial class AbstractKivoDevice
{
    private const int NoPacketID = -1;

    /// <summary>Without drop information nobody hears when the packet is given up.</summary>
    public void SendPacket(byte[] data, PacketDroppingInfo? packetDroppingInfo = null)
    {
        var group = packetDroppingInfo?.Group ?? 0;
        // Registered before the send, so that the feedback can already be found if the drop is
        // reported during the call.
        var id = packetDroppingInfo is { } info ? Register(info.Feedback) : NoPacketID;
        bleDevice.SendPacket(BTServiceUUID, BTCharacteristicUUID, data, group, packetDroppingInfo?.Flags ?? SendFlags.None, id);
    }

    /// <summary>Leads to <see cref="PacketTransmitted"/> with this number once the packet is written.</summary>
    public void SendPacketWithFeedback(byte[] data, int seqNr, bool useSoftAck) =>
        bleDevice.SendPacketNotifyOnDataTransmitted(BTServiceUUID, BTCharacteristicUUID, data, seqNr, useSoftAck);

    public void SetNoAckParameters(int packetCount, int windowLengthMs) =>
        bleDevice.SetNoAckParameters(packetCount, windowLengthMs);

    public void RequestMTUSize(int mtuSize) => bleDevice.RequestMTUSize(mtuSize);

    /// <summary>The answer comes as <see cref="WriteMTUSize"/>.</summary>
    public void GetWriteMTUSize() => bleDevice.GetWriteMTUSize(BTServiceUUID, BTCharacteristicUUID);

    protected abstract void ReceivedPacket(byte[] data);

    protected virtual void PacketTransmitted(int seqNr)
    {
    }

    private int Register(IPacketDropFeedback feedback)
    {
        // Wraps from int.MaxValue to 1 and skips numbers still in the map, so the result is never
        // NoPacketID nor a number in use.
        do
            packetID = packetID == int.MaxValue ? 1 : packetID + 1;
        while (packetDroppedMap.ContainsKey(packetID));

        packetDroppedMap.Add(packetID, feedback);
        return packetID;
    }

    private void HandlePacketReceived(PacketReceivedEventArgs packet)
    {
        // Packets of other characteristics are passed over without a log entry, and missing data
        // reaches the subclass as an empty array.
        if (IsOwn(packet))
            ReceivedPacket(packet.Data ?? []);
    }

    private void HandlePacketTransmitted(PacketTransmittedEventArgs packet)
    {
        if (IsOwn(packet))
        {
            PacketTransmitted(packet.SequenceNumber);
            return;
        }

        Logger.Error(
            "Received packet on unknown service/characteristic: "
            + $"{packet.Service}/{packet.GattCharacteristic} from device {DeviceID}");
    }

    private void HandlePacketDropped(PacketDroppedEventArgs packet)
    {
        // The entry goes with the lookup, so a second report of the same number does nothing.
        if (packetDroppedMap.TryGetAndRemoveValue(packet.PacketID, out var feedback))
            feedback.OnDropped();
    }

    private void HandleWriteMTUSize(WriteMTUSizeEventArgs answer) => WriteMTUSize = answer.WriteMTUSize;

    private bool IsOwn(PacketEventArgs packet) =>
        packet.Service == BTServiceUUID && packet.GattCharacteristic == BTCharacteristicUUID;
}
