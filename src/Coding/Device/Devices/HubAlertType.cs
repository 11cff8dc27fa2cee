namespace KivoDeviceSDK;

/// <summary>What a hub warns of, numbered as in its messages.</summary>
public enum HubAlertType
{
    Unknown = 0,
    LowVoltage = 1,
    HighCurrent = 2,
    LowSignalStrength = 3,
    HighPowerUse = 4,
}
