/*
 * Reads the vision sensor's proximity at the port the operands choose.
 */
namespace Programming.AtomicBlocks;

public sealed class VisionProximitySensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.VisionProximity);
