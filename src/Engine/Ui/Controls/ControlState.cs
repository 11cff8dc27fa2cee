/*
 * Lists the states of a control; Resting, being 0, is the default.
 */
namespace Engine.Ui.Controls;

public enum ControlState
{
    Resting,
    Hovered,
    Pressed,
    Disabled,
}
