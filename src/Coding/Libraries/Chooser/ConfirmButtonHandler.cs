using Modules.Common.Extensions;

namespace Programming;

/// <summary>Slides a button up from below its anchor, and down again.</summary>
public sealed class ConfirmButtonHandler : UiComponent
{
    private Routine? slide;

    public void SetVisibility(bool visible)
    {
        StopRoutine(slide);
        slide = null;
        var (start, target) = (RectTransform.AnchoredPosition.Y, visible ? 0 : -RectTransform.SizeDelta.Y);
        if (start.Approximately(target))
            return;

        var helper = AnimationHelper.Instance;
        var curve = visible ? helper.WindowShowCurve : helper.WindowHideCurve;
        slide = StartRoutine(helper.CreateAnimation(null, Move, null, curve, AnimationHelper.DefaultAnimationTime));

        void Move(float progress) => RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { Y = float.Lerp(start, target, progress) };
    }
}
