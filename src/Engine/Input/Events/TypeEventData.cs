namespace Engine.Input.Events;

public sealed class TypeEventData(EventSystem? eventSystem, KeyStroke stroke) : EventData(eventSystem)
{
    public KeyStroke Stroke => stroke;
}
