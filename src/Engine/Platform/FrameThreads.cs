using System.Diagnostics;

namespace Engine.Platform;

/// <summary>
/// Does what a frame waits for, on threads that wake all at once. The runtime's pool wakes each by the one before, and its last
/// would come when most frames should be done.
/// </summary>
internal sealed class FrameThreads : TaskScheduler
{
    private const int Most = 8;

    /// <summary>To fall asleep and wake again takes longer than most of what is left to wait for.</summary>
    private static readonly TimeSpan WorthStayingAwake = TimeSpan.FromMilliseconds(1);

    private readonly Queue<Task> waiting = [];
    private readonly List<Sleeper> asleep = [];
    private readonly int count;

    private FrameThreads()
    {
        // One at each processor. Whoever brings work runs at one of them, too, and lets the one that sleeps there sleep on.
        HomeProcessor?[] homes = [.. HomeProcessor.All(Most)];
        count = Math.Clamp(Environment.ProcessorCount - 1, 1, Most - 1);
        foreach (var home in homes.Length > 1 ? homes : new HomeProcessor?[count])
            new Thread(() => Run(new Sleeper(home))) { IsBackground = true, Name = "Frame" }.Start();
    }

    /// <summary>Beside them the thread that waits takes its share.</summary>
    public static FrameThreads All { get; } = new();

    /// <summary>Does each part of some work once, and returns when all are done.</summary>
    public void Share(int parts, Action<int> doPart)
    {
        var next = -1;
        var helpers = new Task[Math.Min(parts - 1, count)];
        for (var i = 0; i < helpers.Length; i++)
            (helpers[i] = new Task(TakeParts)).Start(this);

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
            if (mayHelp && TakeNext() is { } task)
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
        Sleeper? next;
        lock (waiting)
        {
            waiting.Enqueue(task);
            next = asleep.FindLast(static sleeper => sleeper.Home?.IsHere() != true);
            if (next != null)
                asleep.Remove(next);
        }

        next?.Wake();
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => waiting;

    private void Run(Sleeper sleeper)
    {
        while (true)
        {
            if (TakeNext(sleeper) is { } task)
                TryExecuteTask(task);
            else
                sleeper.Sleep();
        }
    }

    /// <param name="otherwise">Is noted as asleep when there is nothing to do.</param>
    private Task? TakeNext(Sleeper? otherwise = null)
    {
        lock (waiting)
        {
            if (!waiting.TryDequeue(out var next) && otherwise != null)
                asleep.Add(otherwise);
            return next;
        }
    }

    /// <summary>Each has an event of its own: those that wake by a common lock would wait for it one after another.</summary>
    private sealed class Sleeper(HomeProcessor? home)
    {
        private readonly AutoResetEvent woken = new(false);

        public HomeProcessor? Home => home;

        public void Sleep()
        {
            home?.Enter();
            woken.WaitOne();
            home?.Leave();
        }

        public void Wake() => woken.Set();
    }
}
