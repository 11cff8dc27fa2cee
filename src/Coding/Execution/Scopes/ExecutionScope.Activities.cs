/*
 * Keeps the table of threads that run in a scope, one for each strip ID, and decides from it when
 * the scope is complete. Threads enter through TryRegisterActivity and leave through
 * UnregisterActivity, which keep the strong and trigger counts in step with the table. A departure
 * can interrupt the remaining threads or complete the scope. SuspendingCompletionChecking puts
 * both off while strips are being started, then checks once itself. Complete interrupts what is
 * left before it calls the completion action and OnComplete.
 */
using Modules.SnapSystem;

namespace Programming;

public partial class ExecutionScope
{
    private readonly Dictionary<IExecutionStripID, ExecutionThread> activities = [];
    private readonly CompletionAction? completionAction;
    /// <summary>
    /// Calls of SuspendingCompletionChecking can nest; the scope can't complete until this is back
    /// at 0.
    /// </summary>
    private int suspensionLevel;
    private int strongThreadCount;
    private int triggerThreadCount;
    private bool isCounted;
    /// <summary>
    /// Turns the argument of the completion action into false.
    /// </summary>
    private bool aborted;
    private bool hasCompleted;

    public bool IsExecuting => HasAnyActivities;

    public bool HasAnyActivities => activities.Count > 0;

    public bool HasAnyNonTriggerActivities => activities.Count > triggerThreadCount;

    public bool HasAnyActiveTriggers => triggerThreadCount > 0;

    public bool HasAnyStrongActivities => strongThreadCount > 0;

    /// <summary>Triggers are armed, and nothing else runs but weak threads.</summary>
    public bool IsOnlyListening
    {
        // Weak strips don't count either way: an armed trigger beside a weak strip gives true, a
        // weak strip alone gives false.
        get
        {
            foreach (var thread in activities.Values)
            {
                if (!thread.IsWeak && thread is not TriggerExecutionThread)
                    return false;
            }

            return HasAnyActiveTriggers;
        }
    }

    /// <summary>
    /// Stays false during a suspension even if the table is empty, so it isn't simply the opposite
    /// of HasAnyActivities.
    /// </summary>
    public bool HasNoActivities => activities.Count == 0 && suspensionLevel == 0;

    /// <summary>Whether weak threads end with the last strong one.</summary>
    public virtual bool InterruptWeakThreadsWhenStrongAreDone => !isTrigger;

    public virtual bool ReadyToStop => HasNoActivities;

    private bool IsRoot
    {
        get
        {
            if (Execution is null)
                Logger.Error("Execution==null !");
            return Execution?.HasRootScope(this) ?? false;
        }
    }

    public bool StripIsRunning(IExecutionStripID stripID) => activities.ContainsKey(stripID);

    public bool TryRegisterActivity(ExecutionThread thread)
    {
        // Both states are read before the table changes, because TellStatus compares them with the
        // state afterwards.
        var wasIdle = !HasAnyActivities;
        var hadTriggers = HasAnyActiveTriggers;
        if (!activities.TryAdd(thread.StripID, thread))
            return false;

        Count(thread, 1);
        CountAsLive(true);
        TellStatus(wasIdle, hadTriggers);
        return true;
    }

    public void UnregisterActivity(ExecutionThread thread)
    {
        var hadTriggers = HasAnyActiveTriggers;
        // A strip that is no longer in the table is passed over, so the counts can't fall twice
        // for one registration.
        if (!activities.Remove(thread.StripID))
            return;

        Count(thread, -1);
        if (!thread.IsWeak)
            CheckWhetherWeHaveRunOutOfStrongActivities();
        if (ReadyToStop)
            Complete();
        TellStatus(wasIdle: false, hadTriggers);
    }

    public void SuspendingCompletionChecking(Action action)
    {
        suspensionLevel++;
        try
        {
            action();
        }
        finally
        {
            // Lowered in a finally block, or an exception in the action would keep the scope from
            // ever completing. The checks then follow here because a scope in which nothing was
            // started has no departing thread to trigger them.
            suspensionLevel--;
            CheckWhetherWeHaveRunOutOfStrongActivities();
            // If the interruptions above unregister the last thread, UnregisterActivity has
            // already completed the scope.
            if (!hasCompleted && ReadyToStop)
                Complete();
        }
    }

    /// <summary>
    /// Doesn't count as an abort: the completion action still gets true unless InterruptFromOutside
    /// came first.
    /// </summary>
    public virtual void EndScopeExecution() => InterruptFromInside();

    public void EndOtherExecutionsInScope(ExecutionThread thread)
    {
        TriggersShouldBeActive = false;
        foreach (var other in activities.Values.ToArray())
        {
            // Spares the thread itself and those it works for, but no trigger: one is interrupted
            // even if the thread waits below it, which is why InterruptSparing is given the
            // thread.
            if (other is TriggerExecutionThread || !(other.RunsForOutlivingStrip || thread.IsOrWaitsBelow(other)))
                other.InterruptSparing(thread);
        }
    }

