/*
 * Keeps its keys sorted by time, so that At can walk to the pair around a time and have Between
 * blend them with a cubic that meets both values and slopes.
 */
namespace Engine.Animation;

/// <summary>A smooth function of time through some keys. Before the first and after the last it keeps their values; without any it is 0.</summary>
public sealed class Curve
{
    private readonly CurveKey[] keys;

    public Curve(params CurveKey[] keys) => this.keys = [.. keys.OrderBy(key => key.Time)];

    public IReadOnlyList<CurveKey> Keys => keys;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public static Curve Linear(float startTime, float startValue, float endTime, float endValue)
    {
        // The same slope at both keys makes the cubic a straight line.
        var slope = (endValue - startValue) / (endTime - startTime);
        return new Curve(new CurveKey(startTime, startValue, slope, slope), new CurveKey(endTime, endValue, slope, slope));
    }

    /// <summary>Starts and ends at rest.</summary>
    public static Curve EaseInOut(float startTime, float startValue, float endTime, float endValue) =>
        new(new CurveKey(startTime, startValue), new CurveKey(endTime, endValue));

    public float At(float time)
    {
        if (keys.Length == 0)
            return 0;
        // Negated so that a time that is NaN also gets the first value.
        if (!(time > keys[0].Time))
            return keys[0].Value;

        var next = 1;
        // Passing keys at the same time too leaves a pair with a duration above zero; of keys that
        // share a time, the last one counts from then on.
        while (next < keys.Length && keys[next].Time <= time)
            next++;
        return next == keys.Length ? keys[^1].Value : Between(keys[next - 1], keys[next], time);
    }

    private static float Between(CurveKey from, CurveKey to, float time)
    {
        if (!float.IsFinite(from.OutSlope) || !float.IsFinite(to.InSlope))
            return from.Value;

        // Slopes are per second but t runs from 0 to 1, hence the factor duration. From 0 at time
        // 0 to 10 at time 2, both slopes 0, time 1 gives t 0.5 and value 5.
        var duration = to.Time - from.Time;
        var t = (time - from.Time) / duration;
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * from.Value
            + (t3 - 2 * t2 + t) * duration * from.OutSlope
            + (3 * t2 - 2 * t3) * to.Value
            + (t3 - t2) * duration * to.InSlope;
    }
}
