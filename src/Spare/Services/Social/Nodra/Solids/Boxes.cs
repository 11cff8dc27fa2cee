using System.Numerics;

namespace Kivo.Nodra;

internal static class Boxes
{
    /// <exception cref="InvalidOperationException">There is none.</exception>
    public static Box Union(this IEnumerable<Box> boxes) => boxes.Aggregate((all, box) => all.Including(box));

    /// <summary>Empty at the origin when there is no point.</summary>
    public static Box Around(IEnumerable<Vector3> points) => points.Select(point => new Box(point, Vector3.Zero)).DefaultIfEmpty().Union();
}
