namespace Programming;

/// <summary>The kinds of event that a pinch brings.</summary>
internal static class MyPinchEvents
{
    public static EventKind OnPinchStartEventHandler { get; } = new EventKind<IPinchHandler, PinchEventData>((handler, data) => handler.OnPinchStart(data));

    public static EventKind OnPinchEventHandler { get; } = new EventKind<IPinchHandler, PinchEventData>((handler, data) => handler.OnPinch(data));

    public static EventKind OnPinchEndEventHandler { get; } = new EventKind<IPinchHandler, PinchEventData>((handler, data) => handler.OnPinchEnd(data));
}
