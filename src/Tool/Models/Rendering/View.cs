using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>A direction to look from, without perspective.</summary>
/// <param name="Turn">Degrees from the front toward the right.</param>
/// <param name="Tilt">Degrees above the table.</param>
internal sealed record View(float Turn, float Tilt)
{
    /// <summary>Leads from the model to the eye.</summary>
    public Vector3 Toward { get; } = Direction(Turn, Tilt);

    public Vector3 Right { get; } = Direction(Turn + 90, 0);

    public Vector3 Down { get; } = Direction(Turn, Tilt - 90);

    /// <summary>How far to the right, down and near a point is, in cells.</summary>
    public Vector3 Project(Vector3 point) => new(Vector3.Dot(point, Right), Vector3.Dot(point, Down), Vector3.Dot(point, Toward));

    public Bounds Project(IEnumerable<Solid> solids) => Bounds.Around(solids.SelectMany(solid => solid.Corners).Select(Project));

    private static Vector3 Direction(float turn, float tilt)
    {
        var (across, ahead) = MathF.SinCos(float.DegreesToRadians(turn));
        var (up, level) = MathF.SinCos(float.DegreesToRadians(tilt));
        return new Vector3(across * level, up, ahead * level);
    }
}
