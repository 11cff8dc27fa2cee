/*
 * Computes the world box around graphics by walking down the transforms and widening one shared
 * pair of corners. Children that are switched off are skipped with all that is below them.
 */
using System.Numerics;
using Engine.Geometry;
using Engine.Objects;

namespace Engine.Ui;

public sealed partial class RectTransform
{
    /// <summary>The box in the world around the rectangles of all graphics on it and below; none without any.</summary>
    public Box? GraphicsBounds
    {
        get
        {
            // The corners start inside out, so the first graphic replaces both; if none is met,
            // min stays above max and the result is null.
            var (min, max) = (new Vector3(float.PositiveInfinity), new Vector3(float.NegativeInfinity));
            if (Object.ActiveInHierarchy)
                IncludeGraphics(this, ref min, ref max);
            return min.X <= max.X ? Box.FromMinMax(min, max) : null;
        }
    }

    private static void IncludeGraphics(Transform place, ref Vector3 min, ref Vector3 max)
    {
        if (place is RectTransform { Graphic: not null } part)
        {
            var matrix = part.LocalToWorld;
            var area = part.rect;
            var center = Vector3.Transform(new Vector3(area.Center, 0), matrix);
            // Absolute axes give the half extents of a turned rectangle: 100 by 20, turned by 90
            // degrees, reaches 10 along x and 50 along y.
            var right = Vector3.Abs(new Vector3(matrix.M11, matrix.M12, matrix.M13)) * (area.Width / 2);
            var up = Vector3.Abs(new Vector3(matrix.M21, matrix.M22, matrix.M23)) * (area.Height / 2);
            (min, max) = (Vector3.Min(min, center - right - up), Vector3.Max(max, center + right + up));
        }

        foreach (var child in place.Children)
        {
            if (child.Object.ActiveSelf)
                IncludeGraphics(child, ref min, ref max);
        }
    }
}
