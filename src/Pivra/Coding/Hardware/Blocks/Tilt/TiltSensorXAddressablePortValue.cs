/*
 * Reads the tilt sensor's X value at the port the operands choose.
 */
namespace Programming.AtomicBlocks;

public sealed class TiltSensorXAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.TiltX);
