using SkiaSharp;
using Tool.Models.Rendering;

namespace Tool.Films;

/// <summary>A flat picture, held by its middle.</summary>
internal sealed class Cutout : Actor
{
    /// <summary>What is out of focus leaves the eye, and the bytes, to the model.</summary>
    private const float Blur = 4;

    private readonly SKImage image;

    public Cutout(string file, float width, bool isScenery)
    {
        using var whole = SKBitmap.Decode(file);
        using var blur = SKImageFilter.CreateBlur(Blur * Film.PixelsPerUnit, Blur * Film.PixelsPerUnit);
        using var paint = new SKPaint { ImageFilter = isScenery ? blur : null };
        var scale = width * Film.PixelsPerUnit / whole.Width;
        using var scaled = Bitmaps.Drawn((int)(whole.Width * scale), (int)(whole.Height * scale), canvas => canvas.Put(whole, 0, 0, scale, paint));
        image = SKImage.FromBitmap(scaled);
    }

    public override void Dispose() => image.Dispose();

    protected override void DrawItself(SKCanvas canvas, float time, SKPaint veil) => DrawPixels(canvas, image, -image.Width / 2, -image.Height / 2, veil);
}
