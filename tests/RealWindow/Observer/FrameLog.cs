using System.Diagnostics;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Observer;

/// <summary>Keeps what each frame has cost, from when it is asked to. What the observer does between two frames belongs to neither.</summary>
internal sealed class FrameLog
{
    /// <summary>Five minutes, for which it needn't grow.</summary>
    private const int Room = 18_000;

    private const int ThreadTimeClock = 3;

    private List<Frame>? frames;
    private (double Worked, double Compiling, double Collecting) before;
    private bool wasBetweenScenes;

    private static (double Worked, double Compiling, double Collecting) Totals
    {
        get
        {
            _ = ReadClock(ThreadTimeClock, out var time);
            return (time.Seconds * 1e3 + time.Nanoseconds / 1e6, JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds, GC.GetTotalPauseDuration().TotalMilliseconds);
        }
    }

    public void Begin() => frames = new List<Frame>(Room);

    public List<Frame> End()
    {
        var kept = frames ?? [];
        frames = null;
        return kept;
    }

    public void Add(TimeSpan took)
    {
        if (frames is null)
            return;

        var now = Totals;
        frames.Add(new Frame(Stopwatch.GetTimestamp(), took.TotalMilliseconds, now.Worked - before.Worked, now.Compiling - before.Compiling, now.Collecting - before.Collecting,
            wasBetweenScenes || Facts.IsBetweenScenes));
    }

    public void BeginNext()
    {
        if (frames is not null)
            (wasBetweenScenes, before) = (Facts.IsBetweenScenes, Totals);
    }

    [DllImport("libc", EntryPoint = "clock_gettime")]
    private static extern int ReadClock(int clock, out ClockTime time);

    private readonly record struct ClockTime(nint Seconds, nint Nanoseconds);
}
