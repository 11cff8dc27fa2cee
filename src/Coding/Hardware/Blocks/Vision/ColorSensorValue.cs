/*
 * Finds the number that holds the colour by the kind of sensor.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>The colour in front of any of the sensors that see colours.</summary>
internal sealed class ColorSensorValue(IReadOnlyList<IParameter> operands) : AbstractAddressablePortValueProvider(operands, DevicePort.InternalColorSensor)
{
    /// <summary>
    /// Every number chosen here goes through ToColorCode, so programs see one scale whatever the
    /// sensor. Other kinds, or none, give no number.
    /// </summary>
    protected override SensorNumber? ChooseNumber(IKivoService? service, BlockArguments arguments) => service?.ioType switch
    {
        IOType.JovIOTypeVisionSensor => SensorNumber.VisionColor,
        IOType.JovIOTypeMibbetTrainColorSensor or IOType.JovIOTypePombaColorSensor =>
            new SensorNumber(service.ioType, Mode: 0, Convert: SensorNumber.ToColorCode),
        _ => null,
    };
}
