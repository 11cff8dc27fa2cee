/*
 * Sets the colour of a hub's light, either by index or by red, green and blue. LightCommands
 * builds the command, and the mode given beside it must suit that command: Discrete for an index,
 * Absolute for RGB.
 */
using KivoDeviceSDK;
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

internal sealed class SetHubLightIndexColorAddressablePortInstruction()
    : HubLightOnPortInstruction(LightCommands.IndexColor, RGBLightMode.Discrete);

internal sealed class SetHubLightIndexColorInstruction()
    : AbstractInterruptibleRGBLightInterpreter(LightCommands.IndexColor, RGBLightMode.Discrete);

internal sealed class SetHubLightRGBColorAddressablePortInstruction()
    : HubLightOnPortInstruction(LightCommands.RGBColor, RGBLightMode.Absolute);

internal sealed class SetHubLightRGBColorInstruction()
    : AbstractInterruptibleRGBLightInterpreter(LightCommands.RGBColor, RGBLightMode.Absolute);

internal sealed class DrivebaseSetLEDColorInstruction() : AbstractHardwareInstruction(IOType.JovIOTypeRGBLight, LightCommands.IndexColor)
{
    /// <summary>
    /// This block's base class takes no mode, so the light is switched to Discrete here, and only
    /// if it is in another mode.
    /// </summary>
    protected override void Prepare(IKivoService service)
    {
        if (service is KivoRGBLight { RGBMode: not RGBLightMode.Discrete })
            service.UpdateCurrentInputFormatWithNewMode((int)RGBLightMode.Discrete);
    }
}
