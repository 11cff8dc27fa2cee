using SkiaSharp;

namespace Tool.Art;

/// <summary>
/// A pictogram on a grid of 96 units, made of two areas: a bright one for what the picture says and a pale one for what
/// stands behind it. Figures are put together like cut paper, and never change.
/// </summary>
internal sealed class Figure(SKPath bright, SKPath pale)
{
    /// <summary>How far things that lie over each other stay apart, so that they can be told apart in a single colour.</summary>
    private const float Gap = 4.5f;

    public SKPath Bright { get; } = bright;

    public SKPath Pale { get; } = pale;

    public SKRect Bounds => Outline.TightBounds;

    private SKPath Outline => Bright.Op(Pale, SKPathOp.Union);

    /// <summary>Lays one over the other, with a gap around it.</summary>
    public static Figure operator +(Figure below, Figure above) => (below - above.Grow(Gap)) | above;

    /// <summary>Makes one piece of both.</summary>
    public static Figure operator |(Figure one, Figure other)
    {
        var bright = one.Bright.Op(other.Bright, SKPathOp.Union);
        return new Figure(bright, one.Pale.Op(other.Pale, SKPathOp.Union).Op(bright, SKPathOp.Difference));
    }

    /// <summary>Cuts a hole.</summary>
    public static Figure operator -(Figure figure, Figure hole)
    {
        var cut = hole.Outline;
        return new Figure(figure.Bright.Op(cut, SKPathOp.Difference), figure.Pale.Op(cut, SKPathOp.Difference));
    }

    /// <summary>What both cover.</summary>
    public static Figure operator &(Figure figure, Figure window)
    {
        var kept = window.Outline;
        return new Figure(figure.Bright.Op(kept, SKPathOp.Intersect), figure.Pale.Op(kept, SKPathOp.Intersect));
    }

    public Figure InPale() => new(new SKPath(), Outline);

    /// <summary>Its outline, wider on all sides, with round corners.</summary>
    public Figure Grow(float width)
    {
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * width, StrokeJoin = SKStrokeJoin.Round };
        return new Figure(paint.GetFillPath(Outline).Op(Outline, SKPathOp.Union), new SKPath());
    }

    /// <summary>Rounds the corners that stick out. What is thinner than twice the radius gets lost.</summary>
    public Figure Soften(float radius)
    {
        using var paint = new SKPaint { Style = SKPaintStyle.Stroke, StrokeWidth = 2 * radius, StrokeJoin = SKStrokeJoin.Round };
        return new Figure(Outline.Op(paint.GetFillPath(Outline), SKPathOp.Difference), new SKPath()).Grow(radius);
    }

    public Figure Move(float x, float y) => Change(SKMatrix.CreateTranslation(x, y));

    public Figure Scale(float factor, float x = 48, float y = 48) => Change(SKMatrix.CreateScale(factor, factor, x, y));

    /// <summary>Clockwise, in degrees.</summary>
    public Figure Turn(float angle, float x = 48, float y = 48) => Change(SKMatrix.CreateRotationDegrees(angle, x, y));

    /// <summary>Left becomes right.</summary>
    public Figure Mirror(float x = 48) => Change(SKMatrix.CreateScale(-1, 1, x, 0));

    private Figure Change(SKMatrix matrix)
    {
        var (bright, pale) = (new SKPath(Bright), new SKPath(Pale));
        bright.Transform(in matrix);
        pale.Transform(in matrix);
        return new Figure(bright, pale);
    }
}
