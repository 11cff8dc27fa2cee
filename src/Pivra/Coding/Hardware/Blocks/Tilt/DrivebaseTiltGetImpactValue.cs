/*
 * Yields the hub's latest impact count itself, not whether a knock occurred.
 */
namespace Programming.AtomicBlocks;

public sealed class DrivebaseTiltGetImpactValue() : LatestReadingValue(SensorNumber.HubImpacts);
