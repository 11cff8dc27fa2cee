/*
 * Passes commands for a single-colour light to the base class's Send, and on cancelling sets the
 * light to 0 percent, whatever the command was, so its earlier brightness isn't restored.
 */
using KivoDeviceSDK;

namespace Programming;

public sealed class SingleColorLightController()
    : ServiceController<SingleColorLightController, IKivoSingleColorLight>("Cannot set light - no light service or command found"), ISingleColorLightController
{
    public void SendCommandAndHandleCancelAction(KivoServiceCommand? command, IKivoSingleColorLight? light, CompletionActionFactory completionActionFun) =>
        Send(command, light, completionActionFun);

    protected override void Cancel(KivoServiceCommand command, IKivoSingleColorLight light) =>
        light.SendCommand(new KivoSingleColorLight.SetPercentCommand { Percentage = 0 });
}
