using System.Collections;
using Modules.Common.Extensions;

namespace Halix;

/// <summary>Expands and collapses a height along a curve. What it is asked while it moves is dropped.</summary>
public abstract class HeightAnimationController : UiComponent
{
    private float _progress;
    private bool _isAnimating;

    [Authored]
    public float CollapsedHeight { get; set; } = 300;

    [Authored]
    public float ExpandedHeight { get; set; } = 800;

    [Authored]
    public float Duration { get; set; } = 1;

    [Authored]
    public Curve Curve { get; set; } = Easing.InOut;

    /// <summary>Changes when it is asked, not when it has arrived.</summary>
    public bool IsExpanded { get; private set; }

    /// <summary>Whether it writes its height again when it is asked for the state that it is in.</summary>
    protected abstract bool Repeats { get; }

    public void Expand(bool immediate) => Change(expanded: true, immediate);

    public void Collapse(bool immediate) => Change(expanded: false, immediate);

    protected abstract void SetHeight(float height);

    private void Change(bool expanded, bool immediate)
    {
        if (_isAnimating || (IsExpanded == expanded && !Repeats))
            return;

        IsExpanded = expanded;
        if (immediate || !Object.ActiveInHierarchy)
            Apply(expanded ? 1 : 0);
        else
            StartRoutine(DoPlayAnimation(reverse: !expanded));
    }

    private IEnumerator DoPlayAnimation(bool reverse)
    {
        var target = reverse ? 0f : 1f;
        _isAnimating = true;
        try
        {
            while (!_progress.Approximately(target))
            {
                var step = Duration > 0 ? World.Clock.Delta / Duration : 1;
                Apply(Math.Clamp(_progress + (reverse ? -step : step), 0, 1));
                yield return null;
            }
        }
        finally
        {
            Apply(target);
            _isAnimating = false;
        }
    }

    private void Apply(float progress)
    {
        _progress = progress;
        SetHeight(CollapsedHeight + (ExpandedHeight - CollapsedHeight) * Curve.At(progress));
    }
}

public sealed class RectTransformAnimationController : HeightAnimationController
{
    protected override bool Repeats => false;

    protected override void SetHeight(float height) => RectTransform.SetSizeDeltaHeight(height);
}
