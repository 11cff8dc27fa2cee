/*
 * Repeats a loop body until the number of finished passes reaches a count that is read once, when
 * the thread is created.
 */
namespace Programming.AtomicBlocks;

public sealed class CountLoopThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    : LoopThread(loopInstruction, parentThread, completionAction)
{
    private readonly int stopCount = loopInstruction.FirstParameter.IntValue(parentThread.Scope);
    private int loopCount;

    protected override bool BreakLoopCondition() => loopCount >= stopCount;

    protected override void LoopBodyCompleted(bool isInterrupted)
    {
        // Raised before the base runs, so a check made there includes this pass: with a stop count
        // of 3, the third completion gives 3 >= 3.
        loopCount++;
        base.LoopBodyCompleted(isInterrupted);
    }
}
