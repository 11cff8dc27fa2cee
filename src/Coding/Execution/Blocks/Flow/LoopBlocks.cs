/*
 * Three loop blocks that differ in when they stop: after a count, never, or once a condition is
 * false. Each execution creates a LoopThread of its own, which asks BreakLoopCondition before a
 * pass and runs the body as an inner strip, so the pass count belongs to one execution.
 */
namespace Programming.AtomicBlocks;

internal sealed class CountLoopInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        new CountLoopThread(instruction, thread, completionAction).StartLoop();
}

internal sealed class CountLoopThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    : LoopThread(loopInstruction, parentThread, completionAction)
{
    /// <summary>
    /// Read once, so a parameter that changes during the passes doesn't alter the count. With 3,
    /// passes run at loopCount 0, 1 and 2; zero or less runs none.
    /// </summary>
    private readonly int stopCount = loopInstruction.FirstParameter.IntValue(parentThread.Scope);
    private int loopCount;

    protected override bool BreakLoopCondition() => loopCount >= stopCount;

    protected override void LoopBodyCompleted(bool isInterrupted)
    {
        // Must come before the base call, which asks the break condition for the next pass.
        loopCount++;
        base.LoopBodyCompleted(isInterrupted);
    }
}

internal sealed class LoopForeverInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        new LoopForeverThread(instruction, thread, completionAction).StartLoop();
}

internal sealed class LoopForeverThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    : LoopThread(loopInstruction, parentThread, completionAction)
{
    /// <summary>
    /// Leaves interruption as the only way out of the loop.
    /// </summary>
    protected override bool BreakLoopCondition() => false;
}

internal sealed class WhileLoopInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) =>
        new WhileLoopThread(instruction, thread, completionAction).StartLoop();
}

internal sealed class WhileLoopThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    : LoopThread(loopInstruction, parentThread, completionAction)
{
    private readonly IParameter condition = loopInstruction.FirstParameter;
    private readonly IValueReadAccess scope = parentThread.Scope;

    protected override bool BreakLoopCondition() => !condition.BooleanValue(scope);
}
