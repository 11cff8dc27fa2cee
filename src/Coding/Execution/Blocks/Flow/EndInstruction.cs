namespace Programming.AtomicBlocks;

/// <summary>Ends everything that runs in its scope: the composite block, or the whole program.</summary>
internal sealed class EndInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        thread.Scope.ThreadScope.EndScopeExecution();
        completionAction();
    }
}
