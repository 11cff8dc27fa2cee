/*
 * Show activates the view before it scales the child from 0 to 1; Hide scales it back and calls
 * base.Hide only at the end, so the view stays active while it shrinks.
 */
using Modules.Common.Mvp;
using Programming;

namespace ZIB.Customization.Views;

/// <summary>Its first child grows out of nothing, and shrinks back twice as fast. The last request wins.</summary>
internal abstract class GrowingView : View
{
    private const float ShowTime = 0.15f;

    private Routine? routine;

    public override void Show(Action? onComplete)
    {
        ShowImmediate();
        Animate(UpdateScale, onComplete, ShowTime);
    }

    public override void Hide(Action? onComplete)
    {
        if (Object.ActiveInHierarchy)
            Animate(progress => UpdateScale(1 - progress), () => base.Hide(onComplete), ShowTime / 2);
        else
            base.Hide(onComplete);
    }

    private void Animate(Action<float> onProgress, Action? onComplete, float seconds)
    {
        // Stopping also drops the old completion, so a Show during a Hide is not followed by
        // base.Hide.
        StopRoutine(routine);
        routine = StartRoutine(AnimationHelper.Instance.CreateAnimation(null, onProgress, onComplete, seconds));
    }

    private void UpdateScale(float scale) => Transform.Children[0].Scaled(scale);
}
