/*
 * Yields the latest tilt direction, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class TiltSensorYuvoValue() : LatestReadingValue(SensorNumber.TiltDirection);
