using Engine.Clocks;

namespace Engine.Web;

/// <summary>
/// Work off the main thread whose results a world reads. A world whose time is stepped waits for it before each
/// step, so that the same steps always see the same.
/// </summary>
public sealed class BackgroundWork(IClockSource clock)
{
    /// <summary>How long the machine may take before a step fails and names what it waits for.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly HashSet<object> underWay = [];
    private readonly List<Sleep> sleeps = [];
    private TimeSpan now;

    /// <summary>Whether time stands still while the work goes on.</summary>
    public bool IsStepped => clock is SteppedClockSource;

    /// <param name="work">Its text tells a developer what the world waits for.</param>
    public void Begin(object work)
    {
        lock (underWay)
            underWay.Add(work);
    }

    public void End(object work)
    {
        lock (underWay)
        {
            underWay.Remove(work);
            Monitor.PulseAll(underWay);
        }
    }

    /// <summary>Lets the world's time pass. Until it has, no step waits for this work.</summary>
    public Task Delay(object work, TimeSpan time, CancellationToken cancelled)
    {
        if (!IsStepped)
            return Task.Delay(time, cancelled);

        lock (underWay)
        {
            var sleep = new Sleep(work, time == Timeout.InfiniteTimeSpan ? TimeSpan.MaxValue : now + time);
            cancelled.Register(() => sleep.Ended.TrySetCanceled(cancelled));
            sleeps.Add(sleep);
            End(work);
            return sleep.Ended.Task;
        }
    }

    /// <summary>In a stepped world, returns when nothing is under way any more.</summary>
    /// <exception cref="TimeoutException">Something takes longer than <see cref="Patience"/>.</exception>
    public void Settle()
    {
        if (!IsStepped)
            return;

        lock (underWay)
        {
            // What began in the last frame still belongs to its time, however late the machine gets to it.
            WaitForAll();
            now = clock.Elapsed;
            if (sleeps.Count > 0)
                sleeps.RemoveAll(WakeIfDue);
            WaitForAll();
        }
    }

    private void WaitForAll()
    {
        while (underWay.Count > 0)
        {
            if (!Monitor.Wait(underWay, Patience))
                throw new TimeoutException($"Still under way after {Patience.TotalSeconds} s: {string.Join(", ", underWay)}. What answers after some of the world's time has to wait with Delay.");
        }
    }

    private bool WakeIfDue(Sleep sleep)
    {
        if (sleep.Due > now)
            return sleep.Ended.Task.IsCompleted;
        if (sleep.Ended.TrySetResult())
            underWay.Add(sleep.Work);
        return true;
    }

    private sealed record Sleep(object Work, TimeSpan Due)
    {
        public TaskCompletionSource Ended { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
