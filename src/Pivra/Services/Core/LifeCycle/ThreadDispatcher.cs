using System.Collections.Concurrent;
using Pivra;

namespace Kivo.Core;

/// <summary>Takes work to the thread pool, and actions from any thread to the main one.</summary>
public sealed class ThreadDispatcher : Component
{
    private static readonly ConcurrentQueue<Action> Queue = new();

    static ThreadDispatcher() => App.Ended += Queue.Clear;

    public static void RunAsync(Action action) => RunAsync(_ => action(), null);

    /// <summary>What the action throws is logged; on the pool it would end the process.</summary>
    public static void RunAsync(Action<object?> action, object? state)
    {
        var log = App.World.Log;
        ThreadPool.QueueUserWorkItem(_ => Run(() => action(state), log));
    }

    public static void RunOnMainThread(Action action) => Queue.Enqueue(action);

    /// <summary>What an action queues runs in this pass too.</summary>
    protected override void OnUpdate()
    {
        while (Queue.TryDequeue(out var action))
            Run(action, World.Log);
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
