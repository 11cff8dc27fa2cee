/*
 * Runs the abstract Execute on the parameters and the thread's scope and then completes, so
 * subclasses needn't handle the completion action themselves.
 */
namespace Programming.AtomicBlocks;

/// <summary>Base of the instructions that complete at once.</summary>
internal abstract class SimpleInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        Execute(instruction.Parameters, thread.Scope);
        completionAction();
    }

    protected abstract void Execute(IReadOnlyList<IParameter> parameters, IValueAndEventScope scope);
}
