/*
 * Has the thread scope end the other executions, sparing the calling thread, and then completes.
 */
namespace Programming.AtomicBlocks;

internal sealed class InterruptOthersInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        thread.Scope.ThreadScope.EndOtherExecutionsInScope(thread);
        completionAction();
    }
}
