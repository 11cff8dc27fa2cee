/*
 * Yields the latest tacho motor position, without naming a port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorGetPositionValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypeMotorWithTacho, (int)MotorWithTachoMode.Position));
