/*
 * Reads the tilt sensor's Y value at the port the operands choose.
 */
namespace Programming.AtomicBlocks;

public sealed class TiltSensorYAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.TiltY);
