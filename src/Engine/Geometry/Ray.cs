using System.Numerics;

namespace Engine.Geometry;

/// <summary>A straight way through the world.</summary>
/// <param name="Direction">Of length 1.</param>
/// <param name="IsLine">Whether it also meets what lies behind its origin.</param>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction, bool IsLine = false)
{
    public Vector3 PointAt(float distance) => Origin + Direction * distance;
}
