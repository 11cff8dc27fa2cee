using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Engine.Platform;

/// <summary>
/// Runs tasks that nobody waits for on threads of their own, which give way to all others: on the same core, a frame would
/// lose four milliseconds to each turn of such a task.
/// </summary>
internal sealed class QuietThreads : TaskScheduler
{
    /// <summary>
    /// All threads stop for a garbage collection, so each of these must get a turn first. On an overloaded machine that takes twice
    /// as long at 10, and up to a second.
    /// </summary>
    private const int Niceness = 4;

    private readonly BlockingCollection<Task> waiting = [];

    public QuietThreads(int count)
    {
        for (var i = 0; i < count; i++)
            new Thread(Run) { IsBackground = true, Name = "Quiet", Priority = ThreadPriority.BelowNormal }.Start();
    }

    protected override void QueueTask(Task task) => waiting.Add(task);

    /// <summary>Whoever comes to wait for a task that hasn't begun does it himself.</summary>
    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => waiting;

    /// <summary>Linux takes no notice of the runtime's priorities, but has a niceness for each thread.</summary>
    [DllImport("libc", EntryPoint = "setpriority")]
    private static extern int SetNiceness(int kind, uint thread, int niceness);

    private void Run()
    {
        if (OperatingSystem.IsLinux())
            _ = SetNiceness(kind: 0, thread: 0, Niceness);
        foreach (var task in waiting.GetConsumingEnumerable())
            TryExecuteTask(task);
    }
}
