namespace KivoDeviceSDK;

public interface ITachoMotorCommandWithProfileConfig
{
    void SetProfileConfiguration(MotorWithTachoProfileConfiguration profileConfig);
}
