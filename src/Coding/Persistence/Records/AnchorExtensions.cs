/*
 * Turns an anchor into a point of the unit square, with x growing to the right and y upwards:
 * TopRight gives (1, 1), Bottom gives (0.5, 0). A value outside the enum, as a cast can make,
 * throws.
 */
using System.Numerics;

namespace Programming.Persistence;

internal static class AnchorExtensions
{
    /// <summary>As a share of the width and height, counted from the bottom left.</summary>
    public static Vector2 GetNormalisedPosition(this AnchorPosition anchor) => anchor switch
    {
        AnchorPosition.Center => new(0.5f, 0.5f),
        AnchorPosition.Left => new(0, 0.5f),
        AnchorPosition.Right => new(1, 0.5f),
        AnchorPosition.Top => new(0.5f, 1),
        AnchorPosition.Bottom => new(0.5f, 0),
        AnchorPosition.TopLeft => new(0, 1),
        AnchorPosition.TopRight => new(1, 1),
        AnchorPosition.BottomLeft => new(0, 0),
        AnchorPosition.BottomRight => new(1, 0),
        _ => throw new ArgumentOutOfRangeException(nameof(anchor), anchor, "There is no such anchor."),
    };
}
