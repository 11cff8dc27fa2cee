/*
 * Sets the hub light to an index colour, in discrete mode.
 */
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

public sealed class SetHubLightIndexColorInstruction()
    : AbstractInterruptibleRGBLightInterpreter(LightCommands.IndexColor, RGBLightMode.Discrete);
