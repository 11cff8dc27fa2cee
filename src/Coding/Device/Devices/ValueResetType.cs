namespace KivoDeviceSDK;

/// <summary>What a hub can set back to how it left the factory.</summary>
public enum ValueResetType
{
    JovDeviceResetTypeAdvName = 0,
    JovDeviceResetTypeHardwareNetworkID = 1,
}
