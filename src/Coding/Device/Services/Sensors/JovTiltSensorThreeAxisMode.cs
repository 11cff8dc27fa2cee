namespace KivoDeviceSDK;

public enum JovTiltSensorThreeAxisMode
{
    Angle = 0,
    Tilt = 1,
    Orientation = 2,
    Impact = 3,
    Acceleration = 4,
    Unknown = 5,
}
