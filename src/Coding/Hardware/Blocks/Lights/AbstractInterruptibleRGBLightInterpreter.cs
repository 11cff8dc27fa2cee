using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that act on the first light built into a hub.</summary>
/// <param name="mode">In which the light understands the command.</param>
internal abstract class AbstractInterruptibleRGBLightInterpreter(Func<BlockArguments, KivoServiceCommand> getLightCommand, KivoRGBLight.RGBLightMode mode)
    : IInstructionInterpreter
{
    private static readonly DevicePort[] PortsToSearch = [DevicePort.InternalRGBLight];

    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var command = getLightCommand(new BlockArguments(instruction.Parameters, thread.Scope));
        if (KivoDeviceServiceLocator.FindService<IKivoRGBLight>(PortsToSearch, command.SupportedIOTypes) is { } light)
            RGBLightController.Instance.SendCommandAndHandleCancelAction(command, light, Completion.FactoryFor(thread, completionAction), mode);
        else
            completionAction();
    }
}
