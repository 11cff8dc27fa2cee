namespace Pivra.Ble.Events;

public sealed record PacketTransmittedEventArgs(string DeviceID, string Service, string GattCharacteristic, int SequenceNumber)
    : PacketEventArgs(DeviceID, Service, GattCharacteristic)
{
    public override string ToString() =>
        $"DeviceID: {DeviceID}, ServiceInterface: {Service}, GattCharacteristic: {GattCharacteristic}, SequenceNumber: {SequenceNumber}";
}
