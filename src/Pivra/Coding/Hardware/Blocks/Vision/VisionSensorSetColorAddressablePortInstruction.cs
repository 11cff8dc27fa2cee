/*
 * Shines a colour from the light-capable service on a chosen port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VisionSensorSetColorAddressablePortInstruction : AbstractAddressablePortInterruptibleInterpreter
{
    protected override bool IsServiceValid(IKivoService service) => service is IKivoRGBLight;

    /// <summary>
    /// Rounds halves to even, then clamps to 0 to 255: 2.5 gives 2 and -1 gives 0.
    /// </summary>
    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service) =>
        VisionCommands.Shine((byte)Math.Clamp(Rounding.HalfToEven(arguments.Number(0)), byte.MinValue, byte.MaxValue));
}
