using Kivo.Logger;
using Modules.SnapSystem;

namespace Programming;

/// <summary>
/// A cooperative thread of a program run. It takes one step each time the run has it in turn, and is passive in between.
/// </summary>
public abstract class ExecutionThread
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionThread>();

    private readonly CompletionAction? completionAction;
    private bool threadDone;
    private bool completed;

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

    protected ExecutionThread(
        IExecutionStripID stripID, IValueAndEventScope scope, bool isWeak, CompletionAction? completionAction, ExecutionThread? parentThread)
    {
        StripID = stripID;
        RootStripID = parentThread?.RootStripID ?? stripID;
        Scope = scope;
        IsWeak = isWeak;
        ParentThread = parentThread;
        this.completionAction = completionAction;
    }

    public delegate void CompletionAction(bool isInterrupted);

    /// <summary>What it runs.</summary>
    public IExecutionStripID StripID { get; }

    /// <summary>What the thread at the top of its chain of parents runs. All that a strip has started shares it.</summary>
    public IExecutionStripID RootStripID { get; }

    public IValueAndEventScope Scope { get; }

    /// <summary>The thread that started this one and waits for it.</summary>
    public ExecutionThread? ParentThread { get; }

    /// <summary>Weak threads don't keep a scope alive.</summary>
    public bool IsWeak { get; }

    /// <summary>The thread at the top of its chain of parents.</summary>
    internal ExecutionThread Root => ParentThread?.Root ?? this;

    private string Description => $"this={this}#{GetHashCode()} scope={Scope}";

    public void TakeStep()
    {
        if (!Interrupted)
            DoTakeStep();
    }

    /// <summary>Starts a strip that this thread waits for.</summary>
    /// <param name="firstInstruction">None for an empty lane.</param>
    /// <param name="scope">Without one, the strip runs in the scope of this thread.</param>
    public void StartInnerStrip(IInstructionBlock? firstInstruction, CompletionAction whenCompleted, IValueAndEventScope? scope = null) =>
        Scope.Execution?.StartExecutionThread(new StripExecutionThread(firstInstruction, scope ?? Scope, whenCompleted, this));

    public abstract bool IsAtBlockInBlockSet(IReadOnlySet<ISnapBlock> blocks);

    protected abstract void DoTakeStep();

    protected abstract void OnComplete();

    /// <summary>Ends a step.</summary>
    /// <param name="isDone">It was the last one.</param>
    /// <param name="delayNextStep">The next one comes in the next time slice at the earliest.</param>
    protected void StepDone(bool isDone, bool delayNextStep)
    {
        if (threadDone)
            Logger.Error($"Thread stepping after being done! {this}#{GetHashCode()}");
        if (Interrupted)
            return;

        if (isDone)
        {
            threadDone = true;
            Complete();
        }
        else if (delayNextStep)
        {
            Scope.Execution?.ScheduleRegisteredThreadForNextTimeSlice(this);
        }
        else
        {
            Scope.Execution?.ScheduleRegisteredThread(this);
        }
    }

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

    private void Complete()
    {
        if (completed)
            Logger.Error("Completing thread which has already completed: " + Description);
        completed = true;

        var threadScope = Scope.ThreadScope;
        if (threadScope.StripIsRunning(StripID))
            threadScope.SuspendingCompletionChecking(Leave);
        else
            Logger.Error("Completing thread which is not running in its scope: " + Description);
    }

    private void Leave()
    {
        Scope.ThreadScope.UnregisterActivity(this);
        try
        {
            completionAction?.Invoke(Interrupted);
        }
        catch (Exception error)
        {
            (ParentThread ?? this).Fail(error);
        }

        OnComplete();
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
