namespace Programming.AtomicBlocks;

/// <summary>Only heads a strip.</summary>
internal class StartInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction) => completionAction();
}

/// <summary>Starts its strip when the condition becomes true, also in the middle of a run of that strip.</summary>
internal sealed class StartOnEdgeTriggerInterpreter : StartInstruction, ITriggerInterpreter, IInstructionStateProvider
{
    public TriggerStart? CheckReadiness(IInstructionBlock instruction, IValueAndEventScope scope)
    {
        var isEdge = ((TriggerState)instruction.InstructionState!).DetectEdge(instruction.FirstParameter.BooleanValue(scope));
        return isEdge ? new TriggerStart(new StripExecutionThread(instruction, scope, isWeak: true), IsSelfInterrupting: true) : null;
    }

    public object CreateInstructionState(IInstructionBlock instruction) => new TriggerState();
}

/// <summary>Starts its strip anew whenever that has ended and the condition still holds.</summary>
internal sealed class StartOnTrueTriggerInterpreter : StartInstruction, ITriggerInterpreter
{
    public TriggerStart? CheckReadiness(IInstructionBlock instruction, IValueAndEventScope scope) =>
        instruction.FirstParameter.BooleanValue(scope)
            ? new TriggerStart(new StripExecutionThread(instruction, scope, isWeak: true), IsSelfInterrupting: false)
            : null;
}

/// <summary>Heads a strip that starts when its channel is called.</summary>
internal sealed class EventStartInstruction : StartInstruction;
