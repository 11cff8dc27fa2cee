namespace Programming.AtomicBlocks;

/// <summary>Gives its lane a global variable of its own in place of the one of that number.</summary>
internal sealed class VariableScopeInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var variableName = ProgramVariable.Name(instruction.FirstParameter, thread.Scope);
        var shadow = new ShadowingVariableScope(thread.Scope.GlobalVariableScope, variableName);
        thread.StartInnerStrip(instruction.Inners![0], _ => completionAction(), new WrappingValueAndEventScope(thread.Scope, shadow));
    }
}
