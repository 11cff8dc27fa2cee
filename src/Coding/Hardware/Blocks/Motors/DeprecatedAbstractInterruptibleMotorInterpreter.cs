using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that drive the first motor found on certain ports, whichever hub it is on.</summary>
internal abstract class DeprecatedAbstractInterruptibleMotorInterpreter(
    Func<BlockArguments, KivoServiceCommand> getMotorCommand, params DevicePort[] portsToSearch) : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var command = getMotorCommand(new BlockArguments(instruction.Parameters, thread.Scope));
        if (KivoDeviceServiceLocator.FindService<IKivoMotorBase>(portsToSearch, command.SupportedIOTypes) is { } motor)
            MotorCommands.Send(command, motor, Completion.FactoryFor(thread, completionAction));
        else
            completionAction();
    }
}
