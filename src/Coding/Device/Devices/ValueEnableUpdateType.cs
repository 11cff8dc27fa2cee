namespace KivoDeviceSDK;

/// <summary>What a hub can report by itself when it changes.</summary>
public enum ValueEnableUpdateType
{
    AdvName = 0,
    ButtonState = 1,
    UpdateRSSI = 2,
    BatteryVoltage = 3,
    LowBatteryVoltageAlert = 4,
    HighCurrentAlert = 5,
    LowSignalStrengthAlert = 6,
    HighPowerUseAlert = 7,
}
