using System.Diagnostics;
using static SDL.SDL3;

namespace Engine.Windows;

/// <summary>Lets the time between two frames pass.</summary>
internal sealed unsafe class FramePace
{
    /// <summary>Waking up costs more than a frame in which nothing happens.</summary>
    private const int DozingMilliseconds = 100;

    private readonly long start = Stopwatch.GetTimestamp();
    private TimeSpan next;

    private TimeSpan Now => Stopwatch.GetElapsedTime(start);

    /// <summary>A late frame isn't made up for.</summary>
    public void Wait(int framesPerSecond)
    {
        next += TimeSpan.FromSeconds(1.0 / framesPerSecond);
        var early = next - Now;
        if (early > TimeSpan.Zero)
            SDL_DelayNS((ulong)early.TotalNanoseconds);
        else
            next -= early;
    }

    /// <summary>Waits longer, but ends as soon as anything happens in a window.</summary>
    public void Doze()
    {
        SDL_WaitEventTimeout(null, DozingMilliseconds);
        next = Now;
    }
}
