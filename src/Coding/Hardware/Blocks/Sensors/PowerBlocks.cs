/*
 * Both blocks take the first SI number of mode 0, from any port, or 0.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

internal sealed class CurrentValue() : LatestReadingValue(new SensorNumber(IOType.JovIOTypeCurrent, Mode: 0, IsInSIUnits: true));

internal sealed class VoltageValue() : LatestReadingValue(new SensorNumber(IOType.JovIOTypeVoltage, Mode: 0, IsInSIUnits: true));
