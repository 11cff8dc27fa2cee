/*
 * Carries one fixed colour as a look, given either as a Color or as three bytes that are converted
 * first.
 */
namespace Programming.Block.View;

/// <summary>A dot of a colour.</summary>
internal sealed class ColorLook(Color color) : SmallLibValueLook
{
    public ColorLook(byte red, byte green, byte blue)
        : this(Color.FromBytes(red, green, blue))
    {
    }

    public Color Color { get; } = color;

    public override SmallLibLookType LookType => SmallLibLookType.Color;
}
