/*
 * Yields the tilt sensor's latest X value, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class TiltSensorXValue() : LatestReadingValue(SensorNumber.TiltX);
