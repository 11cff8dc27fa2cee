using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltConfigureImpactAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.ConfigureImpact, DevicePort.InternalAccelerometer);

public sealed class DrivebaseTiltConfigureImpactInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.ConfigureImpact);

public sealed class DrivebaseTiltConfigureOrientationAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.ConfigureOrientation, DevicePort.InternalOrientationAngleSensor);

public sealed class DrivebaseTiltConfigureOrientationInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.ConfigureOrientation);

public sealed class DrivebaseTiltGetAngleXAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubAngleX, DevicePort.InternalOrientationAngleSensor);

public sealed class DrivebaseTiltGetAngleXValue() : LatestReadingValue(SensorNumber.HubAngleX);

public sealed class DrivebaseTiltGetAngleYAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubAngleY, DevicePort.InternalOrientationAngleSensor);

public sealed class DrivebaseTiltGetAngleYValue() : LatestReadingValue(SensorNumber.HubAngleY);

/// <summary>Takes only the hub from its parameter: the sensor is the hub's own, wherever that has it.</summary>
public sealed class DrivebaseTiltGetImpactAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.HubImpacts)
{
    protected override (IKivoService? Service, DevicePort? Port) GetService(int combinedDeviceAddressAndPortValue)
    {
        var address = KivoDeviceAddressAndPortValueConverter.GetAddressValue(combinedDeviceAddressAndPortValue);
        return (KivoDeviceServiceLocator.GetService(IOType.JovIOTypeInternalTiltSensorThreeAxis, address), null);
    }
}

/// <summary>Whether the hub was knocked just now.</summary>
public sealed class DrivebaseTiltGetImpactBoolAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubImpacts, DevicePort.InternalAccelerometer)
{
    private readonly ImpactDetector detector = new();

    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope) =>
        detector.Look(Parameter.AsNumberValue(base.GetValue(operands, scope)));
}

/// <summary>Whether the hub was knocked just now.</summary>
public sealed class DrivebaseTiltGetImpactBoolValue() : LatestReadingValue(SensorNumber.HubImpacts)
{
    private readonly ImpactDetector detector = new();

    public override object GetValue(IValueReadAccess scope) => Read() is { } count && detector.Look(count);
}

public sealed class DrivebaseTiltGetImpactValue() : LatestReadingValue(SensorNumber.HubImpacts);

public sealed class DrivebaseTiltGetOrientationAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubOrientation, DevicePort.InternalOrientationAngleSensor);

public sealed class DrivebaseTiltGetOrientationValue() : LatestReadingValue(SensorNumber.HubOrientation);

public sealed class DrivebaseTiltPresetImpactCountAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.PresetImpactCount, DevicePort.InternalAccelerometer);

public sealed class DrivebaseTiltPresetImpactCountInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.PresetImpactCount);
