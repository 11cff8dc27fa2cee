/*
 * Reads the distance at the port the operands choose.
 */
namespace Programming.AtomicBlocks;

public sealed class DistanceSensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.Distance);
