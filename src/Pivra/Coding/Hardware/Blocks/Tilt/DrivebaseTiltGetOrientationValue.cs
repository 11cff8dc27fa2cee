/*
 * Yields the latest orientation of the hub, without operands.
 */
namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetOrientationValue() : LatestReadingValue(SensorNumber.HubOrientation);
