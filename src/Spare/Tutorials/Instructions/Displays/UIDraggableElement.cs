/*
 * Lets a pointer drag an element by adding each converted drag delta to its anchored position.
 */
namespace BuildingInstructions.UI;

public sealed class UIDraggableElement : UiComponent, IDragHandler
{
    public void OnDrag(PointerEventData eventData) => RectTransform.AnchoredPosition += UIBuildingInstructionsUtility.GetDelta(eventData.Delta);
}
