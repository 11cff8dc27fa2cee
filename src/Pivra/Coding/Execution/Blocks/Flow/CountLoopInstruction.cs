/*
 * Starts a fresh CountLoopThread for each execution, so passes are counted anew; that thread
 * receives the completion action.
 */
namespace Programming.AtomicBlocks;

public sealed class CountLoopInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        new CountLoopThread(instruction, thread, completionAction).StartLoop();
}
