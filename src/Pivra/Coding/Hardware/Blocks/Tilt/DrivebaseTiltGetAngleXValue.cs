/*
 * Yields the latest X angle of the hub, without operands.
 */
namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetAngleXValue() : LatestReadingValue(SensorNumber.HubAngleX);
