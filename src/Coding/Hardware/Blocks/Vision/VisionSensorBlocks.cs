/*
 * Reads distance, colour, proximity and reflection, and sets the colour of the light. The value
 * blocks only join a SensorNumber to a base class, which reads either the port that an operand
 * names or the latest reading from any port. The two instructions round and clamp their argument,
 * and VisionCommands.Shine builds the command.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>
/// The number comes from a motion sensor, not a vision sensor, and in SI units.
/// </summary>
internal sealed class DistanceSensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.Distance);

internal sealed class DistanceSensorValue() : LatestReadingValue(SensorNumber.Distance);

internal sealed class VisionColorIDSensorValue() : LatestReadingValue(SensorNumber.VisionColor);

internal sealed class VisionProximitySensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.VisionProximity);

internal sealed class VisionProximitySensorValue() : LatestReadingValue(SensorNumber.VisionProximity);

internal sealed class VisionReflectionSensorAddressablePortValue(IReadOnlyList<IParameter> operands)
    : SensorOnPortValue(operands, SensorNumber.VisionReflection);

internal sealed class VisionReflectionSensorValue() : LatestReadingValue(SensorNumber.VisionReflection);

internal sealed class VisionSensorSetColorAddressablePortInstruction : AbstractAddressablePortInterruptibleInterpreter
{
    protected override bool IsServiceValid(IKivoService service) => service is IKivoRGBLight;

    /// <summary>
    /// Clamped as an unsigned byte: −1 becomes 0 and 300 becomes 255.
    /// </summary>
    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service) =>
        VisionCommands.Shine((byte)Math.Clamp(Rounding.HalfToEven(arguments.Number(0)), byte.MinValue, byte.MaxValue));
}

internal sealed class VisionSensorSetColorInstruction() : AbstractHardwareInstruction(IOType.JovIOTypeVisionSensor, static arguments =>
{
    /// <summary>
    /// Clamped as a signed byte, so −1 is kept and the cast sends it as 255, while 200 becomes 127.
    /// </summary>
    var code = Math.Clamp(Rounding.HalfToEven(arguments.Number(0)), sbyte.MinValue, sbyte.MaxValue);
    return VisionCommands.Shine((byte)code);
});
