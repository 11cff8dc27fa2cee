namespace Programming;

public abstract partial class ExecutionThread
{
    private List<Action>? interruptionListeners;

    public bool Interrupted { get; private set; }

    /// <summary>Whether it is or works for a strip that outlives the others, as the loops of such a strip do.</summary>
    internal bool RunsForOutlivingStrip
    {
        get
        {
            for (var thread = this; thread is not null; thread = thread.ParentThread)
            {
                if (thread.OutlivesOthers && thread.Scope.ThreadScope == Scope.ThreadScope)
                    return true;
            }

            return false;
        }
    }

    /// <summary>Whether it runs on when one of the strips of its scope interrupts the others.</summary>
    protected virtual bool OutlivesOthers => IsWeak;

    /// <summary>Interrupts the threads that wait for it first, then itself. It completes in this call.</summary>
    public void Interrupt() => InterruptSparing(null);

    /// <summary>Interrupts it with everything that its strip has started.</summary>
    public void InterruptRecursively()
    {
        Interrupt();
        Scope.ThreadScope.InterruptThreadsWithRootStripID(StripID);
    }

    /// <summary>Called when the thread is interrupted, so that a block that waits can cancel what it waits for.</summary>
    public void RegisterInterruptionListener(Action listener)
    {
        ArgumentNullException.ThrowIfNull(listener, "interruption listener");
        (interruptionListeners ??= []).Add(listener);
    }

    public void UnregisterInterruptionListener(Action listener) => interruptionListeners?.Remove(listener);

    /// <summary>Interrupts it, but neither the given thread nor those that wait for that one.</summary>
    internal void InterruptSparing(ExecutionThread? spared)
    {
        if (Interrupted || completed)
            return;

        Interrupted = true;
        if (ParentThread is { Interrupted: false } parent && parent.Scope.ThreadScope == Scope.ThreadScope && spared?.IsOrWaitsBelow(parent) != true)
            parent.InterruptSparing(spared);

        foreach (var listener in interruptionListeners?.ToArray() ?? [])
            Try(listener);
        Complete();
    }

    /// <summary>Ends the strip of which one block has failed, so that the rest of the run goes on.</summary>
    internal void Fail(Exception error)
    {
        Logger.Error($"A block failed, so its strip ends: {this}", error);
        if (Scope.Execution is { } run)
            run.HasFailed = true;

        var top = this;
        while (top.ParentThread is { } parent && parent.Scope.ThreadScope == Scope.ThreadScope)
            top = parent;
        Scope.ThreadScope.InterruptThreadsBelow(top);
    }

    /// <summary>Whether that thread is this one, or one that waits for it.</summary>
    internal bool IsOrWaitsBelow(ExecutionThread other)
    {
        for (var thread = this; thread is not null; thread = thread.ParentThread)
        {
            if (thread == other)
                return true;
        }

        return false;
    }

    private void Try(Action listener)
    {
        try
        {
            listener();
        }
        catch (Exception error)
        {
            Logger.Error($"An interruption listener failed: {this}", error);
        }
    }
}
