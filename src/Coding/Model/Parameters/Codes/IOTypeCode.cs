namespace Programming;

/// <summary>The devices that a program can ask for, as hubs number them.</summary>
internal enum IOTypeCode : sbyte
{
    Motor = 1,
    Train = 2,
    Light = 8,
    Tilt = 34,
    Motion = 35,
    Vision = 37,
    Tacho = 38,
    SkarvelL = 46,
    SkarvelXL = 47,
    Accel = 57,
    Gyro = 58,
    Orient = 59,
    Temp = 60,
}
