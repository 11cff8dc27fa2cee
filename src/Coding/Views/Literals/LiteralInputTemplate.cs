/*
 * Builds the plate of a literal input: an image as background, and a LiteralInput whose display
 * parts are filled in on it.
 */
using System.Numerics;

namespace Programming;

/// <summary>A white plate that is plugged into a parameter's socket.</summary>
internal static class LiteralInputTemplate
{
    private const float PlugHeight = 13;

    private static readonly Vector2 PlateSize = new(128, 76);
    private static readonly Vector2 TextSize = new(108, 50);

    public static void Build(EngineObject home)
    {
        var plate = home.AddComponent<Image>().Center(width: PlateSize.X, height: PlateSize.Y).HeldAt(x: 0.5f, y: 1 - (PlugHeight / PlateSize.Y));
        home.AddComponent<LiteralInput>(literal =>
        {
            // The text sits at (13 − 76) / 2 = −31.5, half of the 63 units that remain below the
            // plug.
            ValueDisplayTemplate.FillIn(literal, plate, new Vector2(0, (PlugHeight - PlateSize.Y) / 2), TextSize);
            literal.AllBackgroundImages = [plate];
        });
    }
}
