namespace Programming;

/// <summary>Runs the blocks that were put into a lane of the enclosing composite block.</summary>
internal sealed class StripParameterInstructionInterpreter : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var definition = (StripParameterBlockDefinition)instruction.InstructionDefinition;
        thread.Scope.StartStripParameterSource(definition.ParameterNr, thread, completionAction);
    }
}
