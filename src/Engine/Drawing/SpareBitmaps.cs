using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Hands the memory of dropped pictures on to those of the next frame. Fresh memory from the system takes five times as
/// long to fill.
/// </summary>
internal sealed class SpareBitmaps : IDisposable
{
    /// <summary>In the heap, larger pictures leave holes that stay resident.</summary>
    private const long LeastBytesMapped = 64 << 10;

    private List<SKBitmap> spare = [];
    private List<SKBitmap> returned = [];

    /// <returns>With whatever it held before.</returns>
    public SKBitmap Take(PictureSize size)
    {
        for (var i = 0; i < spare.Count; i++)
        {
            var bitmap = spare[i];
            if ((bitmap.Width, bitmap.Height) != (size.Width, size.Height))
                continue;

            spare.RemoveAt(i);
            return bitmap;
        }

        var format = PixelBuffer.Format(size.Width, size.Height);
        if (size.Bytes < LeastBytesMapped || ProcessMemory.Map(size.Bytes) is not { } address)
            return new SKBitmap(format);

        var mapped = new SKBitmap();
        mapped.InstallPixels(format, address, format.RowBytes, static (pixels, bytes) => ProcessMemory.Unmap(pixels, (long)bytes), size.Bytes);
        return mapped;
    }

    /// <summary>It stays as it is until the frame has ended.</summary>
    public void Return(SKBitmap bitmap) => returned.Add(bitmap);

    public void EndFrame()
    {
        spare.ForEach(bitmap => bitmap.Dispose());
        spare.Clear();
        (spare, returned) = (returned, spare);
    }

    /// <summary>Frees all that it holds. It can be used on.</summary>
    public void Dispose()
    {
        EndFrame();
        EndFrame();
    }
}
