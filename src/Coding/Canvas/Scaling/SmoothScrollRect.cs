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

        var way = WayOf(eventData.ScrollDelta);
        Velocity += way * SpeedByNotch * ScrollSensitivity;
        MoveContent(Content.AnchoredPosition + way);
    }

    /// <summary>Turned up or to the left, the wheel leads back to the beginning. A view that scrolls only one way takes the larger part of the turn for it.</summary>
    private Vector2 WayOf(Vector2 notches)
    {
        var isSideways = MathF.Abs(notches.X) > MathF.Abs(notches.Y);
        return (IsHorizontal, IsVertical) switch
        {
            (false, true) => new Vector2(0, isSideways ? notches.X : -notches.Y),
            (true, false) => new Vector2(isSideways ? -notches.X : notches.Y, 0),
            _ => -notches,
        };
    }
}
