namespace KivoDeviceSDK;

/// <summary>Two motors that run together.</summary>
public interface IKivoDualTachoMotor : IKivoTachoMotor;
