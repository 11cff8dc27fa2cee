using static KivoDeviceSDK.IOType;

namespace KivoDeviceSDK;

/// <summary>Kinds of IO device that have something in common.</summary>
public static class IOTypes
{
    public static IReadOnlyList<IOType> PercentageSetableLights { get; } = [JovIOTypeLight];

    public static IReadOnlyList<IOType> ColorSensors { get; } =
        [JovIOTypeVisionSensor, JovIOTypeMibbetTrainColorSensor, JovIOTypePombaColorSensor];

    public static IReadOnlyList<IOType> AbsolutePositionMotors { get; } =
    [
        JovIOTypeSkarvelAngledMotorS,
        JovIOTypeSkarvelAngledMotorM,
        JovIOTypeSkarvelAngledMotorL,
        JovIOTypeSkarvelMotorL,
        JovIOTypeSkarvelMotorXL,
    ];

    public static IReadOnlyList<IOType> TachoMotors { get; } =
        [JovIOTypeMotorWithTacho, JovIOTypeInternalMotorWithTacho, .. AbsolutePositionMotors];

    public static IReadOnlyList<IOType> PowerOnlyMotors { get; } =
        [JovIOTypeMotor, JovIOTypeTrainMotor, JovIOTypeDTMotor];

    public static IReadOnlyList<IOType> ExternalSensors { get; } =
        [JovIOTypeMotionSensor, JovIOTypeVisionSensor, JovIOTypeMoveSensor];

    public static IReadOnlyList<IOType> RGBLights { get; } = [JovIOTypeRGBLight];

    public static IReadOnlyList<IOType> VexaServices { get; } = [JovIOTypeVexaGameEngine];

    public static IReadOnlyList<IOType> AllMotors { get; } = [.. TachoMotors, .. PowerOnlyMotors];

    public static IReadOnlyList<IOType> HasUARTConnection { get; } = [.. TachoMotors, .. ExternalSensors];

    /// <summary>Every kind but <see cref="JovIOTypePivraVM"/> and <see cref="JovIOTypePombaColorSensor"/>.</summary>
    public static IReadOnlyList<IOType> All { get; } =
    [
        JovIOTypeGeneric,
        JovIOTypeMotor,
        JovIOTypeTrainMotor,
        JovIOTypeLight,
        JovIOTypeVoltage,
        JovIOTypeCurrent,
        JovIOTypePiezoTone,
        JovIOTypeRGBLight,
        JovIOTypeTiltSensor,
        JovIOTypeMotionSensor,
        JovIOTypeVisionSensor,
        JovIOTypeMotorWithTacho,
        JovIOTypeInternalMotorWithTacho,
        JovIOTypeInternalTiltSensorThreeAxis,
        JovIOTypeDTMotor,
        JovIOTypeSoundPlayer,
        JovIOTypeMibbetTrainColorSensor,
        JovIOTypeMoveSensor,
        JovIOTypeSkarvelMotorL,
        JovIOTypeSkarvelMotorXL,
        JovIOTypeSkarvelAngledMotorM,
        JovIOTypeSkarvelAngledMotorL,
        JovIOTypeSkarvelAngledMotorS,
        JovIOTypeSkarvel3AxisAccelerometer,
        JovIOTypeSkarvel3AxisGyroSensor,
        JovIOTypeSkarvel3AxisOrientationSensor,
        JovIOTypeSkarvelTemperatureSensor,
        JovIOTypeSkarvelForceSensor,
        JovIOTypeSkarvelColorSensor,
        JovIOTypeSkarvelDistanceSensor,
        JovIOTypeRemoteControlButtonSensor,
        JovIOTypeVexaGameEngine,
    ];

    /// <summary>Every number that a kind could have, named or not.</summary>
    public static IReadOnlyList<IOType> AllEvenUnknown { get; } =
        [.. Enumerable.Range(0, 256).Select(number => (IOType)number)];
}
