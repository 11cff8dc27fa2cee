using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>A shape in a size and a colour, somewhere in space: what is drawn, and what may be in the way.</summary>
internal sealed class Solid
{
    public Solid(Shape shape, Vector3 half, Vector3 paint, Matrix4x4 toWorld)
    {
        (Shape, Half, Paint, ToWorld) = (shape, half, paint, toWorld);
        Matrix4x4.Invert(toWorld, out var toOwn);
        ToOwn = toOwn;
        Corners = [.. Enumerable.Range(0, 8).Select(i => Vector3.Transform(half * new Vector3((i & 1) * 2 - 1, (i & 2) - 1, (i & 4) / 2 - 1), toWorld))];
        Bounds = Bounds.Around(Corners);
    }

    public Shape Shape { get; }

    public Vector3 Half { get; }

    public Vector3 Paint { get; }

    public Matrix4x4 ToWorld { get; }

    public Matrix4x4 ToOwn { get; }

    public Vector3[] Corners { get; }

    public Bounds Bounds { get; }

    /// <summary>The brick that it shows; none for a piece of cable.</summary>
    public Brick? Brick { get; init; }

    public Mood Mood { get; init; }

    public float DistanceTo(Vector3 point) => Shape.Distance(Vector3.Transform(point, ToOwn), Half);

    public Solid Moved(Matrix4x4 by) => new(Shape, Half, Paint, ToWorld * by) { Brick = Brick, Mood = Mood };

    public bool Overlaps(Solid other) => Meets(other, -0.1f);

    public bool Touches(Solid other) => Meets(other, 0.04f);

    private bool Meets(Solid other, float within) =>
        Bounds.Within(other.Bounds).Grown(within).Lattice(0.25f).Any(point => DistanceTo(point) < within && other.DistanceTo(point) < within);
}
