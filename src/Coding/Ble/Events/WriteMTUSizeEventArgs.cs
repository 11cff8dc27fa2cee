namespace Pivra.Ble.Events;

public sealed record WriteMTUSizeEventArgs(string DeviceID, string Service, string GattCharacteristic, int WriteMTUSize)
    : PacketEventArgs(DeviceID, Service, GattCharacteristic)
{
    public override string ToString() =>
        $"DeviceID: {DeviceID}, Service: {Service}, GattCharacteristic: {GattCharacteristic}, WriteMTUSize: {WriteMTUSize}";
}
