namespace StandIns.Hubs.Devices;

/// <summary>The things that can hang on a hub, by the number under which it announces them.</summary>
public enum IoType : ushort
{
    Motor = 1,
    TrainMotor = 2,
    Lamp = 8,
    Voltage = 20,
    Current = 21,
    ColorLight = 23,
    TiltSensor = 34,
    MotionSensor = 35,
    VisionSensor = 37,
    TachoMotor = 38,
    BuiltInTachoMotor = 39,
    BuiltInTiltSensor = 40,
    ColorSensor = 43,
    LargeMotor = 46,
    ExtraLargeMotor = 47,
    AngledMediumMotor = 48,
    AngledLargeMotor = 49,
    RemoteButtons = 55,
    Accelerometer = 57,
    OrientationSensor = 59,
    AngledSmallMotor = 65,
    Programs = 66,
}
