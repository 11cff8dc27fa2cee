namespace Engine.Input.Events;

/// <summary>A key was struck or text typed while it was selected.</summary>
public interface ITypeHandler
{
    void OnType(TypeEventData eventData);
}
