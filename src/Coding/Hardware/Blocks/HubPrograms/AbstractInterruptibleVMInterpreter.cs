/*
 * Runs a block against the Pivra VM service of a connected hub. A subclass supplies only the
 * function that builds the command, and Execute evaluates it, finds the service and hands both to
 * VMController with a completion factory for the thread. If there is no service, the block is
 * logged and completed at once.
 */
using Kivo.Logger;
using KivoDeviceSDK;

namespace Programming.AtomicBlocks;

/// <summary>Base of the blocks that act on the programs stored in the first hub that has any.</summary>
internal abstract class AbstractInterruptibleVMInterpreter : IInstructionInterpreter
{
    private readonly ILog logger;
    private readonly Func<BlockArguments, KivoServiceCommand> getVMCommand;

    protected AbstractInterruptibleVMInterpreter(Func<BlockArguments, KivoServiceCommand> getVMCommand)
    {
        // GetType gives the concrete block's class, so log lines name the block and not this base.
        logger = LogManager.GetLogger(GetType());
        this.getVMCommand = getVMCommand;
    }

    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var command = getVMCommand(new BlockArguments(instruction.Parameters, thread.Scope));
        if (KivoDeviceServiceLocator.FindService(IOType.JovIOTypePivraVM) is IKivoBaseVM vm)
        {
            VMController.Instance.SendCommandAndHandleCancelAction(command, vm, Completion.FactoryFor(thread, completionAction));
            return;
        }

        logger.Debug("Did not find a Pivra VM service");
        // Nothing else reports completion on this path, so the program would wait at this block
        // without the call.
        completionAction();
    }
}
