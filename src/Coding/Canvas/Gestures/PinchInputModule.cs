namespace Programming;

/// <summary>Makes pinches of two fingers, besides all usual events. A finger that stays when the other lifts goes on to pan.</summary>
internal sealed class PinchInputModule : PointerInputModule
{
    private State state;

    private enum State
    {
        None = 0,
        Drag = 1,
        Pinch = 2,
    }

    protected override void Process()
    {
        base.Process();

        var touchCount = World.Input.TouchScreen.DownCount;
        if (touchCount > 1 && ZoomInteractionHandler.Instance?.CanZoom() == true)
            Pinch();
        else if (state == State.Drag && touchCount == 1)
            SendToPan(EventKinds.Drag, PointerOf(TouchAt(0)));
        else if (state == State.Drag)
            EndDrag();
        else if (state == State.Pinch)
            EndPinch(touchCount);
    }

    private static void SendToPan(EventKind kind, PointerEventData pointer) => kind.Send(PanInteractionHandler.Instance.Object, pointer);

    private static void SendToZoom(EventKind kind, PinchEventData pinch) => kind.Send(ZoomInteractionHandler.Instance.Object, pinch);

    private void Pinch()
    {
        var kind = state == State.Pinch ? MyPinchEvents.OnPinchEventHandler : MyPinchEvents.OnPinchStartEventHandler;
        state = State.Pinch;
        SendToZoom(kind, new PinchEventData(EventSystem, PointerOf(TouchAt(0)), PointerOf(TouchAt(1))));
    }

    private void EndPinch(int touchCount)
    {
        SendToZoom(MyPinchEvents.OnPinchEndEventHandler, new PinchEventData(EventSystem));
        if (touchCount != 1)
        {
            EndDrag();
            return;
        }

        state = State.Drag;
        SendToPan(EventKinds.BeginDrag, PointerOf(TouchAt(0)));
    }

    private void EndDrag()
    {
        state = State.None;
        SendToPan(EventKinds.EndDrag, new PointerEventData(EventSystem));
    }

    /// <summary>The finger that landed first, or second, of those that are on the screen.</summary>
    private Touch TouchAt(int index)
    {
        foreach (var touch in World.Input.TouchScreen.Touches)
        {
            if (touch.IsDown && index-- == 0)
                return touch;
        }

        throw new ArgumentOutOfRangeException(nameof(index), "There are fewer fingers on the screen.");
    }
}
