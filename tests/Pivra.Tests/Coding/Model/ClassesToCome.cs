namespace Pivra.Tests.Coding.Model;

/// <summary>The block types whose classes aren't written yet. Whoever writes one takes its name out.</summary>
internal static class ClassesToCome
{
    private const string Text = """
        PlaySound PlaySoundLooping BlockSoundVolume PlaySoundWithEffects SoundEffectsPitch SoundEffectsEcho
        SoundEffectsDistortion SoundEffectsOff PlaySoundWithEffectsChannel PlaySoundNonBlockingEffectsChannel
        StopSoundChannel BlockSoundVolumeChannel SoundEffectsPitchChannel SoundEffectsEchoChannel
        SoundEffectsDistortionChannel SoundEffectsOffChannel MicrophoneLevel

        ShowJoystick HideJoystick JoystickSpeed JoystickSteering ShowSlider HideSlider SliderInput ShowButton HideButton
        ButtonInput ShowCounter HideCounter CounterInput PlayCanvasShow PlayCanvasHide PlayWidgetShow PlayWidgetHide
        PlayCanvasVariableStore PlayCanvasDualVariableStore PlayCanvasVariableFetch PlayCanvasArrayVariableFetch

        TachoMotorGetSpeed TachoMotorGetPosition TachoMotorGetAbsolutePosition EncMotorSpeed EncMotorSpeedDuration
        EncMotorSpeedDegrees EncMotorSpeedPosition EncMotorBrake EncMotorFloat EncMotorHold EncMotorPresetEncoder
        EncMotorSetLinearAcceleration EncMotorSetLinearDeceleration EncMotorSetMaxPower TachoMotorSpeed
        TachoMotorSpeedDuration TachoMotorSpeedDegrees TachoMotorSpeedPosition TachoMotorSpeedAbsolutePosition
        TachoMotorHold TachoMotorPresetPosition TachoMotorAccelerationTime TachoMotorDecelerationTime TachoMotorMaxPower
        MotorPower MotorBrake MotorFloat EncMotorGetSpeed EncMotorGetPosition

        DrivebaseBothSpeedSteering DrivebaseBothSpeedSteeringDuration DrivebaseBothSpeedSteeringDegrees
        DrivebaseBothSpeedTank DrivebaseBothSpeedTankDuration DrivebaseBothSpeedTankDegrees DrivebaseBothBrake
        DrivebasePortASpeed DrivebasePortASpeedDuration DrivebasePortASpeedDegrees DrivebasePortASpeedPosition
        DrivebasePortABrake DrivebasePortBSpeed DrivebasePortBSpeedDuration DrivebasePortBSpeedDegrees
        DrivebasePortBSpeedPosition DrivebasePortBBrake DrivebaseBothFloat DrivebaseBothHold DrivebaseBothPresetEncoder
        DrivebaseBothSetLinearAcceleration DrivebaseBothSetLinearDeceleration DrivebaseBothMaxPower DrivebasePortAFloat
        DrivebasePortAHold DrivebasePortAPresetEncoder DrivebasePortASetLinearAcceleration
        DrivebasePortASetLinearDeceleration DrivebasePortASetMaxPower DrivebasePortBFloat DrivebasePortBHold
        DrivebasePortBPresetEncoder DrivebasePortBSetLinearAcceleration DrivebasePortBSetLinearDeceleration
        DrivebasePortBSetMaxPower SynchroTachoMotorSpeedSteering SynchroTachoMotorSpeedSteeringDuration
        SynchroTachoMotorSpeedSteeringPosition SynchroTachoMotorSpeed SynchroTachoMotorSpeedDuration
        SynchroTachoMotorSpeedPosition SynchroMotorPower DrivebaseBothGetSpeed DrivebaseBothGetPosition
        DrivebasePortAGetSpeed DrivebasePortAGetPosition DrivebasePortBGetSpeed DrivebasePortBGetPosition

        DrivebaseTiltGetOrientationAddressablePort DrivebaseTiltGetAngleXAddressablePort
        DrivebaseTiltGetAngleYAddressablePort DrivebaseTiltGetImpactBoolAddressablePort
        DrivebaseTiltGetImpactAddressablePort TiltSensorXAddressablePort TiltSensorYAddressablePort
        TiltSensorYuvoAddressablePort OrientationAngle Accelerometer AccelerometerX AccelerometerY
        DrivebaseTiltConfigureOrientation DrivebaseTiltConfigureOrientationAddressablePort DrivebaseTiltConfigureImpact
        DrivebaseTiltConfigureImpactAddressablePort DrivebaseTiltPresetImpactCount
        DrivebaseTiltPresetImpactCountAddressablePort DrivebaseTiltGetOrientation DrivebaseTiltGetAngleX
        DrivebaseTiltGetAngleY DrivebaseTiltGetImpactBool DrivebaseTiltGetImpact TiltSensorX TiltSensorY TiltSensorYuvo

        ColorSensor VisionProximitySensorAddressablePort VisionReflectionSensorAddressablePort
        DistanceSensorAddressablePort SetHubLightIndexColor SetHubLightRGBColor VisionSensorSetColor
        DrivebaseSetLEDColor SetHubLightIndexColorAddressablePort SetHubLightRGBColorAddressablePort LightPercentage
        VisionSensorSetColorAddressablePort SetColorAndDistanceSensorMode VisionColorIDSensor VisionProximitySensor
        VisionReflectionSensor DistanceSensor

        VMInputTrigger VMCurrentCanvas VMGetVariable VMSelectCanvas VMTriggerStrip VMSetVariable VMSubscribeToVariable

        Voltage Current GenericSensorData SendIRMessage KivoDeviceAddressAndPortSelection PortWithIOType
        PortWithIOTypeAddressablePort ButtonSensor
        """;

    public static IEnumerable<string> TypeNames => Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
