using System.Numerics;
using SkiaSharp;
using Tool.Art;
using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models.Connecting;

/// <summary>A sheet on which photos of the kit and flat signs stand together. Places are pixels from its upper left corner.</summary>
internal sealed class Sketch(SKCanvas canvas)
{
    private const float Rim = 9;

    /// <param name="x">Where the origin of the solids' space comes to lie.</param>
    /// <param name="scale">Pixels for a cell.</param>
    /// <returns>Tells where a point of that space lies on the sheet.</returns>
    public Func<Vector3, Vector2> Photo(IReadOnlyList<Solid> solids, View view, float x, float y, float scale, bool hasShadow = true)
    {
        var frame = Frame.Around(solids, view, scale, Lighting.ShadowReach);
        var corner = Vector2.Round(new Vector2(x, y) - frame.ToPixel(Vector3.Zero).AsVector2());
        using var photo = new Photo(solids, frame) { HasShadow = hasShadow }.Take();
        canvas.Put(photo, corner.X, corner.Y);
        return point => corner + frame.ToPixel(point).AsVector2();
    }

    public void Fill(Figure figure, SKColor color)
    {
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.DrawPath(figure.Bright, paint);
    }

    /// <summary>With a white rim and a shadow, so that it stands out over a photo.</summary>
    public void Stick(Figure figure, SKColor color)
    {
        using var shadow = SKImageFilter.CreateDropShadow(0, 5, 5, 5, Bitmaps.Ink.WithAlpha(80));
        using var rim = new SKPaint
        {
            Color = SKColors.White, IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeWidth = 2 * Rim, StrokeJoin = SKStrokeJoin.Round, ImageFilter = shadow,
        };
        canvas.DrawPath(figure.Bright, rim);
        Fill(figure, color);
    }
}
