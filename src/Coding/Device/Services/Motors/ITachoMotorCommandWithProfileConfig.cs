namespace KivoDeviceSDK;

internal interface ITachoMotorCommandWithProfileConfig
{
    void SetProfileConfiguration(MotorWithTachoProfileConfiguration profileConfig);
}
