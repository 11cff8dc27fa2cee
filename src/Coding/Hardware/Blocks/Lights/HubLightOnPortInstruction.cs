using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that act on the light on a port, or on the one built into the hub.</summary>
/// <param name="mode">In which the light understands the command.</param>
internal abstract class HubLightOnPortInstruction(Func<BlockArguments, KivoServiceCommand> getLightCommand, KivoRGBLight.RGBLightMode mode)
    : AbstractAddressablePortInterruptibleInterpreter(DevicePort.InternalRGBLight)
{
    protected override bool IsServiceValid(IKivoService service) => service is IKivoRGBLight;

    protected override KivoServiceCommand GetCommand(BlockArguments arguments, IKivoService service) => getLightCommand(arguments);

    protected override void SendCommand(KivoServiceCommand command, IKivoService service, CompletionActionFactory completionActionFactory) =>
        RGBLightController.Instance.SendCommandAndHandleCancelAction(command, (IKivoRGBLight)service, completionActionFactory, mode);
}
