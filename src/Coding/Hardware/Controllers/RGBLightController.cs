/*
 * Puts a light into the mode that a command needs before the base class sends it.
 */
using KivoDeviceSDK;

namespace Programming;

public sealed class RGBLightController()
    : ServiceController<RGBLightController, IKivoRGBLight>("Cannot set light - no light service or command found"), IRGBLightController
{
    public void SendCommandAndHandleCancelAction(
        KivoServiceCommand? command, IKivoRGBLight? light, CompletionActionFactory completionActionFun, KivoRGBLight.RGBLightMode mode)
    {
        // The mode has to change first, or the light wouldn't understand the command. Without a
        // command it keeps its mode.
        if (command is not null)
            light?.UpdateCurrentInputFormatWithNewMode((int)mode);
        // Called even without a command or light, since the block must still complete.
        Send(command, light, completionActionFun);
    }

    protected override void Cancel(KivoServiceCommand command, IKivoRGBLight light) => light.SendCommand(new KivoRGBLight.SetDefaultColorCommand());
}
