/*
 * Gives the latest motor position reading of the first virtual port, through its base.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseBothGetPositionValue() : LatestReadingValue(SensorNumber.BuiltInMotorPosition, DevicePort.Virtual1);
