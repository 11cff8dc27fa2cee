namespace Programming.AtomicBlocks;

/// <summary>Starts its strip anew whenever that has ended and the condition still holds.</summary>
public sealed class StartOnTrueTriggerInterpreter : StartInstruction, ITriggerInterpreter
{
    public TriggerStart? CheckReadiness(IInstructionBlock instruction, IValueAndEventScope scope) =>
        instruction.FirstParameter.BooleanValue(scope)
            ? new TriggerStart(new StripExecutionThread(instruction, scope, isWeak: true), IsSelfInterrupting: false)
            : null;
}
