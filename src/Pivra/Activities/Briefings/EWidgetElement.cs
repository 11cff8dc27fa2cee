namespace Halix;

public enum EWidgetElement
{
    None = 0,
    Joystick = 1,
    Slider = 2,
    Button = 3,
}
