/*
 * Tells apart the play canvas and the four controls of the widget panel.
 */
namespace Programming;

public enum UIBlockType
{
    PlayCanvas = 0,
    Joystick = 1,
    Slider = 2,
    Button = 3,
    Counter = 4,
}
