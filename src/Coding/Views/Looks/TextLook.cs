namespace Programming.Block.View;

public sealed class TextLook(string value) : SmallLibValueLook
{
    public string Value { get; } = value;

    public override SmallLibLookType LookType => SmallLibLookType.Text;
}
