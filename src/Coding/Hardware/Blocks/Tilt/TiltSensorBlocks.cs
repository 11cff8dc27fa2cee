/*
 * Gives the two angles and the direction of a tilt sensor, each in two forms: one reads the sensor
 * on the port that its operand names, the other the latest reading from any port.
 */
namespace Programming.AtomicBlocks;

internal sealed class TiltSensorXAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.TiltX);

internal sealed class TiltSensorXValue() : LatestReadingValue(SensorNumber.TiltX);

internal sealed class TiltSensorYAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.TiltY);

internal sealed class TiltSensorYValue() : LatestReadingValue(SensorNumber.TiltY);

internal sealed class TiltSensorYuvoAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.TiltDirection);

internal sealed class TiltSensorYuvoValue() : LatestReadingValue(SensorNumber.TiltDirection);
