using System.Numerics;
using Engine.Objects;

namespace Engine.Input.Events;

/// <summary>Turns what a pointer does in a frame into events, and follows what the handlers wrote into its data.</summary>
internal sealed class PointerSteps(EventSystem events)
{
    private readonly LastClick lastClick = new(events);

    public void Run(PointerEventData pointer, in PointerReading reading)
    {
        pointer.Delta = reading.Position - pointer.Position;
        pointer.Position = reading.Position;
        pointer.ScrollDelta = reading.Scroll;
        Look(pointer, reading);
        Hover(pointer, pointer.Hit?.Object);

        if (pointer.Delta != Vector2.Zero)
            Move(pointer);
        if (reading.WentDown)
            Press(pointer, reading.ClickCount);
        if (reading.WentUp)
            Release(pointer, reading.IsLost);
        if (reading.Scroll != Vector2.Zero)
            SendUpwards(EventKinds.Scroll, pointer.Hit?.Object, pointer);
        if (reading.IsGone)
            Hover(pointer, null);
        pointer.IsGone = reading.IsGone;
    }

    public void MissClick(Vector2 position) => lastClick.Note(null, position);

    /// <summary>Ends whatever the pointer is at.</summary>
    public void Cancel(PointerEventData pointer)
    {
        Release(pointer, isLost: true);
        Hover(pointer, null);
    }

    private static void Send(EventKind kind, EngineObject? target, PointerEventData pointer)
    {
        pointer.IsUsed = false;
        kind.Send(target, pointer);
    }

    private static void SendUpwards(EventKind kind, EngineObject? from, PointerEventData pointer) =>
        Send(kind, EventKind.FindHandler(from, kind), pointer);

    private static void Hover(PointerEventData pointer, EngineObject? hit)
    {
        var entered = EventKind.FindHandler(hit, EventKinds.Enter) ?? EventKind.FindHandler(hit, EventKinds.Exit);
        var left = pointer.Entered;
        if (entered == left)
            return;

        Send(EventKinds.Exit, left, pointer);
        pointer.Entered = entered;
        Send(EventKinds.Enter, entered, pointer);
    }

    /// <summary>A pointer at rest sees the same as before while nothing has changed its place or its look.</summary>
    private void Look(PointerEventData pointer, in PointerReading reading)
    {
        var stamp = events.World.PlacementStamp + events.World.DrawingStamp;
        if (pointer.SeenAt == stamp && pointer.Delta == Vector2.Zero && !reading.IsAction)
            return;
        pointer.SeenAt = stamp;
        pointer.Hit = events.FindHit(pointer.Position);
    }

    /// <summary>A press that belongs to the last click is told of only if a drag comes of it.</summary>
    private void Press(PointerEventData pointer, int clickCount)
    {
        var hit = pointer.Hit?.Object;
        pointer.PressPosition = pointer.Position;
        pointer.PressHit = pointer.Hit;
        pointer.ClickCount = clickCount;
        pointer.IsEligibleForClick = true;
        pointer.UsesDragThreshold = true;
        pointer.ClickHandler = EventKind.FindHandler(hit, EventKinds.Click);
        if (lastClick.Claims(pointer))
            (pointer.IsHeldBack, pointer.IsEligibleForClick) = (true, false);
        else
            TellOfPress(pointer);
    }

    private void TellOfPress(PointerEventData pointer)
    {
        lastClick.Forget();
        var hit = pointer.PressHit?.Object;
        pointer.IsHeldBack = false;
        pointer.Pressed = EventKind.FindHandler(hit, EventKinds.Down) ?? EventKind.FindHandler(hit, EventKinds.Up) ?? pointer.ClickHandler;
        pointer.Dragged = EventKind.FindHandler(hit, EventKinds.Drag) ?? EventKind.FindHandler(hit, EventKinds.BeginDrag, EventKinds.EndDrag);

        if (events.Selected != null && events.Selected != EventKind.FindHandler(hit, EventKinds.Select))
            events.Select(null);
        Send(EventKinds.Down, pointer.Pressed, pointer);
        Send(EventKinds.PotentialDrag, pointer.Dragged, pointer);
    }

    private void Move(PointerEventData pointer)
    {
        if (pointer.Dragged == null && !pointer.IsHeldBack)
            return;

        if (!pointer.IsDragging)
        {
            if (pointer.UsesDragThreshold && Vector2.Distance(pointer.Position, pointer.PressPosition) < events.DragThreshold)
                return;
            BeginDrag(pointer);
        }

        if (!IsStillDragging(pointer))
            return;
        LeavePressed(pointer);
        Send(EventKinds.Drag, pointer.Dragged, pointer);
        IsStillDragging(pointer);
    }

    /// <summary>The drag begins where the press was, although the pointer has moved on.</summary>
    private void BeginDrag(PointerEventData pointer)
    {
        var (position, delta, hit) = (pointer.Position, pointer.Delta, pointer.Hit);
        (pointer.Position, pointer.Delta, pointer.Hit) = (pointer.PressPosition, Vector2.Zero, pointer.PressHit);
        if (pointer.IsHeldBack)
            TellOfPress(pointer);
        pointer.IsDragging = true;
        Send(EventKinds.BeginDrag, pointer.Dragged, pointer);
        (pointer.Position, pointer.Delta, pointer.Hit) = (position, delta, hit);
    }

    private static bool IsStillDragging(PointerEventData pointer) => pointer.IsDragging &= pointer.Dragged != null;

    /// <summary>Dragging another object than the pressed one, like the list under a button, ends the press.</summary>
    private static void LeavePressed(PointerEventData pointer)
    {
        if (pointer.ClickHandler != pointer.Dragged)
            pointer.IsEligibleForClick = false;
        if (pointer.Pressed == pointer.Dragged)
            return;

        pointer.IsEligibleForClick = false;
        var pressed = pointer.Pressed;
        pointer.Pressed = null;
        Send(EventKinds.Up, pressed, pointer);
    }

    private void Release(PointerEventData pointer, bool isLost)
    {
        pointer.IsLost = isLost;
        pointer.IsEligibleForClick &= !isLost;
        Send(EventKinds.Up, pointer.Pressed, pointer);
        if (pointer.IsEligibleForClick && pointer.ClickHandler.IsAlive() && pointer.ClickHandler == EventKind.FindHandler(pointer.Hit?.Object, EventKinds.Click))
        {
            lastClick.Note(pointer.ClickHandler, pointer.Position);
            Send(EventKinds.Click, pointer.ClickHandler, pointer);
        }

        if (pointer.IsDragging)
            Send(EventKinds.EndDrag, pointer.Dragged, pointer);

        pointer.Pressed = pointer.Dragged = pointer.ClickHandler = null;
        pointer.IsDragging = pointer.IsEligibleForClick = pointer.IsHeldBack = false;
    }
}
