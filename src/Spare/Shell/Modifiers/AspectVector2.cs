using System.Numerics;

namespace Halix;

/// <summary>A place, and the shape of screen that it was chosen for.</summary>
public record struct AspectVector2(Vector2 Vector, AspectVector2.AspectRatio Ratio)
{
    public enum AspectRatio : byte
    {
        FourByThree = 0,
        SixteenByNine = 1,
    }

    public float Aspect { get; set; }

    public readonly float GetAspect() => Ratio == AspectRatio.FourByThree ? 4f / 3 : 16f / 9;
}
