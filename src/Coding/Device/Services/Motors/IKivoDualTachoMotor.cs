namespace KivoDeviceSDK;

/// <summary>Two motors that run together.</summary>
internal interface IKivoDualTachoMotor : IKivoTachoMotor;
