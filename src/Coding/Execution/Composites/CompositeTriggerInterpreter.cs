using Programming.Blocks;

namespace Programming;

/// <summary>
/// A trigger that was built from other blocks fires when a trigger on its canvas does. The strip behind that one runs
/// first, then the strip behind the composite block.
/// </summary>
internal sealed class CompositeTriggerInterpreter : ITriggerInterpreter
{
    public TriggerStart? CheckReadiness(IInstructionBlock instruction, IValueAndEventScope scope)
    {
        var guard = scope.Environment.RecursionGuard;
        if (!guard.TryEnter())
            return null;

        try
        {
            return CheckInnerTriggers(instruction, scope);
        }
        finally
        {
            guard.Leave();
        }
    }

    /// <summary>Without an inner trigger that has fired, as after a tap, there is nothing to run on the canvas.</summary>
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        if (thread is OuterExecutionThread outerThread)
            outerThread.StartInnerScope(completionAction);
        else
            completionAction();
    }

    private static TriggerStart? CheckInnerTriggers(IInstructionBlock instruction, IValueAndEventScope scope)
    {
        var outerThread = new OuterExecutionThread(instruction, scope);
        var innerScope = ((CompositeInstructionBlock)instruction)
            .CreatedLinkedScope(outerThread, outerThread.OnInnerScopeCompleted, instruction.View, allowWhileInUse: true);
        if (innerScope?.CheckTriggers() is not { } innerStart)
            return null;

        outerThread.InnerThreadToStart = innerStart.Thread;
        return new TriggerStart(outerThread, innerStart.IsSelfInterrupting);
    }

    /// <summary>Runs the strip behind the composite trigger block.</summary>
    public sealed class OuterExecutionThread(IInstructionBlock firstInstruction, IValueAndEventScope scope) : StripExecutionThread(firstInstruction, scope)
    {
        private Action? innerScopeCompletionAction;

        /// <summary>What the inner trigger has answered.</summary>
        public StripExecutionThread? InnerThreadToStart { get; set; }

        protected override bool OutlivesOthers => true;

        public void StartInnerScope(Action completionAction)
        {
            innerScopeCompletionAction = completionAction;
            Scope.Execution?.StartExecutionThread(InnerThreadToStart!);
        }

        public void OnInnerScopeCompleted() => innerScopeCompletionAction?.Invoke();
    }
}
