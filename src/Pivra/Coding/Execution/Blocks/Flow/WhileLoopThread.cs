/*
 * Loops while the block's first parameter is true. It keeps the parameter, not its value, so each
 * check sees changes made by the body.
 */
namespace Programming.AtomicBlocks;

public sealed class WhileLoopThread(IInstructionBlock loopInstruction, ExecutionThread parentThread, Action completionAction)
    : LoopThread(loopInstruction, parentThread, completionAction)
{
    private readonly IParameter condition = loopInstruction.FirstParameter;
    private readonly IValueReadAccess scope = parentThread.Scope;

    protected override bool BreakLoopCondition() => !condition.BooleanValue(scope);
}
