namespace Engine.Input.Events;

public interface IDeselectHandler
{
    void OnDeselect(EventData eventData);
}
