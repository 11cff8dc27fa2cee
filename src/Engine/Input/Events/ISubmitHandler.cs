namespace Engine.Input.Events;

/// <summary>Enter was pressed while it was selected, or code acts as if.</summary>
public interface ISubmitHandler
{
    void OnSubmit(EventData eventData);
}
