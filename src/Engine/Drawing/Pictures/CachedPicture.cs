using Engine.Drawing.Frames;
using SkiaSharp;

namespace Engine.Drawing.Pictures;

/// <summary>
/// A picture in one size. It is first wished for, then on its way, and once <see cref="Shows"/> says so it can be drawn. Its image is
/// there as soon as it has memory, which may still be filled.
/// </summary>
internal sealed class CachedPicture(PictureSize size, int frame)
{
    public PictureSize Size { get; } = size;

    /// <summary>Null while it is only wished for, and another size stands in.</summary>
    public SKImage? Image { get; private set; }

    /// <summary>Of a picture with a hole, the image only says that there are these, around the hole.</summary>
    public (SKRectI Place, SKImage Image)[] Parts { get; private set; } = [];

    /// <summary>Holds the pixels of the image.</summary>
    public SKBitmap? Memory { get; set; }

    public PixelBuffer Pixels => new(Memory!.GetPixels(), Memory.Width, Memory.Height, Memory.RowBytes);

    /// <summary>Where it is opaque, once that is known. It is looked for only in packed pictures, such as scenery.</summary>
    public OpaqueRuns? Opaque { get; set; }

    /// <summary>Fills its memory beside the recording of the frame that first shows it.</summary>
    public Task Making { get; set; } = Task.CompletedTask;

    /// <summary>Whether no frame waits for its making.</summary>
    public bool MayBeLate { get; set; }

    public bool IsOnItsWay => MayBeLate && !Making.IsCompleted;

    public int TextureVersion { get; set; }

    public int FirstFrame { get; } = frame;

    public int LastFrame { get; private set; } = frame;

    /// <summary>
    /// What it was coloured or shaded from. That is kept with it, so that its colours can begin to change without a jolt; of a
    /// packed picture any size will do for that.
    /// </summary>
    public CachedPicture? Source { get; set; }

    /// <summary>The last picture that was made with this one as its <see cref="Source"/>.</summary>
    public CachedPicture? LatestColored { get; set; }

    /// <summary>Whether its pixels came straight from a file, which takes long.</summary>
    public bool IsUnpacked { get; set; }

    /// <summary>Whether it is only wished for, or a single frame has used it and it is soon made again.</summary>
    public bool IsPassing => Image == null || (LastFrame == FirstFrame && !IsUnpacked && !MayBeLate);

    public static CachedPicture? SmallestUnpacked(List<CachedPicture> sizes)
    {
        CachedPicture? smallest = null;
        foreach (var picture in sizes)
        {
            if (picture is { IsUnpacked: true, Image: not null } && (smallest == null || picture.Size.Bytes < smallest.Size.Bytes))
                smallest = picture;
        }

        return smallest;
    }

    public bool IsNeededIn(int someFrame) => LastFrame == someFrame || IsOnItsWay;

    public bool Shows(Texture texture) => Image != null && TextureVersion == texture.Version && (!MayBeLate || Making.IsCompletedSuccessfully);

    public void Show()
    {
        Image = Pixels.ToImage();
        if (!Size.Hole.IsEmpty)
            Parts = Array.ConvertAll(HollowPixels.PartsOf(Size, Pixels), static part => (part.Place, part.Pixels.ToImage()));
    }

    /// <returns>Its memory.</returns>
    public SKBitmap Hide()
    {
        Image!.Dispose();
        Array.ForEach(Parts, static part => part.Image.Dispose());
        var memory = Memory!;
        (Image, Parts, Memory, Opaque) = (null, [], null, null);
        return memory;
    }

    public void UseIn(int newFrame)
    {
        LastFrame = newFrame;
        if (Source is { IsUnpacked: false })
            Source.UseIn(newFrame);
    }
}
