using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Brings frames into memory: what a painter draws is recorded and then played on all processor cores.</summary>
public sealed class Renderer : IDisposable
{
    private readonly PictureCache pictures = new();
    private readonly DrawnResources drawn;
    private readonly SKPictureRecorder recorder = new();
    private readonly FrameBands liveBands = new();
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
        Draw(target, background, draw, liveBands, still: false);
        drawn.Remember();
        pictures.EndFrame();
    }

    /// <summary>Draws a single picture, for instance to save it.</summary>
    public void DrawStill(PixelTexture target, Color background, Action<Painter> draw)
    {
        using var bands = new FrameBands();
        target.Write(pixels => Draw(pixels, background, draw, bands, still: true));
    }

    public void Dispose()
    {
        recorder.Dispose();
        liveBands.Dispose();
        pictures.Dispose();
    }

    private void Draw(PixelBuffer target, Color background, Action<Painter> draw, FrameBands bands, bool still)
    {
        var canvas = recorder.BeginRecording(SKRect.Create(target.Width, target.Height), useRTree: true);
        canvas.Clear(background.ToSkia());
        painter.Begin(canvas, target.Width, target.Height, still);
        draw(painter);
        using var frame = recorder.EndRecording();
        bands.Play(frame, target);
    }
}
