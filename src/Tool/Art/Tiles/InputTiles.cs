/*
 * Describes the light plates that hold a value and two panels of fixed size. Plate builds a face
 * with a plug on top; All calls it three times for each kind of plug, and ValueTiles calls it for
 * the palette with a smaller width.
 */
using static Tool.Art.Pen;
using static Tool.Art.Tiles.Joints;

namespace Tool.Art.Tiles;

/// <summary>White plates with a value to tap, plugged in where no block is, and the dark one on which a value shows.</summary>
internal static class InputTiles
{
    private const int Width = 128;
    private const int Height = 63;

    public static IEnumerable<Tile> All =>
    [
        .. Plugs.SelectMany(plug => new[]
        {
            Plate("statementLiteralInput" + plug.Kind, plug.Plug, Width, 22, 22),
            Plate("defaultBinaryInput_left" + plug.Kind, plug.Plug, Width, 28, 10),
            Plate("defaultBinaryInput_right" + plug.Kind, plug.Plug, Width, 10, 28),
        }),
        new("signalPanel", Box(0, 0, 60, 60, 14), 0, 60, 60, "16 18 16 41", Tones.White),
        new("outputDisplay", Box(1, 1, 110, 50, 20) | Area("M46 44H66L56 58"), 0, 112, 64, "30 30 30 30", Tones.Dark),
    ];

    public static Tile Plate(string name, Figure plug, int width, float leftCorner, float rightCorner)
    {
        // The wide box has the larger corner, and a box over one half fills that half out to the
        // smaller one. With 128, 28 and 10, the first runs from 2 to 126 and the second from 64 to
        // 126, so only the right side gets corners of 10.
        var face = Box(2, 0, width - 4, Height - 1, Math.Max(leftCorner, rightCorner))
            | Box(leftCorner < rightCorner ? 2 : width / 2, 0, width / 2 - 2, Height - 1, Math.Min(leftCorner, rightCorner));
        // The plug is cut off at 10, inside the face. Its highest kind rises to -12, which fits
        // into the 13 units above.
        return new Tile(name, face | (plug.Move(width / 2, 0) & Box(0, -20, width, 30, 0.1f)), 0, width, Height, Tones: Tones.White) { Above = 13 };
    }
}
