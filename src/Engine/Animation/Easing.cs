namespace Engine.Animation;

/// <summary>The usual shapes of a motion, as curves over the times from 0 to 1. Unless one says otherwise, it leads from 0 to 1.</summary>
public static class Easing
{
    public static Curve Linear { get; } = Curve.Linear(0, 0, 1, 1);

    /// <summary>Starts at rest and gathers speed: for what leaves.</summary>
    public static Curve In { get; } = new(new CurveKey(0, 0), new CurveKey(1, 1, InSlope: 2));

    /// <summary>Starts at once and comes to rest: for what arrives, and what answers a finger.</summary>
    public static Curve Out { get; } = new(new CurveKey(0, 0, OutSlope: 3), new CurveKey(1, 1));

    public static Curve InOut { get; } = Curve.EaseInOut(0, 0, 1, 1);

    /// <summary>Goes a little too far, and settles.</summary>
    public static Curve Overshoot { get; } = new(new CurveKey(0, 0, OutSlope: 4), new CurveKey(0.6f, 1.08f), new CurveKey(1, 1));

    /// <summary>Takes a short run-up the wrong way first.</summary>
    public static Curve Anticipate { get; } = new(new CurveKey(0, 0), new CurveKey(0.4f, -0.08f), new CurveKey(1, 1, InSlope: 4));

    /// <summary>Falls, and hops twice before it lies still.</summary>
    public static Curve Bounce { get; } = new(
        new CurveKey(0, 0), new CurveKey(0.5f, 1, InSlope: 4, OutSlope: -2.4f), new CurveKey(0.8f, 1, InSlope: 2.4f, OutSlope: -1), new CurveKey(1, 1, InSlope: 1));

    /// <summary>Swings about its end, less and less.</summary>
    public static Curve Elastic { get; } = new(
        new CurveKey(0, 0, OutSlope: 7), new CurveKey(0.28f, 1.22f), new CurveKey(0.52f, 0.92f), new CurveKey(0.76f, 1.03f), new CurveKey(1, 1));

    /// <summary>From 0 to 1 and back to 0: for loops.</summary>
    public static Curve ThereAndBack { get; } = new(new CurveKey(0, 0), new CurveKey(0.5f, 1), new CurveKey(1, 0));

    /// <summary>From 0 to both sides, 1 at the most, and back to 0: like a head that says no.</summary>
    public static Curve Shake { get; } = new(
        new CurveKey(0, 0), new CurveKey(0.15f, 1), new CurveKey(0.38f, -0.8f), new CurveKey(0.6f, 0.5f), new CurveKey(0.8f, -0.25f), new CurveKey(1, 0));
}
