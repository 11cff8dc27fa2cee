using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Brings frames into memory: what a painter draws is recorded and then played in horizontal bands side by side,
/// one for each processor core.
/// </summary>
public sealed class Renderer : IDisposable
{
    private const int MostBands = 8;
    private const int SmallestBand = 64;

    private readonly PictureCache pictures = new();
    private readonly DrawnResources drawn;
    private readonly SKPictureRecorder recorder = new();
    private readonly Painter painter;

    public Renderer()
    {
        drawn = new DrawnResources(Globals);
        painter = new Painter(pictures, drawn, Globals);
    }

    /// <summary>Values for all materials that lack their own.</summary>
    public LookValues Globals { get; } = new();

    /// <summary>
    /// Whether the last live frame would look different now, because a texture or material that it showed has changed or
    /// because some of its pictures were not drawn sharply yet.
    /// </summary>
    public bool IsOutdated => pictures.HasStandIns || drawn.HaveChanged;

    /// <summary>Draws one of a row of frames: while pictures change their size, it prefers speed to sharpness.</summary>
    public void DrawLive(PixelBuffer target, Color background, Action<Painter> draw)
    {
        pictures.BeginFrame();
        drawn.Clear();
        Draw(target, background, draw, still: false);
        drawn.Remember();
        pictures.EndFrame();
    }

    /// <summary>Draws a single picture, for instance to save it.</summary>
    public void DrawStill(PixelTexture target, Color background, Action<Painter> draw) =>
        target.Write(pixels => Draw(pixels, background, draw, still: true));

    public void Dispose()
    {
        recorder.Dispose();
        pictures.Dispose();
    }

    private static void PlayBand(SKPicture frame, PixelBuffer target, int top, int height)
    {
        using var surface = target.ToSurface(top, height);
        surface.Canvas.Translate(0, -top);
        surface.Canvas.DrawPicture(frame);
    }

    private void Draw(PixelBuffer target, Color background, Action<Painter> draw, bool still)
    {
        var canvas = recorder.BeginRecording(SKRect.Create(target.Width, target.Height), useRTree: true);
        canvas.Clear(background.ToSkia());
        painter.Begin(canvas, target.Width, target.Height, still);
        draw(painter);
        using var frame = recorder.EndRecording();

        var bands = Math.Clamp(target.Height / SmallestBand, 1, Math.Min(MostBands, Environment.ProcessorCount));
        var bandHeight = (target.Height + bands - 1) / bands;
        Parallel.For(0, bands, band =>
        {
            var top = band * bandHeight;
            PlayBand(frame, target, top, Math.Min(bandHeight, target.Height - top));
        });
    }
}