    /// <summary>For whoever ends the scope before it is done.</summary>
    public void InterruptFromOutside()
    {
        if (hasCompleted)
            return;

        aborted = true;
        InterruptFromInside();
    }

    public bool InterruptThreadRecursively(IExecutionStripID stripID, bool warnIfNotRunning)
    {
        if (activities.TryGetValue(stripID, out var thread))
        {
            thread.InterruptRecursively();
            return true;
        }

        if (warnIfNotRunning)
            Logger.Warn("ThreadID not found: " + stripID);
        return false;
    }

    public void InterruptThreadsWithRootStripID(IExecutionStripID stripID)
    {
        foreach (var thread in activities.Values.ToArray())
        {
            if (ReferenceEquals(thread.RootStripID, stripID))
                thread.Interrupt();
        }
    }

    public void InterruptThreadsBelow(ExecutionThread thread)
    {
        foreach (var other in activities.Values.ToArray())
        {
            if (other.IsOrWaitsBelow(thread))
                other.Interrupt();
        }
    }

    /// <summary>Interrupts every strip that stands at one of the blocks, or has started one that does.</summary>
    /// <returns>How many strips that were.</returns>
    public int InterruptThreadsAtBlocks(IEnumerable<ISnapBlock> blocks)
    {
        var blockSet = blocks.ToHashSet();
        // Collected as a set before anything is interrupted, so a strip with several threads at
        // the blocks is interrupted and counted once.
        var stripIDs = activities.Values.Where(thread => thread.IsAtBlockInBlockSet(blockSet)).Select(FindRootStripID).ToHashSet();
        foreach (var stripID in stripIDs)
        {
            Logger.Debug("Interrupting " + stripID);
            InterruptThreadRecursively(stripID, warnIfNotRunning: true);
        }

        Logger.Debug($"Interrupted {stripIDs.Count} threads based on block set.");
        return stripIDs.Count;
    }

    protected virtual void OnComplete()
    {
    }

    protected void InterruptFromInside()
    {
        // Cleared first, since RootExecutionScope isn't ready to stop while this is set, and would
        // arm a trigger that is added meanwhile.
        TriggersShouldBeActive = false;
        foreach (var thread in activities.Values.ToArray())
            thread.Interrupt();
    }

    /// <summary>Lets a scope that has completed run again.</summary>
    protected void Reopen() => hasCompleted = false;

    private void Complete()
    {
        if (hasCompleted)
            Logger.Error("Double-completion! " + this);
        // Set before the interruptions, so that InterruptFromOutside does nothing from here on.
        // OnComplete comes last because RootExecutionScope reopens itself there, after the
        // completion action has run.
        hasCompleted = true;
        CountAsLive(false);
        InterruptFromInside();
        completionAction?.Invoke(!aborted);
        OnComplete();
    }

    private void CheckWhetherWeHaveRunOutOfStrongActivities()
    {
        // Also true if no strong thread ever started, so weak threads alone don't keep such a
        // scope open.
        if (strongThreadCount == 0 && suspensionLevel == 0 && InterruptWeakThreadsWhenStrongAreDone)
            InterruptFromInside();
    }

    /// <summary>A lane of a composite block may be run by a trigger on that block's canvas, whose strip isn't one of these.</summary>
    private IExecutionStripID FindRootStripID(ExecutionThread thread)
    {
        // Climbs from canvas to calling thread until the root strip is in this table. If trigger T
        // runs a lane on a block's canvas and that block was called from strip S of this scope,
        // the result is S. Without a further caller, the last root found is returned.
        while (!activities.ContainsKey(thread.RootStripID) && thread.Root.Scope.ThreadScope is ExecutionScope { CallingThread: { } caller })
            thread = caller;
        return thread.RootStripID;
    }

    private void CountAsLive(bool isLive)
    {
        // Makes repeated calls harmless: three registrations add 1 to the execution's count, and
        // completion takes 1 away.
        if (isLive == isCounted)
            return;

        isCounted = isLive;
        Execution?.CountScope(isLive ? 1 : -1);
    }

    private void Count(ExecutionThread thread, int change)
    {
        // The counts are independent; a trigger thread that isn't weak is in both.
        if (!thread.IsWeak)
            strongThreadCount += change;
        if (thread is TriggerExecutionThread)
            triggerThreadCount += change;
    }

    private void TellStatus(bool wasIdle, bool hadTriggers)
    {
        // The operands have opposite senses, so equal means changed: true and true is idle to
        // running, false and false is running to idle.
        var idleChanged = wasIdle == HasAnyActivities;
        var triggersChanged = hadTriggers != HasAnyActiveTriggers;
        // IsRoot is tested last because it logs an error without an Execution; once it is true,
        // Execution can't be null below.
        if (!(idleChanged || triggersChanged) || !IsRoot)
            return;

        if (idleChanged)
            ExecutionEngine.Instance.OnExecutionStatusChangedAction(Execution!, HasAnyActivities);
        if (triggersChanged)
            ExecutionEngine.Instance.OnTriggerStatusChangedAction(HasAnyActiveTriggers);
    }
}
