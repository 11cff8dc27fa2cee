/*
 * Sets the hub light to an RGB colour, in absolute mode.
 */
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

public sealed class SetHubLightRGBColorInstruction()
    : AbstractInterruptibleRGBLightInterpreter(LightCommands.RGBColor, RGBLightMode.Absolute);
