namespace Engine.Input.Events;

public interface IDragHandler
{
    void OnDrag(PointerEventData eventData);
}
