using System.Numerics;
using SkiaSharp;
using Tool.Models.Bricks;

namespace Tool.Models.Rendering;

/// <summary>A picture of solids on a clear ground, with their shadow on the table.</summary>
internal sealed class Photo(IReadOnlyList<Solid> solids, Frame frame)
{
    private static readonly Vector3 Ink = Paint.Of(0x4a3524);
    private static readonly Vector3 Paper = Paint.Of(0xfdf7ea);

    /// <summary>Rays for each side of a pixel.</summary>
    public int Fineness { get; init; } = 3;

    /// <summary>The table is at the height of the lowest solid.</summary>
    public bool HasShadow { get; init; } = true;

    /// <summary>When given, these of the solids have a line around them and all others are pale.</summary>
    public IReadOnlyCollection<Solid>? Stressed { get; init; }

    /// <summary>The width of that line in pixels.</summary>
    public float LineWidth { get; init; } = 3;

    public SKBitmap Take()
    {
        var lighting = new Lighting(solids, frame.View);
        var seen = new DepthMap(solids, frame.Scaled(Fineness));
        var lines = Stressed is null ? null : new Outlines(solids, seen, Stressed, LineWidth * Fineness);
        var pixels = new SKColor[frame.Width * frame.Height];
        Parallel.For(0, frame.Height, y =>
        {
            for (var x = 0; x < frame.Width; x++)
                pixels[y * frame.Width + x] = Develop(x, y, seen, lighting, lines);
        });

        using var bricks = new SKBitmap(frame.Width, frame.Height) { Pixels = pixels };
        return Bitmaps.Drawn(frame.Width, frame.Height, canvas =>
        {
            if (HasShadow)
                DrawShadow(canvas, lighting);

            canvas.Put(bricks, 0, 0);
        });
    }

    private static SKColor ToColor(Vector3 seen, float alpha) => (SKColor)new SKColorF(seen.X, seen.Y, seen.Z, alpha);

    /// <summary>Shadows are soft, so that the rays of a pixel that meet the same solid can share them.</summary>
    private SKColor Develop(int x, int y, DepthMap seen, Lighting lighting, Outlines? lines)
    {
        var (sum, hits, lit, reaching) = (Vector3.Zero, 0, DepthMap.Nothing, Vector2.Zero);
        for (var ray = 0; ray < Fineness * Fineness; ray++)
        {
            var (column, row) = (x * Fineness + ray % Fineness, y * Fineness + ray / Fineness);
            var at = row * seen.Frame.Width + column;
            if (lines?.Cover(at) == true)
            {
                (sum, hits) = (sum + Vector3.SquareRoot(Ink), hits + 1);
                continue;
            }

            var owner = seen.Owners[at];
            if (owner == DepthMap.Nothing)
                continue;

            var point = seen.Frame.ToPoint(column, row, seen.Nearness[at]);
            var surface = Surface.Of(solids[owner], point);
            if (owner != lit)
                (lit, reaching) = (owner, lighting.Reaching(point, surface.Normal));

            var colour = Vector3.SquareRoot(Vector3.Min(Vector3.One, lighting.Shade(surface.Paint, surface.Relief, reaching)));
            sum += lines?.IsStressed(owner) == false ? Vector3.Lerp(colour, Vector3.SquareRoot(Paper), 0.36f) : colour;
            hits++;
        }

        return hits == 0 ? SKColors.Empty : ToColor(sum / hits, (float)hits / (Fineness * Fineness));
    }

    /// <summary>It is found in coarse pixels, and blurred so that the single lights don't show.</summary>
    private void DrawShadow(SKCanvas canvas, Lighting lighting)
    {
        var coarse = frame.Scaled(6 / frame.Scale);
        var table = MathF.Max(0, Bounds.Around(solids.Where(solid => solid.Shape != Devices.Cable)).Min.Y);
        var pixels = new SKColor[coarse.Width * coarse.Height];
        Parallel.For(0, pixels.Length, at =>
        {
            var point = coarse.ToPoint(at % coarse.Width, at / coarse.Width, 0);
            point += frame.View.Toward * ((table - point.Y) / frame.View.Toward.Y);
            pixels[at] = ToColor(0.7f * Vector3.SquareRoot(Ink), lighting.ShadowOn(point));
        });

        using var shadow = new SKBitmap(coarse.Width, coarse.Height) { Pixels = pixels };
        using var blur = SKImageFilter.CreateBlur(0.2f * frame.Scale, 0.12f * frame.Scale);
        using var blurred = new SKPaint { ImageFilter = blur };
        canvas.Put(shadow, 0, 0, frame.Scale / coarse.Scale, blurred);
    }
}
