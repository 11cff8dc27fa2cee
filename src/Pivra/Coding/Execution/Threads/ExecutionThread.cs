using Kivo.Logger;
using Modules.SnapSystem;

namespace Programming;

/// <summary>
/// A cooperative thread of a program run. It takes one step each time the run has it in turn, and is passive in between.
/// </summary>
public abstract partial class ExecutionThread
{
    private static readonly ILog Logger = LogManager.GetLogger<ExecutionThread>();

    private readonly CompletionAction? completionAction;
    private bool threadDone;
    private bool completed;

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
}
