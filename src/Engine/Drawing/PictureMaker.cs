using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Makes a picture at its final size, and from that one in its final colours.</summary>
internal static class PictureMaker
{
    /// <summary>Draws a picture that is neither coloured nor shaded.</summary>
    public static void MakePlain(in PictureKey key, PictureSize size, PixelBuffer target)
    {
        using var surface = target.ToSurface();
        surface.Canvas.Clear();
        DrawParts(surface.Canvas, key, size);
    }

    public static void Recolor(CachedPicture source, in ColorRule colors, PixelBuffer target)
    {
        if (Recoloring.CanApply(colors))
        {
            Recoloring.Apply(colors, source.Memory!.GetPixels(), target.Address, target.Width * target.Height);
            return;
        }

        using var surface = target.ToSurface();
        using var filter = colors.ToFilter();
        using var paint = new SKPaint { ColorFilter = filter, BlendMode = SKBlendMode.Src };
        surface.Canvas.DrawImage(source.Image, 0, 0, SKSamplingOptions.Default, paint);
    }

    /// <inheritdoc cref="Shading.Draw" path="/param"/>
    public static void Shade(CachedPicture source, Shading shading, Func<Texture, SKImage> stretch, PixelBuffer target)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(target.Width, target.Height));
        canvas.Clear();
        shading.Draw(canvas, source.Image!, stretch);

        using var recorded = recorder.EndRecording();
        FrameBands.PlayOnce(recorded, target);
    }

    /// <summary>Draws a picture without a shader straight to where it is needed.</summary>
    public static void Draw(SKCanvas canvas, in PictureKey key, PictureSize size)
    {
        using var filter = key.Colors.ToFilter();
        using var paint = new SKPaint { ColorFilter = filter };
        if (filter != null)
            canvas.SaveLayer(paint);
        DrawParts(canvas, key, size);
        if (filter != null)
            canvas.Restore();
    }

    private static void DrawParts(SKCanvas canvas, in PictureKey key, PictureSize size)
    {
        var (part, border) = (key.Part, key.Border);
        var top = key.Texture.Height - part.YMax;
        if (border.IsEmpty)
        {
            key.Texture.Draw(canvas, SKRect.Create(part.X, top, part.Width, part.Height), new SKRect(0, 0, size.Width, size.Height));
            return;
        }

        Span<float> sourceX = [part.X, part.X + border.Left, part.XMax - border.Right, part.XMax];
        Span<float> sourceY = [top, top + border.Top, top + part.Height - border.Bottom, top + part.Height];
        Span<float> targetX = stackalloc float[4];
        Span<float> targetY = stackalloc float[4];
        Cut(targetX, size.Width, border.Left * size.BorderScale.X, border.Right * size.BorderScale.X);
        Cut(targetY, size.Height, border.Top * size.BorderScale.Y, border.Bottom * size.BorderScale.Y);

        for (var row = 0; row < 3; row++)
            for (var column = 0; column < 3; column++)
            {
                var source = new SKRect(sourceX[column], sourceY[row], sourceX[column + 1], sourceY[row + 1]);
                var target = new SKRect(targetX[column], targetY[row], targetX[column + 1], targetY[row + 1]);
                if (source.Width > 0 && source.Height > 0 && target.Width > 0 && target.Height > 0)
                    key.Texture.Draw(canvas, source, target);
            }
    }

    /// <summary>Cuts a length at whole pixels; borders that don't fit share it in proportion.</summary>
    private static void Cut(Span<float> cuts, int length, float first, float last)
    {
        var fit = Math.Min(1, length / Math.Max(first + last, 1));
        cuts[0] = 0;
        cuts[1] = MathF.Round(first * fit);
        cuts[2] = Math.Max(cuts[1], length - MathF.Round(last * fit));
        cuts[3] = length;
    }
}
