namespace Engine.Input.Events;

/// <summary>It is the selected object from now on.</summary>
public interface ISelectHandler
{
    void OnSelect(EventData eventData);
}
