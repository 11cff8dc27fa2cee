namespace Pivra.Ble;

public sealed record GattService(string Uuid, params GattCharacteristic[] Characteristics)
{
    /// <summary>Every service that the app talks to.</summary>
    public static GattService[] AllServices { get; } =
    [
        new(HubUuids.V3_SERVICE, new GattCharacteristic(HubUuids.V3_CHARACTERISTIC, true)),
        new(HubUuids.V3_BOOTLOADER_SERVICE, new GattCharacteristic(HubUuids.V3_BOOTLOADER_CHARACTERISTIC, true)),
        new(
            OverTheAirUuids.SERVICE,
            new GattCharacteristic(OverTheAirUuids.IMAGE_NOTIFY, true),
            new GattCharacteristic(OverTheAirUuids.IMAGE_BLOCK_REQUEST, true),
            new GattCharacteristic(OverTheAirUuids.COUNT, false),
            new GattCharacteristic(OverTheAirUuids.STATUS, false),
            new GattCharacteristic(OverTheAirUuids.CONTROL, true)),
    ];
}
