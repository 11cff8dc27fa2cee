using System.Numerics;

namespace Engine.Geometry;

/// <summary>An upright box in the world.</summary>
public readonly record struct Box(Vector3 Center, Vector3 Size)
{
    public Vector3 Extents => Size / 2;

    public Vector3 Min => Center - Extents;

    public Vector3 Max => Center + Extents;

    /// <summary>As it is seen along the z axis.</summary>
    public Rect Front => new(Min.X, Min.Y, Size.X, Size.Y);

    public static Box FromMinMax(Vector3 min, Vector3 max) => new((min + max) / 2, max - min);

    /// <summary>The smallest box around this one and a point.</summary>
    public Box Including(Vector3 point) => FromMinMax(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public Box Including(Box other) => Including(other.Min).Including(other.Max);

    /// <param name="distance">To where the ray enters; 0 when it begins inside.</param>
    public bool TryHit(in Ray ray, out float distance)
    {
        var (enter, leave) = (ray.IsLine ? float.NegativeInfinity : 0, float.PositiveInfinity);
        for (var axis = 0; axis < 3; axis++)
        {
            var (start, step) = (ray.Origin[axis], ray.Direction[axis]);
            if (step == 0 && (start < Min[axis] || start > Max[axis]))
                leave = float.NegativeInfinity;
            if (step == 0)
                continue;

            var (one, other) = ((Min[axis] - start) / step, (Max[axis] - start) / step);
            enter = MathF.Max(enter, MathF.Min(one, other));
            leave = MathF.Min(leave, MathF.Max(one, other));
        }

        distance = enter;
        return enter <= leave;
    }
}
