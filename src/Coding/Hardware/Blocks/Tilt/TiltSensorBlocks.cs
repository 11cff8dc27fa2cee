namespace Programming.AtomicBlocks;

public sealed class TiltSensorXAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.TiltX);

public sealed class TiltSensorXValue() : LatestReadingValue(SensorNumber.TiltX);

public sealed class TiltSensorYAddressablePortValue(IReadOnlyList<IParameter> operands) : SensorOnPortValue(operands, SensorNumber.TiltY);

public sealed class TiltSensorYValue() : LatestReadingValue(SensorNumber.TiltY);

public sealed class TiltSensorYuvoAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.TiltDirection);

public sealed class TiltSensorYuvoValue() : LatestReadingValue(SensorNumber.TiltDirection);
