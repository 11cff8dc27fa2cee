namespace KivoDeviceSDK;

internal enum MotorWithTachoMode
{
    Power = 0,
    Speed = 1,
    Position = 2,
    AbsolutePosition = 3,
    Unknown = -1,
}
