namespace KivoDeviceSDK;

/// <summary>The families of hubs. With the number that a hub has in its family they make its type.</summary>
public enum DeviceSystemType
{
    Unknown = -1,
    MiscKivo = 0,
    KivoMibbet = 1,
    KivoSystem1 = 2,
    KivoSystem2 = 3,
    KivoSkarvel1 = 4,
    KivoSkarvel2 = 5,
    KivoThirdParty1 = 6,
    KivoThirdParty2 = 7,
}
