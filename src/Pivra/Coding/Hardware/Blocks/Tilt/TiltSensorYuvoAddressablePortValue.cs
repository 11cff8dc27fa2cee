/*
 * Reads the tilt direction at the port the operands choose.
 */
namespace Programming.AtomicBlocks;

public sealed class TiltSensorYuvoAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.TiltDirection);
