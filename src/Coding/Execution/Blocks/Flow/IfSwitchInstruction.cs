/*
 * Runs the first lane when the condition holds and the second otherwise; an empty lane completes
 * the block at once.
 */
namespace Programming.AtomicBlocks;

internal sealed class IfSwitchInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var lane = instruction.FirstParameter.BooleanValue(thread.Scope) ? 0 : 1;
        if (instruction.Inners![lane] is { } firstInstruction)
            thread.StartInnerStrip(firstInstruction, _ => completionAction());
        else
            completionAction();
    }
}
