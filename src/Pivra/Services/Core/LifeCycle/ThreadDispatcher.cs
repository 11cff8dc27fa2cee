using Pivra;

namespace Kivo.Core;

/// <summary>Takes work to the thread pool, and actions from any thread to the main one.</summary>
public sealed class ThreadDispatcher : Component
{
    private static readonly List<Action> Queue = new(8);

    static ThreadDispatcher() => App.Ended += () =>
    {
        lock (Queue)
            Queue.Clear();
    };

    public static void RunAsync(Action action) => RunAsync(_ => action(), null);

    /// <summary>What the action throws is logged; on the pool it would end the process.</summary>
    public static void RunAsync(Action<object?> action, object? state)
    {
        var log = App.World.Log;
        ThreadPool.QueueUserWorkItem(_ => Run(() => action(state), log));
    }

    public static void RunOnMainThread(Action action)
    {
        lock (Queue)
            Queue.Add(action);
    }

    protected override void OnUpdate()
    {
        lock (Queue)
        {
            // By index: what an action queues runs in this pass too.
            for (var i = 0; i < Queue.Count; i++)
                Run(Queue[i], World.Log);
            Queue.Clear();
        }
    }

    private static void Run(Action action, EngineLog log)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            log.Write(error);
        }
    }
}
