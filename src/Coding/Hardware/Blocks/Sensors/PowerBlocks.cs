using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class CurrentValue() : LatestReadingValue(new SensorNumber(IOType.JovIOTypeCurrent, Mode: 0, IsInSIUnits: true));

public sealed class VoltageValue() : LatestReadingValue(new SensorNumber(IOType.JovIOTypeVoltage, Mode: 0, IsInSIUnits: true));
