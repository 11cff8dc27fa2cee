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

    /// <param name="band">The part of the frame that is drawn now. The canvas is cut to it.</param>
    public void Draw(SKCanvas canvas, PixelBuffer frame, SKRectI band)
    {
        if (!Area.IntersectsWith(band))
            return;

        if (Recorded != null)
            canvas.DrawPicture(Recorded);
        else
            Recoloring.CopyOver(Colors, Opacity, Plain, Place, Mirror, frame, SKRectI.Intersect(SKRectI.Round(Area), band));
    }
}
