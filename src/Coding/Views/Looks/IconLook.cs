namespace Programming.Block.View;

internal sealed class IconLook : SmallLibValueLook
{
    /// <param name="iconName">One of the <see cref="SpriteRepo"/>'s sprites.</param>
    /// <param name="showBorder">Whether it stands among dots of colour and gets their border.</param>
    public IconLook(string iconName, bool showBorder)
        : this(SpriteRepo.Instance?.GetSpriteFromName(iconName), SpriteSource.Unmanaged) => ShowBorder = showBorder;

    public IconLook(Sprite? iconSprite, SpriteSource spriteSource) => (IconSprite, SpriteSource) = (iconSprite, spriteSource);

    /// <summary>None when the picture is missing.</summary>
    public Sprite? IconSprite { get; }

    public bool ShowBorder { get; }

    public SpriteSource SpriteSource { get; }

    public override SmallLibLookType LookType => SmallLibLookType.Icon;
}
