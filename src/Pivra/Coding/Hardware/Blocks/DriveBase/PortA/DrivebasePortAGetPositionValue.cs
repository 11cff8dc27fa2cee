/*
 * Yields the latest built-in motor position reading for port A.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortAGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.A);
