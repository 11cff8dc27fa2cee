namespace Halix;

/// <summary>A mesh effect that draws the image beside it in a shape of its own.</summary>
[Needs(typeof(Image))]
public abstract class ImageEffect : MeshEffect
{
    protected Image Image => field ??= GetComponent<Image>()!;

    /// <summary>Where a sprite lies in its texture, in shares from the lower left.</summary>
    internal static Rect ShareOfTexture(Sprite sprite)
    {
        var (part, texture) = (sprite.Part, sprite.Texture);
        return new Rect(part.X / texture.Width, part.Y / texture.Height, part.Width / texture.Width, part.Height / texture.Height);
    }
}
