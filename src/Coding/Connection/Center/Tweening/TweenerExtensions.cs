/*
 * Starts tweens on graphics, images and transforms and leaves them to run. The overloads without a
 * start value read the current one and call the overload that takes it, which gives Run a tweener
 * type and an action that writes the value. Run does the common work: it checks the target, jumps
 * to the end when there is no time, and otherwise starts a new tweener. Nothing is returned to
 * stop a tween by, and a second one on the same property doesn't end the first.
 */
using System.Numerics;
using Modules.ConnectionCenter.Tweening.Model;

namespace Modules.ConnectionCenter.Tweening;

/// <summary>
/// Each comes with a start value and without, and then begins where the target stands. Without a duration the end is written
/// and told at once. A target that is missing, or destroyed on the way, gets nothing more, and the completion isn't called.
/// </summary>
internal static class TweenerExtensions
{
    /// <summary>
    /// In seconds. Run takes a shorter duration, zero and negative ones included, as none at all.
    /// </summary>
    private const float Instant = 0.001f;

    /// <summary>
    /// The colour is read anew at each step and only its alpha replaced, so changes made to its
    /// other parts in the meantime are kept.
    /// </summary>
    public static void TweenFade(this Graphic? graphic, float startValue, float endValue, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<FloatTweener, float>(graphic, startValue, endValue, duration, value => graphic!.Color = graphic.Color.WithAlpha(value), onComplete, easingEquation);

    public static void TweenFade(this Graphic? graphic, float endValue, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        // Checked here as well as in Run, because the colour is read before Run is reached.
        if (graphic.IsAlive())
            graphic.TweenFade(SoundColor(graphic).A, endValue, duration, onComplete, easingEquation);
    }

    /// <summary>
    /// Writes the whole colour, alpha included, and so competes with a fade on the same graphic.
    /// </summary>
    public static void TweenColor(this Graphic? graphic, Color startColor, Color endColor, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<ColorTweener, Color>(graphic, startColor, endColor, duration, value => graphic!.Color = value, onComplete, easingEquation);

    public static void TweenColor(this Graphic? graphic, Color endColor, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (graphic.IsAlive())
            graphic.TweenColor(SoundColor(graphic), endColor, duration, onComplete, easingEquation);
    }

    /// <summary>
    /// A negative duration writes the end at once, as with fades and colours; the tweens of
    /// transforms take its absolute value.
    /// </summary>
    public static void TweenFillAmount(this Image? image, float startValue, float endValue, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<FloatTweener, float>(image, startValue, endValue, duration, value => image!.FillAmount = value, onComplete, easingEquation);

    public static void TweenFillAmount(this Image? image, float endValue, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (image.IsAlive())
            image.TweenFillAmount(image.FillAmount, endValue, duration, onComplete, easingEquation);
    }

    /// <summary>
    /// Abs makes a duration of -0.3 run for 0.3 seconds, where Run would otherwise jump to the end.
    /// </summary>
    public static void TweenLocalScale(this Transform? transform, Vector3 startScale, Vector3 endScale, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<Vector3Tweener, Vector3>(transform, startScale, endScale, MathF.Abs(duration), value => transform!.LocalScale = value, onComplete, easingEquation);

    public static void TweenLocalScale(this Transform? transform, Vector3 endScale, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (transform.IsAlive())
            transform.TweenLocalScale(transform.LocalScale, endScale, duration, onComplete, easingEquation);
    }

    public static void TweenMove(this Transform? transform, Vector3 startPosition, Vector3 endPosition, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<Vector3Tweener, Vector3>(transform, startPosition, endPosition, MathF.Abs(duration), value => transform!.Position = value, onComplete, easingEquation);

    public static void TweenMove(this Transform? transform, Vector3 endPosition, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (transform.IsAlive())
            transform.TweenMove(transform.Position, endPosition, duration, onComplete, easingEquation);
    }

    /// <summary>
    /// The ends go in as degrees and become a rotation only when a value is written, so a way of
    /// more than 180 degrees isn't cut short.
    /// </summary>
    public static void TweenEulerAngles(this RectTransform? rect, Vector3 start, Vector3 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<Vector3Tweener, Vector3>(rect, start, end, MathF.Abs(duration), value => rect!.Rotation = EulerAngles.ToRotation(value), onComplete, easingEquation);

    public static void TweenEulerAngles(this RectTransform? rect, Vector3 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        // The start is read as 0 up to 360 degrees: a turn of -10 counts as 350, so an end of 0
        // lies 350 degrees away and an end of 360 only 10.
        if (rect.IsAlive())
            rect.TweenEulerAngles(EulerAngles.Of(rect.Rotation), end, duration, onComplete, easingEquation);
    }

    public static void TweenAnchoredPosition(this RectTransform? rect, Vector2 start, Vector2 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<Vector2Tweener, Vector2>(rect, start, end, MathF.Abs(duration), value => rect!.AnchoredPosition = value, onComplete, easingEquation);

    public static void TweenAnchoredPosition(this RectTransform? rect, Vector2 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (rect.IsAlive())
            rect.TweenAnchoredPosition(rect.AnchoredPosition, end, duration, onComplete, easingEquation);
    }

    /// <summary>
    /// Leads one corner of the anchors; moving both takes TweenAnchorMax beside it.
    /// </summary>
    public static void TweenAnchorMin(this RectTransform? rect, Vector2 start, Vector2 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<Vector2Tweener, Vector2>(rect, start, end, MathF.Abs(duration), value => rect!.AnchorMin = value, onComplete, easingEquation);

    public static void TweenAnchorMin(this RectTransform? rect, Vector2 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (rect.IsAlive())
            rect.TweenAnchorMin(rect.AnchorMin, end, duration, onComplete, easingEquation);
    }

    public static void TweenAnchorMax(this RectTransform? rect, Vector2 start, Vector2 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null) =>
        Run<Vector2Tweener, Vector2>(rect, start, end, MathF.Abs(duration), value => rect!.AnchorMax = value, onComplete, easingEquation);

    public static void TweenAnchorMax(this RectTransform? rect, Vector2 end, float duration, Action? onComplete = null, IEasingEquation? easingEquation = null)
    {
        if (rect.IsAlive())
            rect.TweenAnchorMax(rect.AnchorMax, end, duration, onComplete, easingEquation);
    }

    /// <summary>Even a wait of no time ends only with the next pass.</summary>
    public static void TweenWait(float time, Action? onComplete) => new FloatTweener().OverSeconds(time).Start(0, 0, static _ => { }, onComplete);

    /// <summary>
    /// The target is looked at only when the time is over, so it may be missing or destroyed during
    /// the wait. Overlapping calls each take effect at their own time, and the last to run out
    /// decides.
    /// </summary>
    public static void TweenActive(this EngineObject? thing, bool isOn, float timeToTakeEffect, Action? onComplete = null) => TweenWait(timeToTakeEffect, () =>
    {
        if (!thing.IsAlive())
            return;

        thing.SetActive(isOn);
        onComplete?.Invoke();
    });

    /// <summary>
    /// An alpha of NaN would stay NaN in whatever is reckoned from it, so it is set to 0, on the
    /// graphic as well. The assignment also yields the new colour as the result.
    /// </summary>
    private static Color SoundColor(Graphic graphic) => float.IsNaN(graphic.Color.A) ? graphic.Color = graphic.Color.WithAlpha(0) : graphic.Color;

    /// <summary>
    /// TTweener decides how values of T are mixed, and new() lets each call make a tweener of its
    /// own.
    /// </summary>
    private static void Run<TTweener, T>(Component? target, T start, T end, float duration, Action<T> write, Action? onComplete, IEasingEquation? easing)
        where TTweener : Tweener<T>, new()
    {
        if (!target.IsAlive())
            return;

        if (duration < Instant)
        {
            write(end);
            onComplete?.Invoke();
            return;
        }

        var tweener = new TTweener().OverSeconds(duration);
        // Without an easing the tweener keeps its default, SineInOut.
        if (easing is not null)
            tweener.EvaluatedBy(easing);

        tweener.Start(start, end, value =>
        {
            // Asked at each step, since the target may be destroyed on the way. Stop puts the step
            // back to 0, so Update leaves before the completion, even when this was the last step.
            if (target.IsAlive())
                write(value);
            else
                tweener.Stop();
        }, onComplete);
    }
}
