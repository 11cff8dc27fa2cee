/*
 * Shines a colour from the vision sensor, without a port.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

public sealed class VisionSensorSetColorInstruction() : AbstractHardwareInstruction(IOType.JovIOTypeVisionSensor, static arguments =>
{
    /// <summary>
    /// Clamps to the signed range, so 200 gives 127, while -1 survives and is cast to byte 255.
    /// </summary>
    var code = Math.Clamp(Rounding.HalfToEven(arguments.Number(0)), sbyte.MinValue, sbyte.MaxValue);
    return VisionCommands.Shine((byte)code);
});
