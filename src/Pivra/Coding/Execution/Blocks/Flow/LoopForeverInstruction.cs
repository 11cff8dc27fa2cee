/*
 * Hands the block to a new LoopForeverThread, which gets the completion action although its own
 * condition never ends the loop.
 */
namespace Programming.AtomicBlocks;

public sealed class LoopForeverInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        new LoopForeverThread(instruction, thread, completionAction).StartLoop();
}
