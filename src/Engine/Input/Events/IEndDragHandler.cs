namespace Engine.Input.Events;

public interface IEndDragHandler
{
    void OnEndDrag(PointerEventData eventData);
}
