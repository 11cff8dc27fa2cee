namespace Pivra.Ble;

/// <param name="NotifyValue">Whether the app wants the characteristic's notifications.</param>
public sealed record GattCharacteristic(string Uuid, bool NotifyValue);
