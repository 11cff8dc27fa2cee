using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>The pixels of a picture with a hole: four parts around that, one after the other in its memory.</summary>
internal static class HollowPixels
{
    public static (SKRectI Place, PixelBuffer Pixels)[] PartsOf(PictureSize size, PixelBuffer memory)
    {
        var (hole, next) = (size.Hole, memory.Address);
        return
        [
            Part(0, 0, size.Width, hole.Top),
            Part(0, hole.Top, hole.Left, hole.Bottom),
            Part(0, hole.Bottom, size.Width, size.Height),
            Part(hole.Right, hole.Top, size.Width, hole.Bottom),
        ];

        (SKRectI Place, PixelBuffer Pixels) Part(int left, int top, int right, int bottom)
        {
            var pixels = new PixelBuffer(next, right - left, bottom - top, 4 * (right - left));
            next += pixels.Height * pixels.RowBytes;
            return (new SKRectI(left, top, right, bottom), pixels);
        }
    }

    /// <summary>Draws them, and spares the hole.</summary>
    /// <param name="recorded">The whole picture.</param>
    /// <param name="rows">What a core draws at once.</param>
    /// <param name="isShared">Whether all cores help.</param>
    public static void Play(SKPicture recorded, PictureSize size, PixelBuffer target, int rows, bool isShared)
    {
        var parts = PartsOf(size, target);
        var shares = (size.Height + rows - 1) / rows;
        if (isShared)
            FrameThreads.All.Share(shares + 1, PlayShare);
        else
            for (var share = 0; share <= shares; share++)
                PlayShare(share);

        void PlayShare(int share)
        {
            if (share == 0)
            {
                PlayAside(recorded, parts[^1], rows);
                return;
            }

            var band = SKRectI.Create(0, (share - 1) * rows, size.Width, rows);
            foreach (var (place, pixels) in parts.AsSpan(..^1))
                Play(recorded, PixelsFrom(place.Top, pixels), SKRectI.Intersect(place, band));
        }
    }

    /// <summary>
    /// Draws into memory of which there is only a part. Skia rounds the places of things by where they lie in the whole, and so
    /// would draw the part a little differently on a canvas of its own.
    /// </summary>
    private static void Play(SKPicture recorded, PixelBuffer whole, SKRectI part)
    {
        if (part.IsEmpty)
            return;

        using var surface = whole.ToSurface();
        surface.Canvas.ClipRect(part);
        surface.Canvas.DrawPicture(recorded);
    }

    /// <summary>The part on the right: its own rows are too short to begin where the whole does.</summary>
    private static void PlayAside(SKPicture recorded, (SKRectI Place, PixelBuffer Pixels) part, int rows)
    {
        var (place, pixels) = part;
        using var memory = new SKBitmap(PixelBuffer.Format(place.Right, rows));
        for (var top = place.Top / rows * rows; top < place.Bottom; top += rows)
        {
            var seen = SKRectI.Intersect(place, SKRectI.Create(0, top, place.Right, rows));
            var whole = PixelsFrom(top, new PixelBuffer(memory.GetPixels(), place.Right, rows, memory.RowBytes));
            Play(recorded, whole, seen);
            for (var y = seen.Top; y < seen.Bottom; y++)
                whole.Row(y)[place.Left..].CopyTo(pixels.Row(y - place.Top));
        }
    }

    /// <returns>The memory as if it began with row 0, where it begins with another.</returns>
    private static PixelBuffer PixelsFrom(int row, PixelBuffer rows) => rows with { Address = rows.Address - (row * rows.RowBytes), Height = row + rows.Height };
}
