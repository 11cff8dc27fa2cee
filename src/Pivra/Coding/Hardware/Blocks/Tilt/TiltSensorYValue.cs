/*
 * Yields the tilt sensor's latest Y value, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class TiltSensorYValue() : LatestReadingValue(SensorNumber.TiltY);
