namespace Engine.Input.Events;

/// <summary>The end of a press, wherever the pointer is by then.</summary>
public interface IPointerUpHandler
{
    void OnPointerUp(PointerEventData eventData);
}
