/*
 * Adds pulling to refresh to a list whose rows can be dragged, and tells when a drag begins and
 * ends. OnBeginDrag notes the starting point, OnDrag measures from there, and refreshRequested
 * limits it to one request in a drag.
 */
using System.Numerics;
using Modules.Common.Lists;

namespace Modules.ConnectionCenter.Internal;

internal sealed class DevicesScrollRect : DraggableScrollRect, IDevicesScrollRect
{
    /// <summary>
    /// Negative because downward movement lowers Y.
    /// </summary>
    private const float DRAG_REFRESH_THRESHOLD = -120;

    private bool refreshRequested;
    private Vector2 dragBegan;

    public event Action? RefreshRequested;

    public event Action<IReadOnlyList<IDraggableView>>? NewElementOrder
    {
        add => OnNewElementOrder += value;
        remove => OnNewElementOrder -= value;
    }

    public event Action? DraggingBegan;

    public event Action? DraggingEnded;

    public override void OnBeginDrag(PointerEventData eventData)
    {
        DraggingBegan?.Invoke();
        (refreshRequested, dragBegan) = (false, eventData.Position);
        base.OnBeginDrag(eventData);
    }

    public override void OnDrag(PointerEventData eventData)
    {
        base.OnDrag(eventData);
        // Below 1 the list isn't at its top, and the pull merely scrolls. The base goes first, so
        // that this is the position after the move.
        if (refreshRequested || VerticalNormalizedPosition < 1)
            return;

        var way = eventData.Position - dragBegan;
        // A way of (50, -130) asks for a refresh; (150, -130) doesn't, as it goes more sideways
        // and is a swipe of a row.
        refreshRequested = way.Y <= DRAG_REFRESH_THRESHOLD && MathF.Abs(way.Y) >= MathF.Abs(way.X);
        if (refreshRequested)
            RefreshRequested?.Invoke();
    }

    public override void OnEndDrag(PointerEventData eventData)
    {
        DraggingEnded?.Invoke();
        base.OnEndDrag(eventData);
    }
}
