namespace Programming;

/// <summary>The threads that run together, and end together.</summary>
public interface IThreadScope
{
    void EndScopeExecution();

    /// <summary>Interrupts all strong threads but this one and those that started it; no trigger fires any more.</summary>
    void EndOtherExecutionsInScope(ExecutionThread thread);

    /// <summary>The scope can't complete before the action has returned.</summary>
    void SuspendingCompletionChecking(Action action);

    string? ScopeName { get; }

    bool IsExecuting { get; }

    bool StripIsRunning(IExecutionStripID stripID);

    /// <returns>False when another thread runs the same strip.</returns>
    bool TryRegisterActivity(ExecutionThread thread);

    void UnregisterActivity(ExecutionThread thread);

    /// <summary>Interrupts the strip and everything that it started.</summary>
    /// <returns>Whether it was running.</returns>
    bool InterruptThreadRecursively(IExecutionStripID stripID, bool warnIfNotRunning);

    void InterruptThreadsWithRootStripID(IExecutionStripID stripID);

    /// <summary>Interrupts a thread and all that work for it.</summary>
    void InterruptThreadsBelow(ExecutionThread thread);
}
