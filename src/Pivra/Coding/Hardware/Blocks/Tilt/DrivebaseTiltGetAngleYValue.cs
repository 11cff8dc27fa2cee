/*
 * Yields the latest Y angle of the hub, without operands.
 */
namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetAngleYValue() : LatestReadingValue(SensorNumber.HubAngleY);
