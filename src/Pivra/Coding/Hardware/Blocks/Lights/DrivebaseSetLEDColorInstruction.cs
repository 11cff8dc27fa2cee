/*
 * Sets the hub light by colour index, with the light in discrete mode.
 */
using KivoDeviceSDK;
using static KivoDeviceSDK.KivoRGBLight;

namespace Programming.AtomicBlocks;

public sealed class DrivebaseSetLEDColorInstruction() : AbstractHardwareInstruction(IOType.JovIOTypeRGBLight, LightCommands.IndexColor)
{
    protected override void Prepare(IKivoService service)
    {
        // Index colours belong to discrete mode, so a light in another mode is switched; one
        // already there is left alone.
        if (service is KivoRGBLight { RGBMode: not RGBLightMode.Discrete })
            service.UpdateCurrentInputFormatWithNewMode((int)RGBLightMode.Discrete);
    }
}
