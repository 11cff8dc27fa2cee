/*
 * Yields the vision sensor's latest proximity reading, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class VisionProximitySensorValue() : LatestReadingValue(SensorNumber.VisionProximity);
