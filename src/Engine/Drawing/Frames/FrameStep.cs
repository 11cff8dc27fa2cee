using SkiaSharp;

namespace Engine.Drawing.Frames;

/// <summary>One of the things that make a frame, each over those before it: a recording, or the copy of a picture.</summary>
internal readonly struct FrameStep
{
    private readonly SKPicture? recording;
    private readonly SKRectI filled;
    private readonly PictureCopy copy;

    /// <param name="filled">What of the frame the recording fills with an opaque colour.</param>
    public FrameStep(SKPicture recording, SKRect area, SKRectI filled = default) => (this.recording, Area, this.filled) = (recording, area, filled);

    public FrameStep(in PictureCopy copy, SKRect area) => (this.copy, Area) = (copy, area);

    /// <summary>Outside of it nothing is drawn.</summary>
    public SKRect Area { get; }

    /// <returns>The columns between two heights in which nothing that lies below can be seen.</returns>
    public (int Left, int Right) FindHidden(int top, int bottom)
    {
        if (recording == null)
            return copy.FindHidden(top, bottom);

        return top >= filled.Top && bottom <= filled.Bottom ? (filled.Left, filled.Right) : default;
    }

    /// <param name="part">Of the frame. Nothing else is drawn.</param>
    public void Draw(SKCanvas canvas, PixelBuffer frame, SKRectI part)
    {
        if (recording == null)
        {
            copy.Draw(frame, SKRectI.Intersect(SKRectI.Round(Area), part));
            return;
        }

        canvas.Save();
        canvas.ClipRect(part);
        canvas.DrawPicture(recording);
        canvas.Restore();
    }

    /// <summary>A recording holds the pictures that it shows.</summary>
    public void Forget() => recording?.Dispose();
}
