namespace Halix;

/// <summary>Takes a scroll view to a place between its ends, along one axis.</summary>
public abstract class ScrollRectTarget : Component
{
    [Authored]
    public ScrollView? ScrollRect { get; set; }

    /// <summary>From 0 at the left or the bottom to 1.</summary>
    public float NormalizedTarget { get; private set; }

    public void SetTarget(float value)
    {
        NormalizedTarget = Math.Clamp(value, 0, 1);
        if (ScrollRect.IsAlive())
            Move(ScrollRect);
    }

    protected abstract void Move(ScrollView view);
}

public sealed class HorizontalScrollRectTarget : ScrollRectTarget
{
    protected override void Move(ScrollView view) => view.HorizontalNormalizedPosition = NormalizedTarget;
}
