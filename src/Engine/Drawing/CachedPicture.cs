using SkiaSharp;

namespace Engine.Drawing;

internal sealed class CachedPicture(PictureSize size, int frame)
{
    public PictureSize Size { get; } = size;

    /// <summary>Null while it is only wished for, and another size stands in.</summary>
    public SKImage? Image { get; set; }

    public int TextureVersion { get; set; }

    public int FirstFrame { get; } = frame;

    public int LastFrame { get; set; } = frame;
}
