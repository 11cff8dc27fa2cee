using System.Numerics;

namespace Engine.Geometry;

/// <summary>A half line through the world, as a pointer sees it through a camera.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 PointAt(float distance) => Origin + Direction * distance;
}
