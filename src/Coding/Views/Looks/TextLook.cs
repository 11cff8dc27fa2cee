/*
 * Holds the fixed string that is shown for a value.
 */
namespace Programming.Block.View;

internal sealed class TextLook(string value) : SmallLibValueLook
{
    public string Value { get; } = value;

    public override SmallLibLookType LookType => SmallLibLookType.Text;
}
