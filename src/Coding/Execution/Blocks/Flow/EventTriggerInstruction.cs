namespace Programming.AtomicBlocks;

/// <summary>Calls a channel, and doesn't wait for the strips that this starts.</summary>
internal sealed class EventTriggerInstruction : IInstructionInterpreter
{
    public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
    {
        var channelNr = instruction.FirstParameter.IntValue(thread.Scope);
        if (thread.Interrupted)
            completionAction();
        else
            thread.Scope.StartEventTriggersThen(channelNr, completionAction);
    }
}
