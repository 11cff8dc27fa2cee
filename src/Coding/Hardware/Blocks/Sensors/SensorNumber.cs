using KivoDeviceSDK;
using static KivoDeviceSDK.IOType;

namespace Programming.AtomicBlocks;

/// <summary>One of the numbers that a kind of device reports.</summary>
/// <param name="Index">Its place in the readings of the mode.</param>
/// <param name="Convert">Makes of the reading what programs see.</param>
internal readonly record struct SensorNumber(IOType Type, int Mode, int Index = 0, bool IsInSIUnits = false, Func<float, float>? Convert = null)
{
    public static SensorNumber HubAngleX { get; } = OfHubTilt(JovTiltSensorThreeAxisMode.Angle);

    public static SensorNumber HubAngleY { get; } = OfHubTilt(JovTiltSensorThreeAxisMode.Angle, index: 1);

    public static SensorNumber HubOrientation { get; } = OfHubTilt(JovTiltSensorThreeAxisMode.Orientation);

    public static SensorNumber HubImpacts { get; } = OfHubTilt(JovTiltSensorThreeAxisMode.Impact);

    public static SensorNumber TiltX { get; } = OfTilt(KivoTiltSensor.JovTiltSensorMode.Angle);

    public static SensorNumber TiltY { get; } = OfTilt(KivoTiltSensor.JovTiltSensorMode.Angle, index: 1);

    public static SensorNumber TiltDirection { get; } = OfTilt(KivoTiltSensor.JovTiltSensorMode.Tilt);

    public static SensorNumber VisionColor { get; } = OfVision(index: 0) with { Convert = ToColorCode };

    public static SensorNumber VisionProximity { get; } = OfVision(index: 1);

    public static SensorNumber VisionReflection { get; } = OfVision(index: 3);

    public static SensorNumber BuiltInMotorSpeed { get; } = new(JovIOTypeInternalMotorWithTacho, (int)MotorWithTachoMode.Speed);

    public static SensorNumber BuiltInMotorPosition { get; } = new(JovIOTypeInternalMotorWithTacho, (int)MotorWithTachoMode.Position);

    public static SensorNumber Distance { get; } = new(JovIOTypeMotionSensor, 0, IsInSIUnits: true);

    /// <summary>The same number with the other sign.</summary>
    public SensorNumber Negated => this with { Convert = static reading => 0 - reading };

    /// <summary>None when the reading doesn't have that many numbers.</summary>
    public float? In(KivoValue? reading)
    {
        var numbers = IsInSIUnits ? reading?.SIValues : reading?.RawValues;
        if (numbers is null || Index >= numbers.Length)
            return null;
        return Convert is null ? numbers[Index] : Convert(numbers[Index]);
    }

    /// <summary>Hubs count from −1 for no colour and 0 for black, programs from 0 and 1. From 2 on they agree.</summary>
    public static float ToColorCode(float reading) => reading < 1 ? reading + 1 : reading;

    private static SensorNumber OfHubTilt(JovTiltSensorThreeAxisMode mode, int index = 0) => new(JovIOTypeInternalTiltSensorThreeAxis, (int)mode, index);

    private static SensorNumber OfTilt(KivoTiltSensor.JovTiltSensorMode mode, int index = 0) =>
        new(JovIOTypeTiltSensor, (int)mode, index, IsInSIUnits: true);

    private static SensorNumber OfVision(int index) => new(JovIOTypeVisionSensor, (int)JovVisionSensorMode.Spec1, index);
}
