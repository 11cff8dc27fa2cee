/*
 * Works out a move's value at a given time; it keeps no progress, so the caller decides when it is
 * due and when it is done.
 */
using System.Numerics;

namespace Kivo.Core.Tweens;

/// <summary>One move, at an even speed. Its times are the clock's real ones.</summary>
public sealed class TweenItem(Vector3 present, double now)
{
    public Vector3 initialValue { get; set; } = present;

    public Vector3 finalValue { get; set; } = present;

    public double startTime => now + delay;

    public double endTime => startTime + duration;

    public float duration { get; private set; } = 1;

    public float delay { get; private set; }

    public Action? startAction { get; set; }

    public Action? endAction { get; set; }

    public bool isLocalPos { get; set; }

    public void SetDuration(float dur) => duration = dur;

    public void SetDelay(float del) => delay = del;

    /// <summary>
    /// With now 10, delay 2 and duration 4, time 13 gives (13 - 12) / 4 = 0.25. Testing the end
    /// first keeps a duration of 0 from being divided by once the start has come.
    /// </summary>
    internal Vector3 ValueAt(double time) => time >= endTime ? finalValue : Vector3.Lerp(initialValue, finalValue, (float)((time - startTime) / duration));
}
