/*
 * Yields the latest distance reading, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class DistanceSensorValue() : LatestReadingValue(SensorNumber.Distance);
