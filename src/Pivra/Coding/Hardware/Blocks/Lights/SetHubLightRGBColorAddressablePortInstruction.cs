/*
 * Sets a light chosen by port to an RGB colour, in absolute mode.
 */
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

public sealed class SetHubLightRGBColorAddressablePortInstruction()
    : HubLightOnPortInstruction(LightCommands.RGBColor, RGBLightMode.Absolute);
