/*
 * Yields the vision sensor's latest reflection reading, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class VisionReflectionSensorValue() : LatestReadingValue(SensorNumber.VisionReflection);
