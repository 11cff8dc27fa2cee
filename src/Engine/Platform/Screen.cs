using System.Numerics;
using Engine.Geometry;

namespace Engine.Platform;

/// <param name="Width">In pixels.</param>
/// <param name="Height">In pixels.</param>
/// <param name="Dpi">Pixels to the inch, or 0 when nobody knows.</param>
/// <param name="SafeArea">The part, in pixels from the lower left, that no notch and no rounded corner hides.</param>
public readonly record struct Screen(int Width, int Height, float Dpi, Rect SafeArea)
{
    public Screen(int width, int height, float dpi)
        : this(width, height, dpi, new Rect(0, 0, width, height))
    {
    }

    public Vector2 Size => new(Width, Height);
}
