using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A frame's memory in horizontal bands, which are drawn side by side, one for each processor core.</summary>
internal sealed class FrameBands : IDisposable
{
    private const int Most = 8;
    private const int SmallestHeight = 64;

    /// <summary>Fewer are drawn sooner than other cores wake up.</summary>
    private const int PixelsWorthSharing = 150_000;

    private readonly List<(SKSurface Surface, SKRectI Rows)> bands = [];
    private readonly Action<int> playBand;
    private SKSurface? whole;
    private PixelBuffer memory;
    private SKPicture? frame;
    private List<SKRectI> areas = [];

    public FrameBands() => playBand = band => Play(bands[band].Surface.Canvas, bands[band].Rows);

    /// <summary>Draws all of a picture that stands alone.</summary>
    public static void PlayOnce(SKPicture recorded, PixelBuffer target)
    {
        using var bands = new FrameBands();
        bands.Play(recorded, target, [SKRectI.Create(target.Width, target.Height)]);
    }

    /// <summary>Most frames go into the same memory as the last one: for those the bands are ready.</summary>
    /// <param name="changed">The rest of the memory stays as it is.</param>
    public void Play(SKPicture recorded, PixelBuffer target, List<SKRectI> changed)
    {
        if (memory != target)
            Divide(target);

        (frame, areas) = (recorded, changed);
        var pixels = 0;
        foreach (var area in areas)
            pixels += area.Width * area.Height;

        if (pixels < PixelsWorthSharing)
            Play(whole!.Canvas, SKRectI.Create(target.Width, target.Height));
        else
            FrameThreads.All.Share(bands.Count, playBand);
        frame = null;
    }

    public void Dispose()
    {
        whole?.Dispose();
        bands.ForEach(band => band.Surface.Dispose());
        bands.Clear();
    }

    private void Play(SKCanvas canvas, SKRectI rows)
    {
        foreach (var area in areas)
        {
            if (!area.IntersectsWith(rows))
                continue;

            canvas.Save();
            canvas.ClipRect(area);
            canvas.DrawPicture(frame);
            canvas.Restore();
        }
    }

    private void Divide(PixelBuffer target)
    {
        Dispose();
        (memory, whole) = (target, target.ToSurface());
        var count = Math.Clamp(target.Height / SmallestHeight, 1, Math.Min(Most, Environment.ProcessorCount));
        var height = (target.Height + count - 1) / count;
        for (var top = 0; top < target.Height; top += height)
        {
            var rows = SKRectI.Create(0, top, target.Width, Math.Min(height, target.Height - top));
            var surface = target.ToSurface(top, rows.Height);
            surface.Canvas.Translate(0, -top);
            bands.Add((surface, rows));
        }
    }
}
