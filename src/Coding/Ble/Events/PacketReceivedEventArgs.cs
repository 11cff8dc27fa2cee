namespace Pivra.Ble.Events;

public sealed record PacketReceivedEventArgs(string DeviceID, string Service, string GattCharacteristic, byte[]? Data)
    : PacketEventArgs(DeviceID, Service, GattCharacteristic)
{
    public override string ToString() =>
        $"DeviceID: {DeviceID}, Service: {Service}, GattCharacteristic: {GattCharacteristic}, " +
        $"Data: {(Data is null ? "null" : BitConverter.ToString(Data))}";
}
