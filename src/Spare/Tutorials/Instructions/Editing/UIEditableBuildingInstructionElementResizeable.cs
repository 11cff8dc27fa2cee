/*
 * Adds to the resizeable instruction element a flag that follows the controller's edit mode and
 * can be read from outside.
 */
namespace BuildingInstructions.UI;

public sealed class UIEditableBuildingInstructionElementResizeable : UIBuildingInstructionElementResizeable, IEditToggleable
{
    public bool EditModeEnabled { get; private set; }

    public void SetEditToggle(IEditableController controller) => controller.OnEditModeToggled += isOn => EditModeEnabled = isOn;
}
