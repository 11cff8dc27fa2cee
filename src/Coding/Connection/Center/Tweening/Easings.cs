/*
 * Gives names to the easing equations, so that callers choose a curve without its class. An In
 * form has its effect at the start, the Out form mirrors it to the end, and InOut has both, each
 * in half the time. The result goes to a tweener's EvaluatedBy or to the easing argument of
 * TweenerExtensions.
 */
using Modules.ConnectionCenter.Tweening.Model;

namespace Modules.ConnectionCenter.Tweening;

/// <summary>Each gives a new object: keep it where it is needed often.</summary>
internal static class Easings
{
    public static IEasingEquation Linear => new Linear();

    /// <summary>
    /// From quadratic to quintic the power rises and the start gets slower: at half the time
    /// QuadraticIn stands at 0.25 and QuinticIn at about 0.03.
    /// </summary>
    public static IEasingEquation QuadraticIn => new QuadraticIn();

    public static IEasingEquation QuadraticOut => new QuadraticOut();

    public static IEasingEquation QuadraticInOut => new QuadraticInOut();

    public static IEasingEquation CubicIn => new CubicIn();

    public static IEasingEquation CubicOut => new CubicOut();

    public static IEasingEquation CubicInOut => new CubicInOut();

    public static IEasingEquation QuarticIn => new QuarticIn();

    public static IEasingEquation QaurticOut => new QaurticOut();

    public static IEasingEquation QuarticInOut => new QuarticInOut();

    public static IEasingEquation QuinticIn => new QuinticIn();

    public static IEasingEquation QuinticOut => new QuinticOut();

    public static IEasingEquation QuinticInOut => new QuinticInOut();

    public static IEasingEquation SineIn => new SineIn();

    public static IEasingEquation SineOut => new SineOut();

    public static IEasingEquation SineInOut => new SineInOut();

    public static IEasingEquation CircIn => new CircIn();

    public static IEasingEquation CircOut => new CircOut();

    public static IEasingEquation CircInOut => new CircInOut();

    public static IEasingEquation ExpoIn => new ExpoIn();

    public static IEasingEquation ExpoOut => new ExpoOut();

    public static IEasingEquation ExpoInOut => new ExpoInOut();

    /// <summary>
    /// Swings past the ends: ElasticOut gets to about 1.34 before it settles at 1.
    /// </summary>
    public static IEasingEquation ElasticIn => new ElasticIn();

    public static IEasingEquation ElasticOut => new ElasticOut();

    public static IEasingEquation ElasticInOut => new ElasticInOut();

    /// <summary>
    /// Draws back before it goes: BackIn stands at -0.375 at half the time.
    /// </summary>
    public static IEasingEquation BackIn => new BackIn();

    public static IEasingEquation BackOut => new BackOut();

    public static IEasingEquation BackInOut => new BackInOut();

    /// <summary>
    /// Stays between 0 and 1, unlike Elastic and Back.
    /// </summary>
    public static IEasingEquation BounceIn => new BounceIn();

    public static IEasingEquation BounceOut => new BounceOut();

    public static IEasingEquation BounceInOut => new BounceInOut();

    /// <summary>
    /// The curve alone decides the values; nothing here makes it begin at 0 or end at 1.
    /// </summary>
    public static IEasingEquation AnimationCurve(Curve animationCurve) => new AnimationCurve(animationCurve);
}
