/*
 * Pairs a text look with an icon look, keeping references to both, not copies.
 */
namespace Programming.Block.View;

internal sealed class TextAndIconLook(TextLook textLook, IconLook iconLook) : SmallLibValueLook
{
    public TextLook TextLook { get; } = textLook;

    public IconLook IconLook { get; } = iconLook;

    public override SmallLibLookType LookType => SmallLibLookType.TextAndIcon;
}
