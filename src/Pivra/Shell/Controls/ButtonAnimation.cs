/*
 * Maps button animation values to animator parameter names, which ButtonBehaviour looks up before
 * it checks, sets or resets a trigger.
 */
namespace Halix;

/// <summary>The names of the triggers that a button's animator may take.</summary>
public static class ButtonAnimation
{
    private static readonly Dictionary<ButtonAnimationEnum, string> _animationKeys = new()
    {
        [ButtonAnimationEnum.None] = "",
        [ButtonAnimationEnum.RegularPressed] = "isPressed_Reg",
        [ButtonAnimationEnum.RegularReleased] = "isReleased_Reg",
        [ButtonAnimationEnum.LargePressed] = "isPressed_Lrg",
        [ButtonAnimationEnum.LargeReleased] = "isReleased_Lrg",
        [ButtonAnimationEnum.Default] = "Normal",
    };

    /// <summary>
    /// Throws for a value missing from the table, so a new enum member needs an entry there.
    /// </summary>
    public static string GetKey(ButtonAnimationEnum value) => _animationKeys[value];
}
