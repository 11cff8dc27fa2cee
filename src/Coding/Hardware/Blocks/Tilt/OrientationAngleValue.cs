/*
 * Picks the angle to read from the kind of sensor and the axis in the first argument, since each
 * of the three kinds keeps its angles in its own order or with its own sign.
 */
using KivoDeviceSDK;
using static KivoDeviceSDK.IOType;
using static Programming.DimensionCode;

namespace Programming.AtomicBlocks;

/// <summary>The angle by which a sensor is turned around one axis, whichever kind of sensor it is.</summary>
internal sealed class OrientationAngleValue(IReadOnlyList<IParameter> operands)
    : AbstractAddressablePortValueProvider(operands, DevicePort.InternalOrientationAngleSensor)
{
    /// <summary>
    /// Read raw, whereas SensorNumber.TiltX and TiltY take the same mode in SI units.
    /// </summary>
    private static readonly SensorNumber OfTiltSensor = new(JovIOTypeTiltSensor, (int)KivoTiltSensor.JovTiltSensorMode.Angle);
    private static readonly SensorNumber OfOrientationSensor = new(JovIOTypeSkarvel3AxisOrientationSensor, Mode: 0);

    /// <summary>
    /// The orientation sensor counts its axes backwards: of 10, 20, 30, X is 30, Y is 20 and Z is
    /// 10. On a hub X changes its sign, so 15 becomes −15. Only the orientation sensor has a Z; for
    /// the others it gives no number.
    /// </summary>
    protected override SensorNumber? ChooseNumber(IKivoService? service, BlockArguments arguments) =>
        (service?.ioType, (DimensionCode)arguments.Whole(0)) switch
        {
            (JovIOTypeInternalTiltSensorThreeAxis, X) => SensorNumber.HubAngleX.Negated,
            (JovIOTypeInternalTiltSensorThreeAxis, Y) => SensorNumber.HubAngleY,
            (JovIOTypeTiltSensor, X) => OfTiltSensor,
            (JovIOTypeTiltSensor, Y) => OfTiltSensor with { Index = 1 },
            (JovIOTypeSkarvel3AxisOrientationSensor, X) => OfOrientationSensor with { Index = 2 },
            (JovIOTypeSkarvel3AxisOrientationSensor, Y) => OfOrientationSensor with { Index = 1 },
            (JovIOTypeSkarvel3AxisOrientationSensor, Z) => OfOrientationSensor,
            _ => null,
        };
}
