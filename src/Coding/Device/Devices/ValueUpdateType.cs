namespace KivoDeviceSDK;

/// <summary>What a hub can be asked for.</summary>
public enum ValueUpdateType
{
    JovDeviceRequestUpdateButtonState = 0,
    JovDeviceRequestUpdateRSSI = 1,
    JovDeviceRequestUpdateBatteryVoltage = 2,
    JovDeviceRequestUpdateLowVoltageAlert = 3,
    JovDeviceRequestUpdateHighCurrentAlert = 4,
    JovDeviceRequestUpdateLowSignalStrengthAlert = 5,
    JovDeviceRequestUpdateHighPowerUseAlert = 6,
}
