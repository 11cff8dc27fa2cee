namespace Engine.Clocks;

/// <summary>Where a world's time comes from.</summary>
public interface IClockSource
{
    /// <summary>Time since the start. It never runs backwards.</summary>
    TimeSpan Elapsed { get; }

    DateTime UtcNow { get; }

    TimeZoneInfo LocalZone { get; }

    /// <summary>A fine reading to measure slices of a frame with.</summary>
    TimeSpan ReadStopwatch();
}
