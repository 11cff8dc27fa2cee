using SkiaSharp;

namespace Engine.Drawing;

internal sealed class CachedPicture(PictureSize size, int frame)
{
    public PictureSize Size { get; } = size;

    /// <summary>Null while it is only wished for, and another size stands in.</summary>
    public SKImage? Image { get; set; }

    /// <summary>Holds the pixels of the image.</summary>
    public SKBitmap? Memory { get; set; }

    /// <summary>Fills its memory beside the recording of the frame that first shows it.</summary>
    public Task Making { get; set; } = Task.CompletedTask;

    public int TextureVersion { get; set; }

    public int FirstFrame { get; } = frame;

    public int LastFrame { get; private set; } = frame;

    /// <summary>What it was coloured or shaded from. That is kept with it, so that its colours can begin to change without a jolt.</summary>
    public CachedPicture? Source { get; set; }

    public bool Shows(Texture texture) => Image != null && TextureVersion == texture.Version;

    public void UseIn(int newFrame)
    {
        LastFrame = newFrame;
        Source?.UseIn(newFrame);
    }
}
