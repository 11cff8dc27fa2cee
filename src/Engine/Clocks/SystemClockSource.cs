using System.Diagnostics;

namespace Engine.Clocks;

/// <summary>
/// The machine's time. Its wall clock follows the system's forwards only, so that setting the system's clock back
/// freezes no wait.
/// </summary>
public sealed class SystemClockSource : IClockSource
{
    private readonly long start = Stopwatch.GetTimestamp();
    private DateTime startUtc = DateTime.UtcNow;

    public TimeSpan Elapsed => Stopwatch.GetElapsedTime(start);

    public DateTime UtcNow
    {
        get
        {
            var elapsed = Elapsed;
            var systemStart = DateTime.UtcNow - elapsed;
            if (systemStart > startUtc)
                startUtc = systemStart;
            return startUtc + elapsed;
        }
    }

    public TimeZoneInfo LocalZone => TimeZoneInfo.Local;

    public TimeSpan ReadStopwatch() => Elapsed;
}
