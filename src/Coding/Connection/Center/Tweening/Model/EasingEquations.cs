/*
 * Holds the formulas that lead from p, a share of the time, to a share of the way. Apart from
 * AnimationCurve, they go from 0 at p = 0 to 1 at p = 1, up to rounding. An Out form is its In
 * form turned round, 1 - In(1 - p). An InOut form joins the two at 0.5, each squeezed into half
 * the time and half the way, so a change to one form has to be carried into the others.
 */
namespace Modules.ConnectionCenter.Tweening.Model;

internal sealed class Linear() : EasingEquation(p => p);

internal sealed class QuadraticIn() : EasingEquation(p => p * p);

internal sealed class QuadraticOut() : EasingEquation(p => -(p - 2) * p);

internal sealed class QuadraticInOut() : EasingEquation(p => p < 0.5f ? 2 * p * p : 4 * p - 2 * p * p - 1);

internal sealed class CubicIn() : EasingEquation(Cube);

internal sealed class CubicOut() : EasingEquation(p => Cube(p - 1) + 1);

internal sealed class CubicInOut() : EasingEquation(p => p < 0.5f ? 4 * Cube(p) : 0.5f * Cube(2 * p - 2) + 1);

internal sealed class QuarticIn() : EasingEquation(Fourth);

/// <summary>
/// Subtracts where cubic and quintic add, because an even power loses the sign of p - 1: at 0.5 it
/// is 1 - 0.0625 = 0.9375.
/// </summary>
internal sealed class QaurticOut() : EasingEquation(p => 1 - Fourth(p - 1));

internal sealed class QuarticInOut() : EasingEquation(p => p < 0.5f ? 8 * Fourth(p) : 1 - 8 * Fourth(p - 1));

internal sealed class QuinticIn() : EasingEquation(Fifth);

internal sealed class QuinticOut() : EasingEquation(p => Fifth(p - 1) + 1);

internal sealed class QuinticInOut() : EasingEquation(p => p < 0.5f ? 16 * Fifth(p) : 0.5f * Fifth(2 * p - 2) + 1);

internal sealed class SineIn() : EasingEquation(p => (float)(Math.Sin((p - 1) * MathF.PI * 0.5f) + 1));

internal sealed class SineOut() : EasingEquation(p => (float)Math.Sin(p * Math.PI * 0.5));

internal sealed class SineInOut() : EasingEquation(p => (float)(0.5 * (1 - Math.Cos(p * Math.PI))));

/// <summary>
/// Needs p within 0 to 1, as the root of a negative number is NaN; Tweener clamps its step to that
/// range. At 0.6 it gives 1 - 0.8 = 0.2.
/// </summary>
internal sealed class CircIn() : EasingEquation(p => (float)(1 - Math.Sqrt(1 - p * p)));

internal sealed class CircOut() : EasingEquation(p => (float)Math.Sqrt((2 - p) * p));

internal sealed class CircInOut() : EasingEquation(p => (float)(0.5 * (p < 0.5f ? 1 - Math.Sqrt(1 - 4 * p * p) : Math.Sqrt(-(2 * p - 3) * (2 * p - 1)) + 1)));

/// <summary>
/// The power alone would start at about 0.001 and not at 0, so the start is set by hand, as the end
/// is in ExpoOut.
/// </summary>
internal sealed class ExpoIn() : EasingEquation(p => p == 0 ? 0 : (float)double.Exp2(10 * (p - 1)));

internal sealed class ExpoOut() : EasingEquation(p => p == 1 ? 1 : (float)(1 - double.Exp2(-10 * p)));

internal sealed class ExpoInOut() : EasingEquation(p => p is 0 or 1 ? p : (float)(p < 0.5f ? 0.5 * double.Exp2(20 * p - 10) : 1 - 0.5 * double.Exp2(10 - 20 * p)));

internal sealed class ElasticIn() : EasingEquation(p => (float)(Swing(p) * double.Exp2(10 * (p - 1))));

/// <summary>
/// With p + 1 the wave begins at its peak of 1, which makes the start 1 - 1 = 0.
/// </summary>
internal sealed class ElasticOut() : EasingEquation(p => (float)(1 - Swing(p + 1) * double.Exp2(-10 * p)));

internal sealed class ElasticInOut() : EasingEquation(p => (float)(0.5 * (p < 0.5f ? Swing(2 * p) * double.Exp2(20 * p - 10) : 2 - Swing(2 * p) * double.Exp2(10 - 20 * p))));

internal sealed class BackIn() : EasingEquation(Back);

internal sealed class BackOut() : EasingEquation(p => 1 - Back(1 - p));

/// <summary>
/// At 0.25 it stands at -0.1875, and at 0.75 at 1.1875.
/// </summary>
internal sealed class BackInOut() : EasingEquation(p => p < 0.5f ? 0.5f * Back(2 * p) : 1 - 0.5f * Back(2 - 2 * p));

internal sealed class BounceIn() : EasingEquation(p => 1 - Bounce(1 - p));

internal sealed class BounceOut() : EasingEquation(Bounce);

internal sealed class BounceInOut() : EasingEquation(p => p < 0.5f ? 0.5f * (1 - Bounce(1 - 2 * p)) : 0.5f * Bounce(2 * p - 1) + 0.5f);

internal sealed class AnimationCurve(Curve animationCurve) : EasingEquation(animationCurve.At);
