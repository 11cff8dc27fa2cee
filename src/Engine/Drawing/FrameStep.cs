using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// One of the things that make a frame, each over those before it: what was recorded or, where there is nothing, a picture that
/// is scaled and coloured only while it is copied.
/// </summary>
/// <param name="Area">Outside of it nothing is drawn.</param>
internal readonly record struct FrameStep(SKPicture? Recorded, SKRect Area)
{
    /// <summary>The picture without those colours.</summary>
    public PixelBuffer Plain { get; init; }

    public ColorRule Colors { get; init; }

    public float Opacity { get; init; }

    /// <summary>Where all of the picture lies on the frame.</summary>
    public SKRectI Place { get; init; }

    /// <summary>−1 along an axis that shows it backwards.</summary>
    public Vector2 Mirror { get; init; }

    /// <summary>Whether it is made of its nearest pixels in another size than its own, and not smoothed.</summary>
    public bool IsRough { get; init; }

    /// <summary>Where the picture is opaque, if that is known.</summary>
    public OpaqueRuns? Opaque { get; init; }

    /// <summary>What was recorded fills this part with an opaque colour.</summary>
    public SKRectI Filled { get; init; }

    /// <returns>The columns between two heights in which nothing that lies below can be seen.</returns>
    public (int Left, int Right) FindHidden(int top, int bottom)
    {
        if (Recorded != null)
            return top >= Filled.Top && bottom <= Filled.Bottom ? (Filled.Left, Filled.Right) : default;

        return Opaque != null && Opacity >= 1 ? Opaque.Find(Place, Mirror, top, bottom) : default;
    }

    /// <param name="part">Of the frame. Nothing else is drawn.</param>
    public void Draw(SKCanvas canvas, PixelBuffer frame, SKRectI part)
    {
        if (Recorded == null)
        {
            Recoloring.CopyOver(this, frame, SKRectI.Intersect(SKRectI.Round(Area), part));
            return;
        }

        canvas.Save();
        canvas.ClipRect(part);
        canvas.DrawPicture(Recorded);
        canvas.Restore();
    }
}
