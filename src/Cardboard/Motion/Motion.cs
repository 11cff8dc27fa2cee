using Engine.Animation;

namespace Cardboard;

/// <summary>One way from not there (0) to there (1). See <see cref="Motions"/> for those with a name.</summary>
public sealed class Motion
{
    private readonly Curve coming;
    private readonly Action<Clip, Curve> addTrack;

    private Motion(Curve coming, Action<Clip, Curve> addTrack) => (this.coming, this.addTrack) = (coming, addTrack);

    /// <param name="value">A name for what it changes.</param>
    /// <param name="coming">From (0, 0) to (1, 1).</param>
    public static Motion Of<T>(string value, string path, Curve coming, Action<T, float> write) where T : class =>
        new(coming, (clip, curve) => clip.Move(value, curve, write, path));

    /// <summary>The motions together, on their way there.</summary>
    public static Clip Coming(float seconds, params Motion[] motions) => Join(seconds, motions, motion => Stretched(motion.coming, seconds));

    public static Clip Going(float seconds, params Motion[] motions) => Join(seconds, motions, _ => Curve.EaseInOut(0, 1, seconds, 0));

    /// <summary>A clip without length, which counts as ended at once.</summary>
    public static Clip Standing(float at, params Motion[] motions) => Join(0, motions, _ => Curve.Constant(at));

    private static Clip Join(float seconds, Motion[] motions, Func<Motion, Curve> curveOf)
    {
        var clip = new Clip(seconds);
        foreach (var motion in motions)
            motion.addTrack(clip, curveOf(motion));
        return clip;
    }

    private static Curve Stretched(Curve curve, float seconds) =>
        new([.. curve.Keys.Select(key => new CurveKey(key.Time * seconds, key.Value, key.InSlope / seconds, key.OutSlope / seconds))]);
}
