/*
 * Selects the trigger name that ButtonAnimation.GetKey looks up for a button.
 */
namespace Halix;

public enum ButtonAnimationEnum
{
    None = 0,
    RegularPressed = 1,
    RegularReleased = 2,
    LargePressed = 3,
    LargeReleased = 4,
    Default = 5,
}
