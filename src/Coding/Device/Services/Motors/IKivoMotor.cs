namespace KivoDeviceSDK;

/// <summary>A motor that can't tell how far it has turned.</summary>
public interface IKivoMotor : IKivoMotorBase;
