/*
 * Reads the vision sensor's reflection at the port the operands choose.
 */
namespace Programming.AtomicBlocks;

public sealed class VisionReflectionSensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.VisionReflection);
