namespace KivoDeviceSDK;

internal interface IKivoSingleTachoMotor : IKivoTachoMotor;
