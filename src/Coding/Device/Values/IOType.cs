namespace KivoDeviceSDK;

/// <summary>
/// The kinds of IO device, as a hub numbers them. A number that is missing here is one that the app doesn't know yet.
/// </summary>
public enum IOType
{
    JovIOTypeGeneric = 0,
    JovIOTypeMotor = 1,
    JovIOTypeTrainMotor = 2,
    JovIOTypeLight = 8,
    JovIOTypeVoltage = 20,
    JovIOTypeCurrent = 21,
    JovIOTypePiezoTone = 22,
    JovIOTypeRGBLight = 23,
    JovIOTypeTiltSensor = 34,
    JovIOTypeMotionSensor = 35,
    JovIOTypeVisionSensor = 37,
    JovIOTypeMotorWithTacho = 38,
    JovIOTypeInternalMotorWithTacho = 39,
    JovIOTypeInternalTiltSensorThreeAxis = 40,
    JovIOTypeDTMotor = 41,
    JovIOTypeSoundPlayer = 42,
    JovIOTypeMibbetTrainColorSensor = 43,
    JovIOTypeMoveSensor = 44,
    JovIOTypeSkarvelMotorL = 46,
    JovIOTypeSkarvelMotorXL = 47,
    JovIOTypeSkarvelAngledMotorM = 48,
    JovIOTypeSkarvelAngledMotorL = 49,
    JovIOTypeRemoteControlButtonSensor = 55,
    JovIOTypeSkarvel3AxisAccelerometer = 57,
    JovIOTypeSkarvel3AxisGyroSensor = 58,
    JovIOTypeSkarvel3AxisOrientationSensor = 59,
    JovIOTypeSkarvelTemperatureSensor = 60,
    JovIOTypeSkarvelColorSensor = 61,
    JovIOTypeSkarvelDistanceSensor = 62,
    JovIOTypeSkarvelForceSensor = 63,
    JovIOTypeSkarvelAngledMotorS = 65,
    JovIOTypePivraVM = 66,
    JovIOTypePombaColorSensor = 68,
    JovIOTypeVexaGameEngine = 70,
}
