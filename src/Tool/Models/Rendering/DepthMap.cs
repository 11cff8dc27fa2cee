using System.Numerics;
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>Which solid each pixel of a frame meets first, and how near. It serves the eye, and every light.</summary>
internal sealed class DepthMap
{
    public const short Nothing = -1;

    private const int RowsInBand = 32;
    private const int MostSteps = 48;

    public DepthMap(IReadOnlyList<Solid> solids, Frame frame)
    {
        Frame = frame;
        Nearness = new float[frame.Width * frame.Height];
        Owners = new short[Nearness.Length];
        Array.Fill(Nearness, float.MinValue);
        Array.Fill(Owners, Nothing);

        var nearestFirst = solids
            .Select((solid, index) => (Solid: solid, Index: (short)index, Pixels: Bounds.Around(solid.Corners.Select(frame.ToPixel))))
            .OrderByDescending(entry => entry.Pixels.Middle.Z)
            .ToList();
        Parallel.For(0, frame.Height / RowsInBand + 1, band =>
        {
            var rows = new Bounds(new(0, band * RowsInBand, 0), new(frame.Width - 1, Math.Min(frame.Height, (band + 1) * RowsInBand) - 1, 0));
            foreach (var (solid, index, pixels) in nearestFirst)
                Trace(solid, index, pixels.Within(rows));
        });
    }

    public Frame Frame { get; }

    public float[] Nearness { get; }

    /// <summary>Places in the list of solids, row by row from the top.</summary>
    public short[] Owners { get; }

    /// <summary>How much of a point is seen from here, from 0 to 1.</summary>
    public float Sees(Vector3 point)
    {
        var pixel = Frame.ToPixel(point) - new Vector3(0.5f, 0.5f, -0.7f / Frame.Scale);
        if (pixel.X < 0 || pixel.Y < 0 || pixel.X >= Frame.Width - 1 || pixel.Y >= Frame.Height - 1)
            return 1;

        var (x, y) = ((int)pixel.X, (int)pixel.Y);
        var (at, right) = (y * Frame.Width + x, pixel.X - x);
        return float.Lerp(Row(at), Row(at + Frame.Width), pixel.Y - y);

        float Row(int first) => (Nearness[first] < pixel.Z ? 1 - right : 0) + (Nearness[first + 1] < pixel.Z ? right : 0);
    }

    /// <summary>Each ray steps through the solid's box by the distance that is surely free.</summary>
    private void Trace(Solid solid, short index, Bounds pixels)
    {
        // The nudge keeps a ray along an axis from dividing by zero.
        var ray = Vector3.TransformNormal(-Frame.View.Toward, solid.ToOwn) + new Vector3(1e-7f);
        var (perRay, reach) = (Vector3.One / ray, solid.Half / Vector3.Abs(ray));
        var toNextPixel = Vector3.TransformNormal(Frame.View.Right / Frame.Scale, solid.ToOwn);
        var (distanceTo, half, closeEnough) = (solid.Shape.Distance, solid.Half, 0.2f / Frame.Scale);
        for (var y = (int)pixels.Min.Y; y <= pixels.Max.Y; y++)
        {
            var rowStart = Vector3.Transform(Frame.ToPoint(0, y, 0), solid.ToOwn);
            for (var x = (int)pixels.Min.X; x <= pixels.Max.X; x++)
            {
                var (start, at) = (rowStart + toNextPixel * x, y * Frame.Width + x);
                var (enters, leaves) = (-start * perRay - reach, -start * perRay + reach);
                var depth = float.MaxNative(enters.X, float.MaxNative(enters.Y, enters.Z));
                var end = float.MinNative(float.MinNative(leaves.X, leaves.Y), float.MinNative(leaves.Z, -Nearness[at]));
                for (var step = 0; depth < end; step++)
                {
                    var distance = distanceTo(start + ray * depth, half);
                    if (distance < closeEnough || step == MostSteps)
                    {
                        (Nearness[at], Owners[at]) = (-depth, index);
                        break;
                    }

                    depth += distance;
                }
            }
        }
    }
}
