using static KivoDeviceSDK.IOType;

namespace KivoDeviceSDK;

public partial class KivoService
{
    /// <summary>Collects what the hub tells of an attached IO device and makes the service that fits it.</summary>
    public sealed class Builder(KivoDevice kivoDevice, KivoConnectInfo connectInfo)
    {
        private readonly KivoAttachedIOModeInformation.Builder modeInformationBuilder = new();

        internal KivoDevice KivoDevice => kivoDevice;

        internal KivoConnectInfo ConnectInfo => connectInfo;

        public void SetCoarseModeInfo(int modeCount, int[] inputModes, int[] outputModes)
        {
            modeInformationBuilder.ModeCount = modeCount;
            modeInformationBuilder.InputModes = inputModes;
            modeInformationBuilder.OutputModes = outputModes;
        }

        public void SetAllowedModeCombinations(int[][] combinations, uint[] combinationMasks)
        {
            modeInformationBuilder.AllowedModeCombinations = combinations;
            modeInformationBuilder.AllowedModeCombinationMasks = combinationMasks;
        }

        /// <summary>Needs the number of modes first: see <see cref="SetCoarseModeInfo"/>.</summary>
        public void SetModeInfo(int modeNr, KivoModeInformation modeInfo)
        {
            modeInformationBuilder.AttachedIOModeInformation ??= new KivoModeInformation[modeInformationBuilder.ModeCount];
            modeInformationBuilder.AttachedIOModeInformation[modeNr] = modeInfo;
        }

        public KivoService Build()
        {
            var service = DoBuild();
            Logger.Debug($"Did create service: {connectInfo.Type}    service: {service.GetType().Name}");
            return service;
        }

        internal KivoAttachedIOModeInformation BuildModeInformation() => modeInformationBuilder.Build();

        private KivoService DoBuild() => connectInfo.Type switch
        {
            JovIOTypeMotor or JovIOTypeTrainMotor or JovIOTypeDTMotor => new KivoMotor(this),
            JovIOTypeMotorWithTacho or JovIOTypeInternalMotorWithTacho => connectInfo.VirtualConnection
                ? new KivoDualMotorWithTacho(this)
                : new KivoSingleMotorWithTacho(this),
            JovIOTypeSkarvelMotorL
                or JovIOTypeSkarvelMotorXL
                or JovIOTypeSkarvelAngledMotorM
                or JovIOTypeSkarvelAngledMotorL
                or JovIOTypeSkarvelAngledMotorS => connectInfo.VirtualConnection
                    ? new KivoDualSkarvelMotor(this)
                    : new KivoSingleSkarvelMotor(this),
            JovIOTypeLight => new KivoSingleColorLight(this),
            JovIOTypeRGBLight => new KivoRGBLight(this),
            JovIOTypePiezoTone => new KivoPiezoTonePlayer(this),
            JovIOTypeSoundPlayer => new KivoSoundPlayer(this),
            JovIOTypeVoltage => new KivoVoltageSensor(this),
            JovIOTypeCurrent => new KivoCurrentSensor(this),
            JovIOTypeTiltSensor => new KivoTiltSensor(this),
            JovIOTypeInternalTiltSensorThreeAxis => new KivoTiltSensorThreeAxis(this),
            JovIOTypeMotionSensor => new KivoMotionSensor(this),
            JovIOTypeMoveSensor => new KivoMoveSensor(this),
            JovIOTypeVisionSensor => new KivoVisionSensor(this),
            JovIOTypeMibbetTrainColorSensor => new KivoColorSensor(this),
            JovIOTypeRemoteControlButtonSensor => new KivoButtonSensor(this),
            JovIOTypeSkarvel3AxisAccelerometer => new KivoSkarvel3AxisAccelerationSensor(this),
            JovIOTypeSkarvel3AxisGyroSensor => new KivoSkarvel3AxisGyroSensor(this),
            JovIOTypeSkarvel3AxisOrientationSensor => new KivoSkarvel3AxisOrientationSensor(this),
            JovIOTypeSkarvelTemperatureSensor => new KivoSkarvelTemperatureSensor(this),
            JovIOTypeSkarvelColorSensor => new KivoSkarvelColorSensor(this),
            JovIOTypeSkarvelDistanceSensor => new KivoSkarvelDistanceSensor(this),
            JovIOTypeSkarvelForceSensor => new KivoSkarvelForceSensor(this),
            JovIOTypePivraVM => new KivoPivraVM(this),
            JovIOTypeVexaGameEngine => new KivoVexaGameEngine(this),
            _ => new KivoService(this),
        };
    }
}
