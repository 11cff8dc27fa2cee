namespace Tovmark.Localization;

public sealed class UILocalizedTexture : LocalizedListener
{
    /// <summary>Unless another is set, the one on its own object.</summary>
    [Authored]
    public RawImage RawImage { get => field ??= GetComponent<RawImage>()!; set; }

    protected override void OnLocalizedTextureUpdated(Texture? texture) => RawImage.Texture = texture;
}
