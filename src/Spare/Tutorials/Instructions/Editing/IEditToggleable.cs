/*
 * Gives an element the controller whose edit mode event it subscribes to.
 */
namespace BuildingInstructions.UI;

public interface IEditToggleable
{
    void SetEditToggle(IEditableController controller);
}
