using Engine.Drawing.Frames;
using Engine.Drawing.Looks;
using Engine.Drawing.Pictures;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Brings frames into memory: what a painter draws is recorded and then played on all processor cores.</summary>
public sealed class Renderer : IDisposable
{
    private readonly PictureCache pictures = new();
    private readonly DrawnResources drawn;
    private readonly FrameRecorder recorder = new();
    private readonly FrameBands liveBands = new();
    private readonly FrameChanges changes = new();
    private readonly Painter painter;
    private bool isUnfinished;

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

    /// <summary>Where the last live frame differs from the one before, in pixels from the upper left.</summary>
    internal List<SKRectI> Changed { get; private set; } = [];

    /// <summary>
    /// Draws one of a row of frames, and of that only what differs from the one before. While pictures change their size,
    /// it prefers speed to sharpness.
    /// </summary>
    /// <param name="isLost">Whether the memory is the one of the frame before, but no longer holds it.</param>
    public void DrawLive(PixelBuffer target, Color background, Action<Painter> draw, bool isLost = false)
    {
        pictures.BeginFrame();
        drawn.Clear();

        // After an error the memory holds an older frame, or parts of one.
        changes.Begin(target, background, isLost || isUnfinished);
        isUnfinished = true;
        liveBands.Play(Record(target, background, draw, changes), target, Changed = changes.End());
        recorder.Forget();
        isUnfinished = false;
        drawn.Remember();
        pictures.EndFrame(new PictureSize(target.Width, target.Height).Bytes);
    }

    /// <summary>Draws a single picture, for instance to save it.</summary>
    public void DrawStill(PixelTexture target, Color background, Action<Painter> draw) => target.Write(pixels =>
    {
        FrameBands.PlayOnce(Record(pixels, background, draw, null), pixels);
        recorder.Forget();
    });

    /// <summary>Frees the pictures that the last live frame didn't show.</summary>
    public void DropUnused() => pictures.DropUnused();

    public void Dispose()
    {
        recorder.Dispose();
        liveBands.Dispose();
        pictures.Dispose();
    }

    private List<FrameStep> Record(PixelBuffer target, Color background, Action<Painter> draw, FrameChanges? noted)
    {
        painter.Begin(recorder, target.Width, target.Height, background, noted);
        try
        {
            draw(painter);
        }
        finally
        {
            pictures.FinishMaking();
        }

        return recorder.End();
    }
}
