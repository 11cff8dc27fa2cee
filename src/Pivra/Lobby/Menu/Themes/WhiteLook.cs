/*
 * Blends a picture towards white: at an amount of 0.25, a channel of 0.4 becomes 0.4 × 0.75 + 0.25
 * = 0.55. Only the tint's alpha is used.
 */
namespace Halix;

/// <summary>Lets a picture flash.</summary>
internal sealed class WhiteLook : Look
{
    public const string Amount = "_Whiteness";

    public WhiteLook() => Takes(Amount, 0);

    public override ColorRule Colors(in MaterialReader values, Color tint)
    {
        var white = values[Amount].Number;
        var rest = 1 - white;
        return ColorRule.Multiply(new Color(rest, rest, rest, tint.A)).Then(ColorRule.Plus(new Color(white, white, white, 0)));
    }
}
