/*
 * Yields the latest built-in motor position reading for port B.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortBGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.B);
