/*
 * Collects a drag's offsets in a buffer and, when the drag ends, turns their sum into one
 * direction for the listener.
 */
using System.Numerics;

namespace Halix;

/// <summary>Tells in which of four directions a drag went, from where it began to where it spent its last moments.</summary>
public sealed class UIInputCatcher : Component, IBeginDragHandler, IDragHandler, IEndDragHandler
{
    public Action<SwipeDirection>? onSwipeCaught;

    private const int DRAG_BUFFER_SIZE = 10;

    private readonly DragBuffer _dragBuffer = new(DRAG_BUFFER_SIZE);
    /// <summary>
    /// Set only when a drag begins, so each buffered entry is the whole way from the start, not a
    /// step.
    /// </summary>
    private Vector2 _lastTouchPos;

    public enum SwipeDirection
    {
        Up = 0,
        Down = 1,
        Left = 2,
        Right = 3,
    }

    public void OnBeginDrag(PointerEventData eventData)
    {
        // The sum is dropped here; the call matters only for what it does to the buffer.
        _dragBuffer.TakeSum();
        _lastTouchPos = eventData.Position;
    }

    public void OnDrag(PointerEventData eventData) => _dragBuffer.Add(eventData.Position - _lastTouchPos);

    public void OnEndDrag(PointerEventData eventData)
    {
        OnDrag(eventData);
        var way = _dragBuffer.TakeSum();
        onSwipeCaught?.Invoke(DirectionOf(way));
    }

    private static SwipeDirection DirectionOf(Vector2 way)
    {
        // A tie counts as vertical: (30, -20) gives Right, (20, 20) gives Up, and no movement
        // gives Down.
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            return way.X > 0 ? SwipeDirection.Right : SwipeDirection.Left;
        return way.Y > 0 ? SwipeDirection.Up : SwipeDirection.Down;
    }
}
