using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>
/// Base of the blocks that name in their first parameter the port on which they act. A block that finds nothing fitting
/// there completes at once.
/// </summary>
/// <param name="internalPort">The built-in device that port −1 stands for, if any.</param>
internal abstract class AbstractAddressablePortInterruptibleInterpreter(DevicePort? internalPort = null) : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var service = GetService(instruction.FirstParameter.IntValue(thread.Scope));
        if (service is not null && IsServiceValid(service)
            && GetCommand(new BlockArguments(instruction.Parameters, thread.Scope, First: 1), service) is { } command)
            SendCommand(command, service, Completion.FactoryFor(thread, completionAction));
        else
            completionAction();
    }

    protected abstract bool IsServiceValid(IKivoService service);

    /// <param name="arguments">Those after the port.</param>
    /// <returns>None when no command fits the device.</returns>
    protected abstract KivoServiceCommand? GetCommand(BlockArguments arguments, IKivoService service);

    /// <summary>Here an interruption doesn't undo the command.</summary>
    protected virtual void SendCommand(KivoServiceCommand command, IKivoService service, CompletionActionFactory completionActionFactory)
    {
        var complete = completionActionFactory(static () => { });
        LastingSetUps.SendCommand(service, command, _ => complete());
    }

    private IKivoService? GetService(int combinedDeviceAddressAndPortValue) => internalPort is null
        ? KivoDeviceServiceLocator.GetService(combinedDeviceAddressAndPortValue).Service
        : KivoDeviceServiceLocator.GetService(combinedDeviceAddressAndPortValue, internalPort).Service;
}
