namespace Programming;

/// <summary>What two fingers do. When the pinch ends, neither is known any more.</summary>
public sealed class PinchEventData(EventSystem? eventSystem, PointerEventData? touchData0 = null, PointerEventData? touchData1 = null)
    : EventData(eventSystem)
{
    public PointerEventData? TouchData0 => touchData0;

    public PointerEventData? TouchData1 => touchData1;
}
