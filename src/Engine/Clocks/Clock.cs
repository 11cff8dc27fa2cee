namespace Engine.Clocks;

/// <summary>The clocks of a world. Game time stands still within a frame; the others are read as they run.</summary>
public sealed class Clock(IClockSource source)
{
    private const double LongestDelta = 1.0 / 3;
    private const float NewestShare = 0.2f;

    private TimeSpan frameStart = source.Elapsed;

    public IClockSource Source => source;

    /// <summary>How many frames have begun.</summary>
    public long Frame { get; private set; }

    /// <summary>Game time in seconds: scaled, and not carried along by a frame that took over a third of a second.</summary>
    public double Time { get; private set; }

    public float Delta { get; private set; }

    /// <summary>The frame time, evened out over the last few frames: for steady turning, where a late frame shouldn't jerk.</summary>
    public float SmoothDelta { get; private set; }

    public float TimeScale { get; set; } = 1;

    public double UnscaledTime { get; private set; }

    public float UnscaledDelta { get; private set; }

    /// <summary>Seconds since the start, right now.</summary>
    public double RealTime => source.Elapsed.TotalSeconds;

    public DateTime UtcNow => source.UtcNow;

    public DateTime Now => TimeZoneInfo.ConvertTimeFromUtc(source.UtcNow, source.LocalZone);

    /// <summary>Subtract two readings to measure the time between them.</summary>
    public TimeSpan ReadStopwatch() => source.ReadStopwatch();

    internal void BeginFrame()
    {
        var now = source.Elapsed;
        var delta = (now - frameStart).TotalSeconds;
        frameStart = now;
        Frame++;

        UnscaledDelta = (float)delta;
        UnscaledTime += delta;
        var scaled = Math.Min(delta, LongestDelta) * TimeScale;
        Delta = (float)scaled;
        SmoothDelta = Frame == 1 ? Delta : float.Lerp(SmoothDelta, Delta, NewestShare);
        Time += scaled;
    }
}
