namespace Engine.Input.Events;

public interface IBeginDragHandler
{
    void OnBeginDrag(PointerEventData eventData);
}
