using System.Numerics;

namespace Halix;

/// <summary>A row within a list. It scrolls sideways; a drag or the wheel up or down moves the list, as if the row weren't there.</summary>
public sealed class TemplateRow : ScrollView
{
    private bool isWayOpen;

    private ScrollView? Outer => Transform.Parent?.Object.GetComponentInParent<ScrollView>();

    public override void OnBeginDrag(PointerEventData eventData)
    {
        isWayOpen = true;
        base.OnBeginDrag(eventData);
    }

    /// <summary>Only the first one tells which way it goes.</summary>
    public override void OnDrag(PointerEventData eventData)
    {
        if (isWayOpen && IsUpOrDown(eventData.Position - eventData.PressPosition) && Outer is { } list)
        {
            OnEndDrag(eventData);
            eventData.Dragged = list.Object;
            list.OnBeginDrag(eventData);
        }
        else
        {
            base.OnDrag(eventData);
        }

        isWayOpen = false;
    }

    public override void OnScroll(PointerEventData eventData)
    {
        if (IsUpOrDown(eventData.ScrollDelta) && Outer is { } list)
            list.OnScroll(eventData);
        else
            base.OnScroll(eventData);
    }

    private static bool IsUpOrDown(Vector2 way) => MathF.Abs(way.Y) > MathF.Abs(way.X);
}
