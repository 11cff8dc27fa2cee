namespace Programming.AtomicBlocks;

internal static class Completion
{
    /// <summary>Makes what a controller needs to complete a block, or to cancel its command when the strip is interrupted.</summary>
    public static CompletionActionFactory FactoryFor(ExecutionThread thread, Action completionAction) => cancelAction =>
    {
        thread.RegisterInterruptionListener(cancelAction);
        return () =>
        {
            thread.UnregisterInterruptionListener(cancelAction);
            completionAction();
        };
    };
}
