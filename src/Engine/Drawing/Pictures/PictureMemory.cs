using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>Holds the pixels of pictures. What is returned stays as it is until the frame has ended, since that may still show it.</summary>
internal sealed class PictureMemory
{
    /// <summary>In the heap, larger pictures leave holes that stay resident.</summary>
    private const long LeastBytesOutside = 64 << 10;

    /// <summary>What most scenes take. A lobby whose colours change takes more for a while.</summary>
    private const long Kept = 40L << 20;

    /// <summary>As much as the tiles of a ground take in a large window. Fresh memory for all large pictures would take too long to come.</summary>
    private const long LeastBytesCleared = 32L << 20;

    private static readonly PageHeap Pages = new(1L << 30, Kept);

    private readonly List<SKBitmap> returned = [];

    /// <returns>With whatever was there before.</returns>
    public static SKBitmap Take(PictureSize size)
    {
        if (!size.Hole.IsEmpty)
            size = new PictureSize((int)(size.Bytes / 4), 1);
        var format = PixelBuffer.Format(size.Width, size.Height);
        if (size.Bytes < LeastBytesOutside || Pages.Take(size.Bytes) is not { } address)
            return new SKBitmap(format);

        var bitmap = new SKBitmap();
        bitmap.InstallPixels(format, address, format.RowBytes, static (pixels, _) => Pages.Return(pixels));
        return bitmap;
    }

    /// <summary>Clears a picture that is drawn next, if it is so large that parts which stay clear should take no memory.</summary>
    /// <returns>Whether it has done so.</returns>
    public static bool TryClear(PixelBuffer pixels) =>
        (long)pixels.Height * pixels.RowBytes >= LeastBytesCleared && Pages.TryClear(pixels.Address);

    public void Return(SKBitmap bitmap) => returned.Add(bitmap);

    /// <summary>Frees what was returned. Call it when no frame shows that any more.</summary>
    public void EndFrame()
    {
        returned.ForEach(static bitmap => bitmap.Dispose());
        returned.Clear();
    }
}
