/*
 * Binds each block for a hub's built-in tilt sensor to the number it reads or the command it
 * sends. The blocks with AddressablePort in their names work on the hub that a parameter names,
 * the other values on the latest reading from any hub. SensorNumber says where a number is found
 * and TiltCommands builds the commands, so most classes here have no body. The two impact tests
 * each keep an ImpactDetector, so their answer depends on when they were last evaluated.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class DrivebaseTiltConfigureImpactAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.ConfigureImpact, DevicePort.InternalAccelerometer);

internal sealed class DrivebaseTiltConfigureImpactInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.ConfigureImpact);

/// <summary>
/// Orientation and angles belong to the port of the orientation sensor, impacts to that of the
/// accelerometer. The base class accepts only a KivoTiltSensorThreeAxis on either.
/// </summary>
internal sealed class DrivebaseTiltConfigureOrientationAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.ConfigureOrientation, DevicePort.InternalOrientationAngleSensor);

internal sealed class DrivebaseTiltConfigureOrientationInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.ConfigureOrientation);

internal sealed class DrivebaseTiltGetAngleXAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubAngleX, DevicePort.InternalOrientationAngleSensor);

internal sealed class DrivebaseTiltGetAngleXValue() : LatestReadingValue(SensorNumber.HubAngleX);

internal sealed class DrivebaseTiltGetAngleYAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubAngleY, DevicePort.InternalOrientationAngleSensor);

internal sealed class DrivebaseTiltGetAngleYValue() : LatestReadingValue(SensorNumber.HubAngleY);

/// <summary>Takes only the hub from its parameter: the sensor is the hub's own, wherever that has it.</summary>
internal sealed class DrivebaseTiltGetImpactAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.HubImpacts)
{
    protected override (IKivoService? Service, DevicePort? Port) GetService(int combinedDeviceAddressAndPortValue)
    {
        var address = KivoDeviceAddressAndPortValueConverter.GetAddressValue(combinedDeviceAddressAndPortValue);
        // The sensor is found by its kind at that address, so there is no port to return, and two
        // parameters that differ only in the port find the same sensor.
        return (KivoDeviceServiceLocator.GetService(IOType.JovIOTypeInternalTiltSensorThreeAxis, address), null);
    }
}

/// <summary>Whether the hub was knocked just now.</summary>
internal sealed class DrivebaseTiltGetImpactBoolAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubImpacts, DevicePort.InternalAccelerometer)
{
    /// <summary>
    /// Kept as long as the block's value, because the detector has to remember the count and time
    /// of its last look.
    /// </summary>
    private readonly ImpactDetector detector = new();

    /// <summary>
    /// The base class gives the count. If it goes from 3 to 4 between two looks close enough
    /// together, the second gives true; a third look that still finds 4 gives false.
    /// </summary>
    protected override object GetValue(IReadOnlyList<IParameter> operands, IValueReadAccess scope) =>
        detector.Look(Parameter.AsNumberValue(base.GetValue(operands, scope)));
}

/// <summary>Whether the hub was knocked just now.</summary>
internal sealed class DrivebaseTiltGetImpactBoolValue() : LatestReadingValue(SensorNumber.HubImpacts)
{
    private readonly ImpactDetector detector = new();

    /// <summary>
    /// Without a reading the detector isn't asked, so it keeps its last count and time instead of
    /// taking the gap for a count of 0.
    /// </summary>
    public override object GetValue(IValueReadAccess scope) => Read() is { } count && detector.Look(count);
}

internal sealed class DrivebaseTiltGetImpactValue() : LatestReadingValue(SensorNumber.HubImpacts);

internal sealed class DrivebaseTiltGetOrientationAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.HubOrientation, DevicePort.InternalOrientationAngleSensor);

internal sealed class DrivebaseTiltGetOrientationValue() : LatestReadingValue(SensorNumber.HubOrientation);

/// <summary>
/// A preset below the present count is no hit: an ImpactDetector reacts only to a rise, and
/// compares later counts with the lower one.
/// </summary>
internal sealed class DrivebaseTiltPresetImpactCountAddressablePortInstruction()
    : HubTiltOnPortInstruction(TiltCommands.PresetImpactCount, DevicePort.InternalAccelerometer);

internal sealed class DrivebaseTiltPresetImpactCountInstruction()
    : AbstractHardwareInstruction(IOType.JovIOTypeInternalTiltSensorThreeAxis, TiltCommands.PresetImpactCount);
