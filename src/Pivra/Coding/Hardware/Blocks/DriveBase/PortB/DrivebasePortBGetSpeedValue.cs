/*
 * Yields the latest built-in motor speed reading for port B.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebasePortBGetSpeedValue() : LatestReadingValue(SensorNumber.BuiltInMotorSpeed, DevicePort.B);
