/*
 * Starts a new WhileLoopThread for the block and leaves it to that thread to report completion.
 */
namespace Programming.AtomicBlocks;

public sealed class WhileLoopInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        new WhileLoopThread(instruction, thread, completionAction).StartLoop();
}
