/*
 * Yields the latest reading of the voltage sensor's mode 0, in SI units.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VoltageValue() : LatestReadingValue(new SensorNumber(IOType.JovIOTypeVoltage, Mode: 0, IsInSIUnits: true));
