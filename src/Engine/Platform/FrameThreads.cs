using System.Diagnostics;

namespace Engine.Platform;

/// <summary>
/// Does what a frame waits for, on threads that wake all at once. The runtime's pool wakes each by the one before, and its last
/// would come when most frames should be done.
/// </summary>
internal sealed class FrameThreads : TaskScheduler
{
    /// <summary>To fall asleep and wake again takes longer than most of what is left to wait for.</summary>
    private static readonly TimeSpan WorthStayingAwake = TimeSpan.FromMilliseconds(1);

    private readonly Queue<Task> waiting = [];
    private readonly int count;

    private FrameThreads(int count)
    {
        this.count = count;
        for (var i = 0; i < count; i++)
            new Thread(Run) { IsBackground = true, Name = "Frame" }.Start();
    }

    /// <summary>Beside them the thread that waits takes its share.</summary>
    public static FrameThreads All { get; } = new(Math.Clamp(Environment.ProcessorCount - 1, 1, 7));

    /// <summary>Does each part of some work once, and returns when all are done.</summary>
    public void Share(int parts, Action<int> doPart)
    {
        var next = -1;
        var helpers = new Task[Math.Min(parts - 1, count)];
        for (var i = 0; i < helpers.Length; i++)
            helpers[i] = new Task(TakeParts);

        // Whoever wakes finds all of them.
        lock (waiting)
            Array.ForEach(helpers, helper => helper.Start(this));

        try
        {
            TakeParts();
        }
        finally
        {
            // Also after an error nobody may go on with what the caller frees next. Who hasn't come yet needn't come any more.
            Array.ForEach(helpers, helper => TryExecuteTask(helper));
            Await(helpers, mayHelp: false);
        }

        void TakeParts()
        {
            for (var part = Interlocked.Increment(ref next); part < parts; part = Interlocked.Increment(ref next))
                doPart(part);
        }
    }

    /// <summary>Waits until all of these tasks are done, and helps as long as there is something to do.</summary>
    public void Finish(Task[] tasks) => Await(tasks, mayHelp: true);

    private void Await(Task[] tasks, bool mayHelp)
    {
        var spin = new SpinWait();
        var idleSince = Stopwatch.GetTimestamp();
        while (!Array.TrueForAll(tasks, static task => task.IsCompleted) && Stopwatch.GetElapsedTime(idleSince) < WorthStayingAwake)
        {
            if (mayHelp && TakeNext(mayWait: false) is { } task)
            {
                TryExecuteTask(task);
                idleSince = Stopwatch.GetTimestamp();
            }
            else
            {
                spin.SpinOnce(sleep1Threshold: -1);
            }
        }

        Task.WaitAll(tasks);
    }

    protected override void QueueTask(Task task)
    {
        lock (waiting)
        {
            waiting.Enqueue(task);
            Monitor.Pulse(waiting);
        }
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => waiting;

    private void Run()
    {
        while (TakeNext(mayWait: true) is { } task)
            TryExecuteTask(task);
    }

    private Task? TakeNext(bool mayWait)
    {
        lock (waiting)
        {
            Task? next;
            while (!waiting.TryDequeue(out next) && mayWait)
                Monitor.Wait(waiting);
            return next;
        }
    }
}
