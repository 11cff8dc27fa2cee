/*
 * Sets a light chosen by port to an index colour, in discrete mode.
 */
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

public sealed class SetHubLightIndexColorAddressablePortInstruction()
    : HubLightOnPortInstruction(LightCommands.IndexColor, RGBLightMode.Discrete);
