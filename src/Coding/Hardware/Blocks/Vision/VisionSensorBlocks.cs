using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class DistanceSensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.Distance);

public sealed class DistanceSensorValue() : LatestReadingValue(SensorNumber.Distance);

public sealed class VisionColorIDSensorValue() : LatestReadingValue(SensorNumber.VisionColor);

public sealed class VisionProximitySensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.VisionProximity);

public sealed class VisionProximitySensorValue() : LatestReadingValue(SensorNumber.VisionProximity);

public sealed class VisionReflectionSensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.VisionReflection);

public sealed class VisionReflectionSensorValue() : LatestReadingValue(SensorNumber.VisionReflection);

public sealed class VisionSensorSetColorAddressablePortInstruction : AbstractAddressablePortInterruptibleInterpreter
{
    protected override bool IsServiceValid(IKivoService service) => service is IKivoRGBLight;

    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service) =>
        VisionCommands.Shine((byte)Math.Clamp(Rounding.HalfToEven(arguments.Number(0)), byte.MinValue, byte.MaxValue));
}

public sealed class VisionSensorSetColorInstruction() : AbstractHardwareInstruction(IOType.JovIOTypeVisionSensor, static arguments =>
{
    var code = Math.Clamp(Rounding.HalfToEven(arguments.Number(0)), sbyte.MinValue, sbyte.MaxValue);
    return VisionCommands.Shine((byte)code);
});
