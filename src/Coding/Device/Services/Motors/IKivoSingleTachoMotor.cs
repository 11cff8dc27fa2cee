namespace KivoDeviceSDK;

public interface IKivoSingleTachoMotor : IKivoTachoMotor;
