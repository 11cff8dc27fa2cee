namespace Engine.Input.Events;

public interface IPointerDownHandler
{
    void OnPointerDown(PointerEventData eventData);
}
