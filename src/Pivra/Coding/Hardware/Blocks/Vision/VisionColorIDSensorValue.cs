/*
 * Yields the latest colour reading of the vision sensor, without a port.
 */
namespace Programming.AtomicBlocks;

public sealed class VisionColorIDSensorValue() : LatestReadingValue(SensorNumber.VisionColor);
