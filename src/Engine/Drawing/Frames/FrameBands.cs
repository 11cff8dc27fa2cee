using Engine.Platform;
using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>
/// Draws what has changed in a frame in horizontal bands, side by side on all cores. A band is so small that it stays in a core's
/// own cache while picture after picture goes over it, and who gets an easy one takes the next sooner.
/// </summary>
internal sealed class FrameBands : IDisposable
{
    private const int PixelsOfBand = 40_000;
    private const int LeastHeight = 16;

    /// <summary>To begin a band of a single picture may cost more than to fill it.</summary>
    private const int LeastHeightOfOnePicture = 64;

    /// <summary>Fewer are drawn sooner than other cores wake up.</summary>
    private const int PixelsWorthSharing = 150_000;

    private static readonly int Cores = Math.Min(Environment.ProcessorCount, 8);

    /// <summary>One for each core. All have the whole memory: on one of its own, a band would round the places of things in its own way.</summary>
    private readonly SKSurface?[] surfaces = new SKSurface[Cores];

    private readonly SeenParts?[] seenParts = new SeenParts[Cores];
    private readonly List<SKRectI> bands = [];
    private readonly Action<int> playOnCore;
    private PixelBuffer memory;
    private List<FrameStep> frame = [];
    private int latest;

    public FrameBands() => playOnCore = PlayOnCore;

    public static bool IsWorthSharing(PixelBuffer target) => target.Width * target.Height >= PixelsWorthSharing;

    /// <summary>Draws all of a picture that stands alone.</summary>
    public static void PlayOnce(SKPicture recorded, PixelBuffer target) => PlayOnce([new FrameStep(recorded, SKRect.Create(target.Width, target.Height))], target);

    /// <inheritdoc cref="PlayOnce(SKPicture, PixelBuffer)"/>
    public static void PlayOnce(List<FrameStep> recorded, PixelBuffer target)
    {
        using var bands = new FrameBands();
        bands.Play(recorded, target, [SKRectI.Create(target.Width, target.Height)], RowsOfShare(target.Width, target.Height));
    }

    /// <summary>What of a picture that stands alone a core draws at once.</summary>
    public static int RowsOfShare(int width, int height) =>
        Math.Max(PixelsOfBand / width, Math.Max((height + Cores - 1) / Cores, LeastHeightOfOnePicture));

    /// <summary>Most frames go into the same memory as the last one: for those the surfaces are ready.</summary>
    /// <param name="changed">The rest of the memory stays as it is.</param>
    public void Play(List<FrameStep> recorded, PixelBuffer target, List<SKRectI> changed) => Play(recorded, target, changed, LeastHeight);

    public void Dispose()
    {
        foreach (var surface in surfaces)
            surface?.Dispose();
        Array.Clear(surfaces);
    }

    private void Play(List<FrameStep> recorded, PixelBuffer target, List<SKRectI> changed, int leastHeight)
    {
        if (memory != target)
            Dispose();
        (memory, frame, latest) = (target, recorded, -1);

        var pixels = 0;
        foreach (var area in changed)
            pixels += area.Width * area.Height;
        var isShared = pixels >= PixelsWorthSharing;

        bands.Clear();
        foreach (var area in changed)
            Cut(area, isShared ? Math.Max(PixelsOfBand / area.Width, leastHeight) : area.Height);
        if (isShared)
            FrameThreads.All.Share(surfaces.Length, playOnCore);
        else
            PlayOnCore(0);
    }

    private void Cut(SKRectI area, int height)
    {
        for (var top = area.Top; top < area.Bottom; top += height)
            bands.Add(new SKRectI(area.Left, top, area.Right, Math.Min(top + height, area.Bottom)));
    }

    private void PlayOnCore(int core)
    {
        var canvas = (surfaces[core] ??= memory.ToSurface()).Canvas;
        var seen = seenParts[core] ??= new SeenParts();
        for (var band = Interlocked.Increment(ref latest); band < bands.Count; band = Interlocked.Increment(ref latest))
        {
            foreach (var (step, part) in seen.Find(frame, bands[band]))
                frame[step].Draw(canvas, memory, part);
        }
    }
}
