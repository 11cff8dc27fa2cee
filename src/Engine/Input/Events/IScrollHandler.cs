namespace Engine.Input.Events;

public interface IScrollHandler
{
    void OnScroll(PointerEventData eventData);
}
