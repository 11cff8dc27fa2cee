using System.Globalization;
using SkiaSharp;

namespace Tool.Art;

/// <summary>The strokes and areas that all pictures are made of. Angles are in degrees, clockwise, from the top.</summary>
internal static class Pen
{
    /// <summary>The usual stroke. None is thinner than 6: at 40 pixels that is two and a half.</summary>
    public const float Width = 7;

    private static readonly SKTypeface Letters = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", "Roboto-Black.ttf"));

    /// <summary>A stroke with round ends along the path data of a drawing.</summary>
    public static Figure Line(string path, float width = Width) => Stroke(SKPath.ParseSvgPathData(path), width);

    /// <summary>The inside of a path, its corners rounded.</summary>
    public static Figure Area(string path, float rounding = 3)
    {
        var outline = SKPath.ParseSvgPathData(path + "Z");
        using var paint = new SKPaint { Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 2 * rounding, StrokeJoin = SKStrokeJoin.Round };
        return Bright((rounding > 0 ? paint.GetFillPath(outline) : outline).Simplify());
    }

    public static Figure Disc(float x, float y, float radius) => Area(Text($"M{x - radius} {y}a{radius} {radius} 0 0 1 {2 * radius} 0a{radius} {radius} 0 0 1 {-2 * radius} 0"), 0);

    /// <param name="radius">Up to the middle of the stroke.</param>
    public static Figure Ring(float x, float y, float radius, float width = Width) => Disc(x, y, radius + width / 2) - Disc(x, y, radius - width / 2);

    public static Figure Box(float x, float y, float width, float height, float rounding = 6) =>
        Area(Text($"M{x + rounding} {y + rounding}h{width - 2 * rounding}v{height - 2 * rounding}h{2 * rounding - width}"), rounding);

    /// <summary>A box's outline; the measures go to the middle of the stroke.</summary>
    public static Figure Frame(float x, float y, float width, float height, float rounding = 6, float stroke = Width) =>
        Box(x - stroke / 2, y - stroke / 2, width + stroke, height + stroke, rounding + stroke / 2)
        - Box(x + stroke / 2, y + stroke / 2, width - stroke, height - stroke, Math.Max(rounding - stroke / 2, 0.1f));

    /// <summary>From one angle to another; clockwise when the second is larger.</summary>
    public static Figure Arc(float x, float y, float radius, float from, float to, float width = Width) => Line(ArcPath(x, y, radius, from, to), width);

    /// <summary>An arc with a head at its end.</summary>
    public static Figure ArcArrow(float x, float y, float radius, float from, float to, float width = Width, float head = 11)
    {
        var sense = Math.Sign(to - from);
        var (tipX, tipY) = At(x, y, radius, to);
        // The head turns with the curve: its middle, not its tip, lies along the arc's end.
        return Arc(x, y, radius, from, to, width) | Head(tipX, tipY, to + 90 * sense + sense * Degrees(head / radius) / 2, head);
    }

    /// <summary>A straight arrow; the coordinates are its end and the point where its head begins.</summary>
    public static Figure Arrow(float fromX, float fromY, float toX, float toY, float width = Width, float head = 11) =>
        Line(Text($"M{fromX} {fromY}L{toX} {toY}"), width) | Head(toX, toY, Degrees(MathF.Atan2(toX - fromX, fromY - toY)), head);

    /// <summary>A triangle whose back lies at a point.</summary>
    public static Figure Head(float x, float y, float direction, float size)
    {
        const float rounding = 2;
        var (half, length) = (size - rounding, size * 1.5f - rounding);
        return Area(Text($"M{x - half} {y}h{2 * half}L{x} {y - length}"), rounding).Turn(direction, x, y);
    }

    public static Figure Polygon(float x, float y, float radius, int corners, float rounding = 3, float turn = 0) =>
        Area("M" + string.Join('L', Enumerable.Range(0, corners).Select(corner => Text(At(x, y, radius - rounding, turn + 360f * corner / corners)))), rounding);

    /// <summary>Letters or digits, their middle at a point.</summary>
    public static Figure Word(string text, float x, float y, float height)
    {
        using var font = new SKFont(Letters, 100);
        using var capital = font.GetTextPath("H");
        var outline = font.GetTextPath(text).Simplify();
        var bounds = outline.TightBounds;
        var middle = capital.TightBounds;
        var scale = height / middle.Height;
        var matrix = SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(scale, scale)).PreConcat(SKMatrix.CreateTranslation(-bounds.MidX, -middle.MidY));
        outline.Transform(in matrix);
        return Bright(outline);
    }

    public static (float X, float Y) At(float x, float y, float radius, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
        return (x + radius * sin, y - radius * cos);
    }

    private static string ArcPath(float x, float y, float radius, float from, float to)
    {
        var middle = (from + to) / 2;
        var sweep = to > from ? 1 : 0;
        return Text($"M{Text(At(x, y, radius, from))}A{radius} {radius} 0 0 {sweep} {Text(At(x, y, radius, middle))}A{radius} {radius} 0 0 {sweep} {Text(At(x, y, radius, to))}");
    }

    private static Figure Stroke(SKPath path, float width)
    {
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        return Bright(paint.GetFillPath(path).Simplify());
    }

    private static Figure Bright(SKPath path) => new(path, new SKPath());

    private static float Degrees(float radians) => radians * 180 / MathF.PI;

    private static string Text((float X, float Y) point) => Text($"{point.X} {point.Y}");

    private static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
}
