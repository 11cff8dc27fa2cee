using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>A solid at one of its points.</summary>
/// <param name="Normal">The way that its shape faces there.</param>
/// <param name="Relief">The same with the facets of the diamonds, which are too shallow to throw shadows.</param>
internal readonly record struct Surface(Vector3 Paint, Vector3 Normal, Vector3 Relief)
{
    private const float DiamondReach = 0.15f;

    public static Surface Of(Solid solid, Vector3 point)
    {
        var at = Vector3.Transform(point, solid.ToOwn);
        var normal = Vector3.Normalize(Probe(new(1, -1, -1)) + Probe(new(-1, -1, 1)) + Probe(new(-1, 1, -1)) + Probe(Vector3.One) + new Vector3(1e-9f));
        var paint = solid.Shape.Print?.Invoke(at, solid.Half, solid.Paint, solid.Mood) ?? solid.Paint;
        var facet = solid.Shape.HasDiamonds ? Facet(solid, at, normal) : Vector3.Zero;
        return new Surface(
            facet == Vector3.Zero ? paint : paint * 0.8f,
            Vector3.TransformNormal(normal, solid.ToWorld),
            Vector3.TransformNormal(Vector3.Normalize(normal + 0.12f * facet), solid.ToWorld));

        Vector3 Probe(Vector3 way) => way * solid.Shape.Distance(at + 0.006f * way, solid.Half);
    }

    /// <summary>The way to the middle of the diamond in which a point lies; zero outside of them.</summary>
    private static Vector3 Facet(Solid solid, Vector3 at, Vector3 normal)
    {
        var side = Vector3.Round(normal);
        if (side.LengthSquared() != 1 || Vector3.Dot(side, normal) < 0.9999f)
            return Vector3.Zero;

        var cells = Vector3.Truncate(2 * solid.Half);
        var inCells = at + cells / 2;
        var toMiddle = (Vector3.Round(inCells - new Vector3(0.5f)) + new Vector3(0.5f) - inCells) * (Vector3.One - Vector3.Abs(side));
        var isInDiamond = Vector3.Sum(Vector3.Abs(toMiddle)) < DiamondReach;
        var hasRoom = isInDiamond && solid.Shape.Distance(at + toMiddle - 0.24f * side, solid.Half) < -0.22f
            && Vector3.GreaterThanOrEqualAll(cells + Vector3.Abs(side), Vector3.One);
        return hasRoom ? Vector3.CopySign(Vector3.One - Vector3.Abs(side), toMiddle) : Vector3.Zero;
    }
}
