using System.Numerics;
using Kivo.Logger;
using Modules.Common.Features;
using Pivra;

namespace Programming;

/// <summary>
/// One run of a program: its threads take turns, one block each, for a slice of every frame. It is over once its lifespan
/// has ended, and then starts and schedules nothing more.
/// </summary>
public sealed class Execution(ExecutionScope rootScope, ExecutionEnvironment environment, ExecutionType executionType) : ILifespan
{
    /// <summary>What a program may take of each frame, whatever it does.</summary>
    public static readonly TimeSpan MAX_RUN_TIME = TimeSpan.FromMilliseconds(10);

    private static readonly ILog Logger = LogManager.GetLogger<Execution>();

    private readonly Queue<ExecutionThread> threadsReadyToRun = [];
    private readonly List<ExecutionThread> readyToRunInNextTimeslice = [];
    private bool stopped;
    private int unyieldingCount;
    private int liveScopeCount;

    /// <summary>Told the block's name, whether it starts or ends, its view's object, and the strip.</summary>
    public event Action<string, bool, EngineObject?, IExecutionStripID?>? InstructionExecutionHook;

    /// <summary>As the other hook, with the view's object of the instruction that the block is plugged into.</summary>
    public event Action<string, bool, EngineObject?, EngineObject?, IExecutionStripID?>? DataBlockExecutionHook;

    public ExecutionEnvironment Environment => environment;

    public ExecutionType ExecutionType => executionType;

    public bool HasAnyActivities => rootScope.HasAnyActivities;

    public bool HasAnyActiveTriggers => rootScope.HasAnyActiveTriggers;

    public bool IsOnlyListening => rootScope.IsOnlyListening;

    public bool HasAnyStrongActivities => rootScope.HasAnyStrongActivities;

    /// <summary>Nothing runs, and nothing can start by itself any more.</summary>
    public bool IsComplete => rootScope.ReadyToStop;

    /// <summary>
    /// Whether another composite block may run. Blocks that use each other can double the scopes with every level, so a limit
    /// of the depth alone wouldn't do.
    /// </summary>
    public bool HasRoomForScopes => liveScopeCount < RecursionGuard.MaxScopes;

    /// <summary>Whether one of its blocks has failed.</summary>
    public bool HasFailed { get; internal set; }

    public bool HasRootScope(ExecutionScope scope) => scope == rootScope;

    public void BeginLifespan()
    {
        unyieldingCount = 0;
        environment.RecursionGuard.BeginRun();
    }

    public void EndLifespan()
    {
        stopped = true;
        rootScope.InterruptFromOutside();
        environment.Dispatcher.CheckAllNow();
        threadsReadyToRun.Clear();
        readyToRunInNextTimeslice.Clear();
    }

    internal void CountScope(int change) => liveScopeCount += change;

    /// <summary>The only way for a new thread into the run. A strip that runs already is interrupted, and so starts afresh.</summary>
    public void StartExecutionThread(ExecutionThread thread)
    {
        if (stopped)
            return;

        var threadScope = thread.Scope.ThreadScope;
        threadScope.InterruptThreadRecursively(thread.StripID, warnIfNotRunning: false);
        if (threadScope.TryRegisterActivity(thread))
            ScheduleRegisteredThread(thread);
    }

    public void ScheduleRegisteredThread(ExecutionThread thread)
    {
        if (!stopped && !thread.Interrupted)
            threadsReadyToRun.Enqueue(thread);
    }

    public void ScheduleRegisteredThreadForNextTimeSlice(ExecutionThread thread)
    {
        if (!stopped && !thread.Interrupted)
            readyToRunInNextTimeslice.Add(thread);
    }

    /// <summary>Arms the trigger; or disarms it, and ends the strip that it has started.</summary>
    public void ToggleTriggerThread(IInstructionBlock triggerBlock)
    {
        if (stopped)
            return;

        if (rootScope.InterruptThreadRecursively(TriggerExecutionThread.TriggerStripIDForBlock(triggerBlock), warnIfNotRunning: false))
            rootScope.InterruptThreadRecursively(triggerBlock, warnIfNotRunning: false);
        else
            rootScope.StartTriggerThreadForBlock(triggerBlock);
    }

    /// <summary>Runs one slice.</summary>
    /// <returns>Whether any thread was ready.</returns>
    public bool RunForAWhile()
    {
        foreach (var thread in readyToRunInNextTimeslice)
            threadsReadyToRun.Enqueue(thread);
        readyToRunInNextTimeslice.Clear();
        if (threadsReadyToRun.Count == 0)
            return false;

        var clock = App.World.Clock;
        var frameCounter = FrameCounter.Instance;
        var end = clock.ReadStopwatch() + MAX_RUN_TIME;
        while (threadsReadyToRun.Count > 0 && clock.ReadStopwatch() < end)
        {
            frameCounter?.BumpInstructionCounter();
            ExecuteThread(threadsReadyToRun.Dequeue());
        }

        if (threadsReadyToRun.Count > 0)
            CountUnyieldingSlice();
        return true;
    }

    public void ExecuteThread(ExecutionThread thread)
    {
        try
        {
            thread.TakeStep();
        }
        catch (Exception error)
        {
            thread.Fail(error);
        }
    }

    public void FireInstructionExecutionHook(string blockID, bool enter, EngineObject? instructionView, IExecutionStripID? stripID)
    {
        try
        {
            InstructionExecutionHook?.Invoke(blockID, enter, instructionView, stripID);
        }
        catch (Exception error)
        {
            Logger.Warn("InstructionExecutionHook threw an exception: " + error);
        }
    }

    public void FireDataBlockExecutionHook(
        string blockID, bool enter, EngineObject? dataBlockView, EngineObject? instructionView, IExecutionStripID? stripID)
    {
        try
        {
            DataBlockExecutionHook?.Invoke(blockID, enter, dataBlockView, instructionView, stripID);
        }
        catch (Exception error)
        {
            Logger.Warn("DataBlockExecutionHook threw an exception: " + error);
        }
    }

    /// <summary>Leaves a line in the log at the 1st, 2nd, 4th, 8th… busy slice.</summary>
    private void CountUnyieldingSlice()
    {
        unyieldingCount++;
        if (BitOperations.IsPow2(unyieldingCount))
            Logger.Debug($"Program is quite busy and doesn't yield by itself. This has happened in {unyieldingCount} frames.");
    }
}
