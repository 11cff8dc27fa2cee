using System.Numerics;
using Cardboard;

namespace Halix;

/// <summary>The kit's motions as modifiers. Each leads forwards from not there to there, and waits to be played.</summary>
public static class ShellMotions
{
    /// <summary>What has faded away takes no hits only if <see cref="UICanvasGroupModifier.BlockRaycastWhenVisible"/> is set.</summary>
    public static UICanvasGroupModifier Fade(this Component thing, float seconds = Motions.Usual) =>
        thing.Modifier<UICanvasGroupModifier, float>(from: 0, to: 1, seconds, Motions.Gentle);

    public static UIScaleModifier Pop(this Component thing, float from = 0.7f, float seconds = Motions.Usual) =>
        thing.Modifier<UIScaleModifier, float>(from, to: 1, seconds, Motions.Springy);

    /// <summary>Comes in from some way off, y upwards, to where it has been placed.</summary>
    public static UITranslateModifier Slide(this Component thing, float fromX = 0, float fromY = 0, float seconds = Motions.Usual)
    {
        var home = thing.Object.Place().AnchoredPosition;
        return thing.Modifier<UITranslateModifier, Vector2>(home + new Vector2(fromX, fromY), home, seconds, Motions.Gentle);
    }

    /// <summary>Calls for a tap again and again, once these are played.</summary>
    public static List<UIModifier> Beckoning(this Component thing) =>
    [
        thing.With<UIRotationModifier>(made => (made.To, made.Curve, made.Duration, made.Delay, made.IsLoopable, made.DelayInLoop) = (14, Easing.Shake, 0.7f, 0.6f, true, true)),
        thing.With<UIScaleModifier>(made => (made.From, made.To, made.Curve, made.Duration, made.Delay, made.IsLoopable, made.DelayInLoop) = (1, 1.2f, Easing.ThereAndBack, 0.7f, 0.6f, true, true)),
    ];

    private static T Modifier<T, TValue>(this Component thing, TValue from, TValue to, float seconds, Curve curve)
        where T : CurveModifier<TValue>, new()
        where TValue : struct => thing.With<T>(modifier =>
    {
        modifier.From = from;
        modifier.To = to;
        modifier.Duration = seconds;
        modifier.Curve = curve;
    });
}
