/*
 * Walks the raw verbs of a Skia path and writes each as an SVG command with absolute coordinates.
 * Skia keeps circular arcs as conics, so Arc recovers radius and direction from a conic's three
 * points and its weight. Text rounds and formats each number on the way.
 */
using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Tool.Art;

/// <summary>Writes an outline as short path data. All its rounded parts come from circles, so they become arcs again.</summary>
internal static class PathText
{
    public static string Write(SKPath path)
    {
        var text = new StringBuilder();
        var points = new SKPoint[4];
        using var iterator = path.CreateRawIterator();
        for (var verb = iterator.Next(points); verb != SKPathVerb.Done; verb = iterator.Next(points))
        {
            text.Append(verb switch
            {
                SKPathVerb.Move => "M" + Text(points[0]),
                SKPathVerb.Line => "L" + Text(points[1]),
                SKPathVerb.Quad => "Q" + Text(points[1]) + " " + Text(points[2]),
                SKPathVerb.Conic => Arc(points[0], points[1], points[2], iterator.ConicWeight()),
                SKPathVerb.Cubic => "C" + Text(points[1]) + " " + Text(points[2]) + " " + Text(points[3]),
                _ => "Z",
            });
        }

        return text.ToString();
    }

    /// <param name="weight">The cosine of half the arc's angle.</param>
    private static string Arc(SKPoint from, SKPoint corner, SKPoint to, float weight)
    {
        // The distance is the radius times the tangent of the half angle, so dividing by that
        // tangent gives the radius: distance 10 and weight 0.7071, a quarter circle, yield 10.
        var radius = Text(SKPoint.Distance(from, corner) * weight / MathF.Sqrt(1 - weight * weight));
        var (before, after) = (corner - from, to - corner);
        // With y growing downwards, a positive cross product is a clockwise turn.
        var sweep = before.X * after.Y > before.Y * after.X ? 1 : 0;
        return $"A{radius} {radius} 0 0 {sweep} {Text(to)}";
    }

    private static string Text(SKPoint point) => Text(point.X) + " " + Text(point.Y);

    /// <summary>
    /// Adding 0 turns a negative zero into a plain one; -0.04 would otherwise print as -0.
    /// </summary>
    private static string Text(float number) => (MathF.Round(number, 1) + 0f).ToString("0.#", CultureInfo.InvariantCulture);
}
