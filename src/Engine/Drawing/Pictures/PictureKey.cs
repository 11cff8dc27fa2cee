using Engine.Drawing.Looks;
using Engine.Geometry;

namespace Engine.Drawing.Pictures;

/// <summary>What a picture looks like apart from its size: pictures of equal keys are cached once.</summary>
internal readonly record struct PictureKey(Texture Texture, Rect Part, Border Border, ColorRule Colors, Shading? Shading)
{
    private const long LeastSlowBytes = 4 * 300 * 300;
    private const long LeastBlurredBytes = 4 * 150 * 150;

    /// <summary>The picture that this one is made from: without the last of the steps shading and colouring. None for a plain one.</summary>
    public PictureKey? Source => !Colors.IsNone ? this with { Colors = ColorRule.None } : Shading != null ? this with { Shading = null } : null;

    public PictureKey Plain => this with { Colors = ColorRule.None, Shading = null };

    /// <summary>Whether it shows the whole of a texture that lies in its file only, so that each size of it takes a decoding.</summary>
    public bool IsPacked => Texture is PixelTexture { IsPacked: true } && Border.IsEmpty && Part.Width == Texture.Width && Part.Height == Texture.Height;

    public static PictureKey Of(Texture texture) => new(texture, new Rect(0, 0, texture.Width, texture.Height), default, ColorRule.None, null);

    /// <summary>Whether no frame waits even for its very first size: for a file to be decoded, or for a glow to be blurred.</summary>
    public bool MayComeLate(PictureSize size) => IsPacked || (Texture is VectorTexture { HasFilters: true } && Border.IsEmpty && size.Bytes >= LeastBlurredBytes);

    /// <summary>Whether making it would take a good part of a frame.</summary>
    public bool IsSlowAt(PictureSize size) => MayComeLate(size) || (Texture is VectorTexture && size.Bytes >= LeastSlowBytes);
}
