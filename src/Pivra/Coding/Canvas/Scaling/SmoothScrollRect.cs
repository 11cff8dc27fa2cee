using System.Numerics;

namespace Programming;

/// <summary>A scroll view that the wheel pushes, so that it glides on.</summary>
public class SmoothScrollRect : ScrollView
{
    private const float SpeedByNotch = 200;

    public override void OnScroll(PointerEventData eventData)
    {
        if (!IsActiveAndEnabled || !Content.IsAlive())
            return;

        var delta = AlongOneDirection(eventData.ScrollDelta * new Vector2(1, -1));
        Velocity += delta * SpeedByNotch * ScrollSensitivity;
        MoveContent(Content.AnchoredPosition + delta);
    }

    /// <summary>A view that scrolls only one way takes the larger part of the turn for it.</summary>
    private Vector2 AlongOneDirection(Vector2 delta)
    {
        var (x, y) = (MathF.Abs(delta.X), MathF.Abs(delta.Y));
        return (IsHorizontal, IsVertical) switch
        {
            (false, true) => new Vector2(0, x > y ? delta.X : delta.Y),
            (true, false) => new Vector2(-(y > x ? delta.Y : delta.X), 0),
            _ => delta,
        };
    }
}
