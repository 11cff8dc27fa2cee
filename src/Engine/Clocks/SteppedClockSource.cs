namespace Engine.Clocks;

/// <summary>Time that moves only when told to.</summary>
public sealed class SteppedClockSource : IClockSource
{
    /// <summary>How far the stopwatch moves on at every reading, so that a time slice comes to its end.</summary>
    private static readonly TimeSpan StopwatchStep = TimeSpan.FromMilliseconds(0.01);

    private TimeSpan stopwatch;

    public TimeSpan Elapsed { get; private set; }

    public DateTime StartUtc { get; set; } = new(2026, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public DateTime UtcNow => StartUtc + Elapsed;

    public TimeZoneInfo LocalZone { get; set; } = TimeZoneInfo.Utc;

    public TimeSpan ReadStopwatch() => stopwatch += StopwatchStep;

    public void Advance(TimeSpan time)
    {
        Elapsed += time;
        stopwatch += time;
    }
}
