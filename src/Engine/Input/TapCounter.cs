using System.Numerics;

namespace Engine.Input;

/// <summary>Counts presses that follow one another quickly at one place.</summary>
internal sealed class TapCounter
{
    /// <summary>In seconds. A child who taps again and again does so about twice a second, and means each tap.</summary>
    public const double LongestPause = 0.45;

    private const float LargestDistance = 30;

    private Vector2 lastPosition;
    private double lastTime = double.NegativeInfinity;

    public int Count { get; private set; }

    public int Add(Vector2 position, double now)
    {
        var goesOn = now - lastTime <= LongestPause && Vector2.Distance(position, lastPosition) <= LargestDistance;
        (lastPosition, lastTime) = (position, now);
        return Count = goesOn ? Count + 1 : 1;
    }
}
