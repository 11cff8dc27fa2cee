namespace Engine.Input.Events;

public interface IPointerExitHandler
{
    void OnPointerExit(PointerEventData eventData);
}
