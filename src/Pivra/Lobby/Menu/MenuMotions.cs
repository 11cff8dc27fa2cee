using System.Numerics;

namespace Halix;

/// <summary>Short ways to write down the menu's shows.</summary>
internal static class MenuMotions
{
    private const string Still = "Still";

    /// <summary>Rests for a moment at each key.</summary>
    public static Curve Through(params (float Time, float Value)[] keys) => new([.. keys.Select(key => new CurveKey(key.Time, key.Value))]);

    public static Clip Turn(this Clip clip, string path, params (float, float)[] degrees) =>
        clip.Move<RectTransform>("Angle", Through(degrees), static (thing, angle) => thing.Turned(angle), path);

    public static Clip Lift(this Clip clip, string path, params (float, float)[] heights) =>
        clip.Move<RectTransform>("Height", Through(heights), static (thing, y) => thing.AnchoredPosition = thing.AnchoredPosition with { Y = y }, path);

    /// <summary>Above 1 it gets taller and thinner.</summary>
    public static Clip Squash(this Clip clip, string path, params (float, float)[] heights) =>
        clip.Move<RectTransform>("Squash", Through(heights), static (thing, height) => thing.LocalScale = new Vector3(1 / MathF.Sqrt(height), height, 1), path);

    /// <summary>Needs a canvas group there.</summary>
    public static Clip Fade(this Clip clip, string path, float from, float to) =>
        clip.Move<CanvasGroup>("Alpha", Through((from, 1), (to, 0)), static (group, alpha) => group.Alpha = alpha, path);

    /// <summary>A state that stays in the first pose of a clip.</summary>
    public static AnimatorPlan StateBefore(this AnimatorPlan plan, string name, Clip clip) =>
        (plan.Parameters.ContainsKey(Still) ? plan : plan.Takes(ParameterKind.Float, Still)).State(name, clip, timeParameter: Still);

    public static UIRotationModifier Swinging(this Component thing, float degrees, float seconds, Curve? curve = null) =>
        thing.With<UIRotationModifier>(made => (made.To, made.Duration, made.Curve) = (degrees, seconds, curve ?? Easing.Shake));
}
