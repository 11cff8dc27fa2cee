/*
 * Draws boxes that show a top, a side and a printed front, and hands them out as pieces. BoxOf
 * works from the back forward, so the model's portrait comes last and lands over the rays and the
 * colour strip. Reading Pieces builds a new list.
 */
using SkiaSharp;
using Tool.Models;
using Tool.Models.Pictures;
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;

namespace Tool.Scenery;

/// <summary>The boxes of bricks that are sold separately, each with its model on the lid.</summary>
internal static class Boxes
{
    public static IEnumerable<Piece> Pieces =>
    [
        BoxOf("Zephyrail", "Zephyrail", 0x6cc0e6, Blue),
        BoxOf("FrostHauler", "BrennicRemix", 0x4fa8c8, Navy),
        BoxOf("GaleWyrm", "QuellithRemix", 0xf0a0b4, Purple),
    ];

    /// <summary>
    /// The name goes into the piece's path alone, while model is the key looked up in
    /// ModelShelf.Shipped. The two may differ: FrostHauler shows BrennicRemix.
    /// </summary>
    private static Piece BoxOf(string name, string model, uint paint, uint side) => Piece.Around($"Boxes/{name}", 428, 238, s =>
    {
        s.Shadow(Box(-140, 84, 316, 18), 6, 0.5f);
        s.Paper(Polygon(140, -88, 172, -108, 172, 78, 140, 98), side);
        s.Paper(Polygon(-160, -88, -128, -108, 172, -108, 140, -88), paint, 0xffffff);
        s.Paper(Box(-160, -88, 300, 186), paint, painting: () =>
        {
            for (var i = 0; i < 12; i++)
                s.Fill(Ray(16, 10, 260, i * 30, 15), 0xffffff, 0.2f);
            s.Haze(Disc(16, 10, 60), 0xffffff, 24, 0.7f);
            s.Fill(Box(-160, -88, 52, 186), side);
            for (var i = 0; i < 4; i++)
                s.Paper(Box(-146, -72 + i * 42, 24, 28, 5), InTurn(i));
        });
        s.Put(new Studio(ModelShelf.Shipped[model]) { Size = new SKSizeI(480, 380) }.Portrait(), 24, 102, 0.5f);
    });
}
