using System.Numerics;

namespace Halix;

public static class UIUtilities
{
    /// <summary>What pop-ups that fill a phone are scaled by on larger screens.</summary>
    public const float PhoneScaleFactor = 0.65f;

    public static Vector2 GetUIScale(bool isPhone) => new(isPhone ? 1 : PhoneScaleFactor);
}
