/*
 * Describes a box by its least and greatest corners, and builds, grows, intersects and samples
 * such boxes.
 */
using System.Numerics;

namespace Tool.Models.Bricks;

/// <summary>A box along the axes.</summary>
internal readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Size => Max - Min;

    public Vector3 Middle => (Min + Max) / 2;

    /// <summary>
    /// Starts inside out, so that the first point sets both corners. Without points it stays so,
    /// with Min above Max.
    /// </summary>
    public static Bounds Around(IEnumerable<Vector3> points) => points.Aggregate(
        new Bounds(new(float.MaxValue), new(float.MinValue)),
        (bounds, point) => new Bounds(Vector3.Min(bounds.Min, point), Vector3.Max(bounds.Max, point)));

    public static Bounds Around(IEnumerable<Solid> solids) => Around(solids.SelectMany(solid => solid.Corners));

    public Bounds Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>
    /// Boxes that don't meet give a Min above Max on some axis, for which Lattice yields nothing.
    /// </summary>
    public Bounds Within(Bounds other) => new(Vector3.Max(Min, other.Min), Vector3.Min(Max, other.Max));

    /// <summary>The points in it whose coordinates are multiples of the step.</summary>
    public IEnumerable<Vector3> Lattice(float step)
    {
        // The step must be positive. From 0.3 to 1.2 by 0.5 gives 0.5 and 1.
        for (var x = MathF.Ceiling(Min.X / step) * step; x <= Max.X; x += step)
        {
            for (var y = MathF.Ceiling(Min.Y / step) * step; y <= Max.Y; y += step)
            {
                for (var z = MathF.Ceiling(Min.Z / step) * step; z <= Max.Z; z += step)
                    yield return new Vector3(x, y, z);
            }
        }
    }
}
