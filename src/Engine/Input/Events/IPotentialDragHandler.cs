namespace Engine.Input.Events;

/// <summary>With the press, when a drag may follow.</summary>
public interface IPotentialDragHandler
{
    void OnInitializePotentialDrag(PointerEventData eventData);
}
