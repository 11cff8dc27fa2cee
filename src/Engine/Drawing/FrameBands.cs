using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A frame's memory in horizontal bands, which are drawn side by side, one for each processor core.</summary>
internal sealed class FrameBands : IDisposable
{
    private const int Most = 8;
    private const int SmallestHeight = 64;

    private readonly List<SKSurface> surfaces = [];
    private readonly Action<int> playBand;
    private PixelBuffer memory;
    private SKPicture? frame;

    public FrameBands() => playBand = band => surfaces[band].Canvas.DrawPicture(frame);

    /// <summary>Most frames go into the same memory as the last one: for those the bands are ready.</summary>
    public void Play(SKPicture recorded, PixelBuffer target)
    {
        if (memory != target)
            Divide(target);

        frame = recorded;
        Parallel.For(0, surfaces.Count, playBand);
        frame = null;
    }

    public void Dispose()
    {
        surfaces.ForEach(surface => surface.Dispose());
        surfaces.Clear();
    }

    private void Divide(PixelBuffer target)
    {
        Dispose();
        memory = target;
        var count = Math.Clamp(target.Height / SmallestHeight, 1, Math.Min(Most, Environment.ProcessorCount));
        var height = (target.Height + count - 1) / count;
        for (var top = 0; top < target.Height; top += height)
        {
            var surface = target.ToSurface(top, Math.Min(height, target.Height - top));
            surface.Canvas.Translate(0, -top);
            surfaces.Add(surface);
        }
    }
}
