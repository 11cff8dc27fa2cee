/*
 * Yields the latest tacho motor speed, without naming a port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class EncMotorGetSpeedValue()
    : LatestReadingValue(new SensorNumber(IOType.JovIOTypeMotorWithTacho, (int)MotorWithTachoMode.Speed));
