namespace Programming.Block.View;

public sealed class TextAndIconLook(TextLook textLook, IconLook iconLook) : SmallLibValueLook
{
    public TextLook TextLook { get; } = textLook;

    public IconLook IconLook { get; } = iconLook;

    public override SmallLibLookType LookType => SmallLibLookType.TextAndIcon;
}
