namespace Pivra.Ble.Events;

public sealed record PacketDroppedEventArgs(string DeviceID, string Service, string GattCharacteristic, int PacketID)
    : PacketEventArgs(DeviceID, Service, GattCharacteristic)
{
    public override string ToString() =>
        $"DeviceID: {DeviceID}, Service: {Service}, GattCharacteristic: {GattCharacteristic}, PacketID: {PacketID}";
}
