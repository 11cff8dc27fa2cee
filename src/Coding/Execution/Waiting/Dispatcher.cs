/*
 * Holds actions back until their condition is met or their thread is interrupted. DispatchAction
 * queues them; a routine started at the first update calls CheckAllNow once a frame, which moves
 * what is due to a list of its own and then runs it in dispatch order. Errors from a condition or
 * an action go to the owning thread's Fail, so the remaining entries still get their turn.
 */
using System.Collections;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Looks once a frame which of the waiting blocks may go on.</summary>
public sealed class Dispatcher : Component, IManager, IDispatcher
{
    private static readonly ILog Logger = LogManager.GetLogger<Dispatcher>();
    private static readonly ClassWide<Dispatcher> Registered = new();

    /// <summary>In the order in which they were dispatched.</summary>
    private readonly List<DispatchedAction> executeOnMainThread = [];

    public static Dispatcher Instance => Registered.Value;

    public IReadOnlyList<Type>? DependencyTypes => null;

    public bool IsEmpty => Count == 0;

    public int Count => executeOnMainThread.Count;

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    public Action DispatchAction(Action action, ExecutionThread thread, Func<bool>? readyForAction)
    {
        var dispatched = new DispatchedAction(action, thread, readyForAction);
        executeOnMainThread.Add(dispatched);
        // Works while the action still waits. Once CheckAllNow has taken it off the list, the
        // removal finds nothing and the action runs.
        return () => executeOnMainThread.Remove(dispatched);
    }

    /// <summary>What is due leaves the list before any of it runs, and what that dispatches waits for the next check.</summary>
    public void CheckAllNow()
    {
        List<DispatchedAction>? due = null;
        for (var i = 0; i < executeOnMainThread.Count;)
        {
            var waiting = executeOnMainThread[i];
            if (waiting.IsDue())
            {
                // The next entry slides into this index, so i stays: with A, B, C and A due, B is
                // at 0 afterwards and is looked at next.
                executeOnMainThread.RemoveAt(i);
                (due ??= []).Add(waiting);
            }
            else
            {
                i++;
            }
        }

        due?.ForEach(static waiting => waiting.Run());
    }

    public void TestTick() => CheckAllNow();

    protected override void OnFirstUpdate() => StartRoutine(CheckEveryFrame());

    private IEnumerator CheckEveryFrame()
    {
        while (true)
        {
            CheckAllNow();
            yield return Pause.NextFrame;
        }
    }

    /// <summary>A wait that fails ends the thread that it belongs to, and no other.</summary>
    private sealed class DispatchedAction(Action action, ExecutionThread thread, Func<bool>? readyForAction)
    {
        private readonly DateTime dispatchTime = App.World.Clock.UtcNow;
        private Exception? failure;

        public bool IsDue()
        {
            try
            {
                // Interruption overrides both time and condition. Otherwise the clock must have
                // moved past the dispatch, and a missing condition counts as met, since null !=
                // false.
                return thread.Interrupted || (App.World.Clock.UtcNow > dispatchTime && readyForAction?.Invoke() != false);
            }
            catch (Exception error)
            {
                // Reported as due so that the entry leaves the list; Run then fails the thread
                // instead of running the action.
                failure = error;
                return true;
            }
        }

        public void Run()
        {
            try
            {
                if (failure is null)
                    action();
                else
                    thread.Fail(failure);
            }
            catch (Exception error)
            {
                thread.Fail(error);
            }
        }
    }
}
