namespace Tovmark.Localization;

public sealed class UILocalizedSprite : LocalizedListener
{
    /// <summary>Unless another is set, the one on its own object.</summary>
    [Authored]
    public Image Image { get => field ??= GetComponent<Image>()!; set; }

    protected override void OnLocalizedSpriteUpdated(Sprite? sprite) => Image.Sprite = sprite;
}
