/*
 * Builds, measures and stores SkiaSharp bitmaps. Drawn makes a clear bitmap and hands its canvas
 * to the caller's action, which can use Put, PutInto and Write on it. UsedPart finds what is not
 * clear, and Trimmed redraws just that part through Drawn and Put. A bitmap that is returned
 * belongs to the caller.
 */
using SkiaSharp;

namespace Tool.Models.Rendering;

/// <summary>Puts photos together, trims and stores them.</summary>
internal static class Bitmaps
{
    /// <summary>
    /// Photo keeps the same two colours as vectors, so a change here belongs there too.
    /// </summary>
    public static readonly SKColor Paper = new(0xfffdf7ea);
    public static readonly SKColor Ink = new(0xff4a3524);

    /// <summary>
    /// The mipmaps matter when Put shrinks a bitmap: without them fine lines would flicker or drop
    /// out.
    /// </summary>
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    private static readonly SKTypeface Digits = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "Fonts", "Roboto-Bold.ttf"));

    public static SKBitmap Drawn(int width, int height, Action<SKCanvas> draw)
    {
        var bitmap = new SKBitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        // UsedPart takes every byte that isn't zero for content, so the ground has to start out
        // fully clear.
        canvas.Clear();
        draw(canvas);
        return bitmap;
    }

    public static void Put(this SKCanvas canvas, SKBitmap bitmap, float left, float top, float scale = 1, SKPaint? paint = null)
    {
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, SKRect.Create(left, top, bitmap.Width * scale, bitmap.Height * scale), Smooth, paint);
    }

    /// <summary>In the middle of a place, and smaller where it must be.</summary>
    public static void PutInto(this SKCanvas canvas, SKBitmap bitmap, SKRect place, float largestScale = 1)
    {
        // A bitmap of 400 by 200 in a place of 100 by 100 gets the scale 0.25, and so lies 25
        // below the top.
        var scale = MathF.Min(largestScale, MathF.Min(place.Width / bitmap.Width, place.Height / bitmap.Height));
        canvas.Put(bitmap, place.MidX - bitmap.Width * scale / 2, place.MidY - bitmap.Height * scale / 2, scale);
    }

    public static void Write(this SKCanvas canvas, string text, float left, float baseline, float size)
    {
        using var font = new SKFont(Digits, size);
        using var ink = new SKPaint { Color = Ink, IsAntialias = true };
        canvas.DrawText(text, left, baseline, SKTextAlign.Left, font, ink);
    }

    /// <summary>The least part that holds all that is not clear.</summary>
    public static SKRectI UsedPart(this SKBitmap bitmap)
    {
        // The edges start inside out, so that the first row with content sets all four.
        var (left, top, right, bottom) = (bitmap.Width, bitmap.Height, 0, 0);
        var bytes = bitmap.GetPixelSpan();
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = bytes.Slice(y * bitmap.RowBytes, bitmap.RowBytes);
            // A pixel has four bytes: content from byte 13 to byte 19 gives left 3 and right 5, as
            // right and bottom lie just past the last pixel.
            if (row.IndexOfAnyExcept((byte)0) is >= 0 and var first)
                (left, top, right, bottom) = (Math.Min(left, first / 4), Math.Min(top, y), Math.Max(right, row.LastIndexOfAnyExcept((byte)0) / 4 + 1), y + 1);
        }

        return new SKRectI(left, top, right, bottom);
    }

    /// <summary>Takes the place of the bitmap, which is disposed.</summary>
    public static SKBitmap Trimmed(this SKBitmap bitmap, SKRectI? to = null)
    {
        using var whole = bitmap;
        var part = to ?? whole.UsedPart();
        return Drawn(part.Width, part.Height, canvas => canvas.Put(whole, -part.Left, -part.Top));
    }

    /// <summary>As PNG or, for any other ending, as WebP.</summary>
    public static void Save(this SKBitmap bitmap, string file, int quality = 82)
    {
        // The full path gives even a bare file name a folder.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var data = bitmap.Encode(Path.GetExtension(file) == ".png" ? SKEncodedImageFormat.Png : SKEncodedImageFormat.Webp, quality);
        File.WriteAllBytes(file, data.ToArray());
    }
}
