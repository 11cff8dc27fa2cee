namespace Pivra.Ble;

/// <summary>The hub's own GATT services. They are compared exactly, so always in lower case.</summary>
public static class HubUuids
{
    public const string V3_SERVICE = "00001623-1212-efde-1623-785feabcd123";
    public const string V3_CHARACTERISTIC = "00001624-1212-efde-1623-785feabcd123";

    public const string V3_BOOTLOADER_SERVICE = "00001625-1212-efde-1623-785feabcd123";
    public const string V3_BOOTLOADER_CHARACTERISTIC = "00001626-1212-efde-1623-785feabcd123";
}
