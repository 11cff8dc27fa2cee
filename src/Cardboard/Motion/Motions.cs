using System.Numerics;
using Engine.Animation;

namespace Cardboard;

/// <summary>The ways in which things move.</summary>
public static class Motions
{
    /// <summary>Seconds for an answer to a press.</summary>
    public const float Quick = 0.15f;

    /// <summary>Seconds for things that come and go.</summary>
    public const float Usual = 0.25f;

    /// <summary>Seconds for a way across the screen.</summary>
    public const float Slow = 0.4f;

    /// <summary>Starts and ends at rest. Like all curves here it runs from (0, 0) to (1, 1).</summary>
    public static readonly Curve Gentle = Easing.InOut;

    /// <summary>Starts fast and settles.</summary>
    public static readonly Curve Arriving = Easing.Out;

    /// <summary>Goes a little too far and comes back.</summary>
    public static readonly Curve Springy = Easing.Overshoot;

    /// <summary>Needs a canvas group on what it moves.</summary>
    /// <param name="path">From the animator's object down; none means that object.</param>
    public static Motion Fade(string path = "") => Motion.Of<CanvasGroup>("Alpha", path, Gentle, static (group, shown) => group.Alpha = shown);

    /// <summary>A fade that begins a frame or two late, for what is large and newly built: building and first drawing then don't fall into one frame.</summary>
    public static Motion LateFade() =>
        Motion.Of<CanvasGroup>("Alpha", "", Curve.EaseInOut(0.15f, 0, 1, 1), static (group, shown) => group.Alpha = shown);

    /// <summary>Grows from a little smaller, with a spring.</summary>
    public static Motion Pop(string path = "", float from = 0.7f) =>
        Motion.Of<Transform>("Scale", path, Springy, (thing, shown) => thing.LocalScale = new Vector3(float.Lerp(from, 1, shown)));

    /// <summary>Holds down what has a <see cref="Sinking"/>.</summary>
    public static Motion Press(string path = "") => Motion.Of<Sinking>("Push", path, Arriving, static (thing, pushed) => thing.Push = pushed);
}
