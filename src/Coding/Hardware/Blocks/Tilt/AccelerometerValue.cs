/*
 * Picks the number to read from the kind of sensor and the axis in the first argument, because the
 * two kinds differ in the order and sign of their axes.
 */
using KivoDeviceSDK;
using static KivoDeviceSDK.IOType;
using static Programming.DimensionCode;

namespace Programming.AtomicBlocks;

/// <summary>The acceleration along one axis of a sensor, whichever kind of sensor it is.</summary>
internal sealed class AccelerometerValue(IReadOnlyList<IParameter> operands)
    : AbstractAddressablePortValueProvider(operands, DevicePort.InternalAccelerometer)
{
    private static readonly SensorNumber OfHub = new(JovIOTypeInternalTiltSensorThreeAxis, (int)JovTiltSensorThreeAxisMode.Acceleration);
    private static readonly SensorNumber OfAccelerometer = new(JovIOTypeSkarvel3AxisAccelerometer, Mode: 0);

    /// <summary>
    /// On a hub X is the second number and Y the first; on the accelerometer X is the first with
    /// its sign turned. A reading of 5, 7, 9 thus gives X = 7 on a hub and −5 on the accelerometer.
    /// A missing sensor or an unknown axis gives no number.
    /// </summary>
    protected override SensorNumber? ChooseNumber(IKivoService? service, BlockArguments arguments) =>
        (service?.ioType, (DimensionCode)arguments.Whole(0)) switch
        {
            (JovIOTypeInternalTiltSensorThreeAxis, X) => OfHub with { Index = 1 },
            (JovIOTypeInternalTiltSensorThreeAxis, Y) => OfHub,
            (JovIOTypeInternalTiltSensorThreeAxis, Z) => OfHub with { Index = 2 },
            (JovIOTypeSkarvel3AxisAccelerometer, X) => OfAccelerometer.Negated,
            (JovIOTypeSkarvel3AxisAccelerometer, Y) => OfAccelerometer with { Index = 1 },
            (JovIOTypeSkarvel3AxisAccelerometer, Z) => OfAccelerometer with { Index = 2 },
            _ => null,
        };
}
