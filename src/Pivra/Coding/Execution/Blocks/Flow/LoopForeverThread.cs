/*
 * A loop whose break condition never holds, so only something else, such as an interruption, can
 * end it.
 */
namespace Programming.AtomicBlocks;

public sealed class LoopForeverThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    : LoopThread(loopInstruction, parentThread, completionAction)
{
    protected override bool BreakLoopCondition() => false;
}
