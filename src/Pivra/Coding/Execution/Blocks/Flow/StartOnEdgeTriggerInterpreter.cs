namespace Programming.AtomicBlocks;

/// <summary>Starts its strip when the condition becomes true, also in the middle of a run of that strip.</summary>
public sealed class StartOnEdgeTriggerInterpreter : StartInstruction, ITriggerInterpreter, IInstructionStateProvider
{
    public TriggerStart? CheckReadiness(IInstructionBlock instruction, IValueAndEventScope scope)
    {
        var isEdge = ((TriggerState)instruction.InstructionState!).DetectEdge(instruction.FirstParameter.BooleanValue(scope));
        return isEdge ? new TriggerStart(new StripExecutionThread(instruction, scope, isWeak: true), IsSelfInterrupting: true) : null;
    }

    public object CreateInstructionState(IInstructionBlock instruction) => new TriggerState();
}
