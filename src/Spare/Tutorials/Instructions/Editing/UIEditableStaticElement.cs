/*
 * Lets a static element be moved while edit mode is on. The mode decides both whether its image
 * takes hits and whether ChangePosition has an effect.
 */
using System.Numerics;

namespace BuildingInstructions.UI;

public sealed class UIEditableStaticElement : UIStaticElement, IDragHandler, IEditToggleable
{
    private bool inEditMode;

    /// <summary>It only keeps the drag from what lies around it.</summary>
    public void OnDrag(PointerEventData eventData)
    {
    }

    public void SetEditToggle(IEditableController controller) => controller.OnEditModeToggled += isOn => inEditMode = Image.TakesHits = isOn;

    public void ChangePosition(Vector2 delta)
    {
        // Moves the picture first, then stores the position it has reached.
        if (inEditMode && Element is not null)
            Element.Position = Picture.AnchoredPosition += delta;
    }
}
