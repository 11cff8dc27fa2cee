namespace Pivra.Ble.Events;

public abstract record PacketEventArgs(string DeviceID, string Service, string GattCharacteristic)
{
    /// <summary>Whether it is about the hub protocol's packets of the given device.</summary>
    public bool isMatchForV3(string deviceID) =>
        DeviceID == deviceID && Service == HubUuids.V3_SERVICE && GattCharacteristic == HubUuids.V3_CHARACTERISTIC;
}
