/*
 * Drives a loop as a chain of callbacks: StartLoop checks the condition and starts the body as an
 * inner strip, and the end of that strip leads through LoopBodyCompleted back to StartLoop. The
 * block completes when the condition breaks the loop or the thread is interrupted.
 */
namespace Programming.AtomicBlocks;

/// <summary>One execution of a loop block. Every pass is a strip of its own.</summary>
internal abstract class LoopThread
{
    private readonly ExecutionThread parentThread;
    private readonly IInstructionBlock loopInstruction;
    private readonly Action completionAction;
    /// <summary>
    /// Made once, so that a pass doesn't need a new delegate.
    /// </summary>
    private readonly ExecutionThread.CompletionAction loopBodyCompleted;

    protected LoopThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    {
        this.loopInstruction = loopInstruction;
        this.parentThread = parentThread;
        this.completionAction = completionAction;
        loopBodyCompleted = LoopBodyCompleted;
    }

    public void StartLoop()
    {
        if (BreakLoopCondition() || parentThread.Interrupted)
            completionAction();
        else
            parentThread.StartInnerStrip(loopInstruction.Inners![0], loopBodyCompleted);
    }

    /// <summary>Asked before every pass.</summary>
    protected abstract bool BreakLoopCondition();

    protected virtual void LoopBodyCompleted(bool isInterrupted)
    {
        if (isInterrupted)
            completionAction();
        else
            StartLoop();
    }
}
