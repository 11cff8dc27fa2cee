/*
 * Sends a brightness to a single-colour light on the addressed port through
 * SingleColorLightController. The base class calls the three overrides to check the service, build
 * the command and send it.
 */
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Sets how bright the lamp on a port shines.</summary>
internal sealed class LightPercentageInstruction : AbstractAddressablePortInterruptibleInterpreter
{
    /// <summary>
    /// SendCommand casts the service to this interface, so the check must stay at least as strict
    /// as the cast.
    /// </summary>
    protected override bool IsServiceValid(IKivoService service) => service is IKivoSingleColorLight;

    /// <summary>
    /// The fraction is dropped, so 79.9 is sent as 79.
    /// </summary>
    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service) =>
        new KivoSingleColorLight.SetPercentCommand { Percentage = Rounding.TowardsZero(arguments.Number(0)) };

    protected override void SendCommand(KivoServiceCommand command, IKivoService service, CompletionActionFactory completionActionFactory) =>
        SingleColorLightController.Instance.SendCommandAndHandleCancelAction(command, (IKivoSingleColorLight)service, completionActionFactory);
}
