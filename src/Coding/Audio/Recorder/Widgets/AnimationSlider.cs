/*
 * Moves a slider to a value over a fixed time, or at once, and tells its listeners when it gets
 * there. AnimateToValue stops any earlier run, and both of its ways end in Arrive. While it moves,
 * the caller's tick callback is the one that hears of the steps.
 */
using System.Collections;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>A slider that can also go to a value by itself.</summary>
public sealed class AnimationSlider : Slider
{
    private const float AnimationTime = 0.3f;

    private Routine? animationRoutine;

    public bool IsAnimating => animationRoutine is { IsDone: false };

    public void SetValue(float value, bool sendCallback) => Set(value, sendCallback);

    /// <summary>Listeners hear only of its arrival, and of nothing when it is there already.</summary>
    public void AnimateToValue(float target, Action? onEachAnimationTick, Curve curve, Action? onAnimationCompleted, bool doAnimate)
    {
        // Two routines would otherwise set the value in turns. The completion callback of the
        // stopped one isn't called.
        StopAnimation();
        if (target.Approximately(Value))
            onAnimationCompleted?.Invoke();
        else if (doAnimate)
            animationRoutine = StartRoutine(Animate(target, onEachAnimationTick, curve, onAnimationCompleted));
        else
            Arrive(target, onAnimationCompleted);
    }

    /// <summary>It stays where it is.</summary>
    public void StopAnimation()
    {
        StopRoutine(animationRoutine);
        animationRoutine = null;
    }

    private IEnumerator Animate(float target, Action? onEachAnimationTick, Curve curve, Action? onAnimationCompleted)
    {
        var start = Value;
        for (var t = 0f; t < 1;)
        {
            // A frame of 0.15 seconds adds 0.5, so two ticks fill the 0.3 seconds. A long frame
            // can carry t past 1; Arrive then sets the exact target.
            t += World.Clock.Delta / AnimationTime;
            SetWithoutEvent(float.Lerp(start, target, curve.At(t)));
            onEachAnimationTick?.Invoke();
            yield return null;
        }

        // Cleared before the listeners are told, as they may ask IsAnimating or start another
        // animation, which clearing it later would lose.
        animationRoutine = null;
        Arrive(target, onAnimationCompleted);
    }

    private void Arrive(float target, Action? onAnimationCompleted)
    {
        SetWithoutEvent(target);
        Tell(Value);
        onAnimationCompleted?.Invoke();
    }
}
