using System.Numerics;
using Programming.Block.Views;

namespace Programming;

/// <summary>A dark plate that points down at its block.</summary>
internal static class OutputDisplayTemplate
{
    private const float PointHeight = 12;
    private const float Air = 14;

    private static readonly Vector2 PlateSize = new(112, 64);

    /// <summary>From the point by which the block plugs into others up to the plate's upper edge.</summary>
    public static float Height => Air + PlateSize.Y;

    public static void Build(EngineObject home)
    {
        var plate = home.Picture(BodyParts.Sprite("outputDisplay")).Center(width: PlateSize.X, height: PlateSize.Y).HeldAt(x: 0.5f, y: -Air / PlateSize.Y);
        var center = new Vector2(0, Air + ((PlateSize.Y + PointHeight) / 2));
        home.AddComponent<OutputDisplay>(display => ValueDisplayTemplate.FillIn(display, plate, center, new Vector2(100, 42), "outputPaper"));
    }
}
