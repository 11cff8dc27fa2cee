using Engine.Drawing.Frames;
using Engine.Drawing.Pictures;
using SkiaSharp;

namespace Engine.Drawing;

public sealed partial class Painter
{
    /// <summary>Of smaller pictures there may be many, and each would be a step of the frame.</summary>
    private const long LeastBytesCopied = 256 << 10;

    /// <summary>Whether a picture may be scaled and coloured while the frame is drawn: a large one that isn't cut into some shape.</summary>
    private bool MayCopy(PictureSize size) => size.Bytes >= LeastBytesCopied && IsPlain;

    /// <summary>Whether what is drawn now goes straight onto the frame, cut to no shape but a rectangle.</summary>
    private bool IsPlain => isCutSquare && canvas.SaveCount == outerClips.Count + 1;

    /// <summary>
    /// Finds a picture without its colours, which are worked in late: when a scene fades, memory for coloured copies of all that
    /// it shows would take longer to come than the frame has.
    /// </summary>
    private PictureCopy CopyOf(in PictureKey key, PictureSize size, bool isScenery, out Fingerprint look)
    {
        var colors = Recoloring.CanApply(key.Colors) ? key.Colors : ColorRule.None;
        var picture = pictures.Get(colors.IsNone ? key : key.Source!.Value, size, IsStill, isScenery);
        look = default(Fingerprint).And(picture.Image!.UniqueId).And(colors);
        return new PictureCopy(picture.Pixels, colors, picture.Opaque);
    }

    /// <param name="place">Where the whole picture lies.</param>
    /// <param name="part">What is to be copied of that.</param>
    private void Copy(PictureCopy picture, SKRect place, SKRect part)
    {
        if (recorder.Insert(picture with { Place = SKRectI.Round(place) }, SKRect.Intersect(part, visible)) is not { } fresh)
            return;

        canvas = fresh;
        CutAgain();
    }
}
