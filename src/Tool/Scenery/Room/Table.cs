/*
 * Draws the table's planks, the decorations standing behind them and those hanging above. Planks,
 * bunting and hanging things start from the sheet's upper left corner, while trees and brushes
 * stand on y = 0 and grow into negative y. Plank, PaperTree and Hanging are shared by several
 * pieces that differ in colours, sizes or the thing hung. Grain, flag tilt and brush lengths come
 * from the sheet's Any and Scatter, so adding or moving such a call can change what later calls
 * yield.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The table's three planks, what stands at its back, and what hangs over it.</summary>
internal static class Table
{
    private const float PlankLength = 900;

    public static IEnumerable<Piece> Pieces =>
    [
        Piece.From("Room/BackPlank", PlankLength, 150, s => Plank(s, 150, 0x845630, 0xcf9a5c)),
        Piece.From("Room/MiddlePlank", PlankLength, 150, s => Plank(s, 150, 0xd6a465, 0xe6b978)),
        Piece.From("Room/FrontPlank", PlankLength, 110, s => Plank(s, 110, 0xe2b271, 0xa56e3c)),
        Piece.From("Room/Bunting", 560, 96, Bunting) with { Blur = 0.6f },
        Piece.Standing("Room/Tree", 220, 350, s => PaperTree(s, 0x7fb862, Red)) with { Blur = 0.6f },
        Piece.Standing("Room/Lemons", 220, 350, s => PaperTree(s, 0xbfdc6e, 0xfff06a)) with { Blur = 0.6f },
        Piece.Standing("Room/Fir", 220, 350, Fir) with { Blur = 0.6f },
        Piece.Standing("Room/Brushes", 170, 330, Brushes) with { Blur = 0.6f },
        Piece.From("Room/HangingStar", 90, 190, s => Hanging(s, 45, 146, () => s.Cut(Star(0, 0, 32).Rounded(4), Yellow, thickness: 4))),
        Piece.From("Room/HangingPlane", 130, 190, s => Hanging(s, 65, 150, () => Plane(s))),
    ];

    private static void Plank(Sheet s, float height, uint far, uint near)
    {
        s.Wash(Box(0, 0, PlankLength, height), far, near);
        s.Scatter(90, -40, 4, PlankLength, height, (x, y) =>
        {
            // Grain lines are held 4 units inside both ends, so they don't run across the edge to
            // a neighbouring plank. A line starting at 800 with length 320 stops at 896.
            var (from, length) = (MathF.Max(4, x), s.Any(80, 320));
            var to = MathF.Min(PlankLength - 4, from + length);
            // Whole numbers also keep a decimal comma, which some cultures would write, out of the
            // path text. Lines shorter than 130 are pale, longer ones dark.
            s.Line($"M{(int)from} {(int)y}Q{(int)(from + to) / 2} {(int)(y + s.Any(-5, 5))} {(int)to} {(int)y}", length < 130 ? 0xfff0c8u : 0x7a4a22, s.Any(0.8f, 2.2f), s.Any(0.06f, 0.2f));
        });
        s.Scatter(2, 80, 24, PlankLength - 160, height - 70, (x, y) =>
        {
            // The rings of a knot widen faster than they grow tall, with half widths of 8, 20 and
            // 40, and fade from 0.36 to 0.12. The scatter ends at x = 820, so the widest ring
            // still fits on the plank.
            for (var ring = 1; ring < 4; ring++)
                s.Line(Oval(x, y, ring * ring * 4 + 4, ring * 2.4f), 0x7a4a22, 1.4f, 0.36f / ring);
        });
        s.Scatter(9, 20, 12, PlankLength - 40, height - 30, (x, y) => s.Fill(Oval(x, y, s.Any(2, 6), s.Any(1, 2.4f)), InTurn((int)x), 0.6f));
        // The dark line at 300 is a joint between boards, and the nails at 288 and 314 below
        // belong on either side of it.
        s.Fill(Box(0, 0, PlankLength, 2.5f) + Box(300, 0, 2, height), 0x5a3416, 0.5f);
        s.Fill(Box(0, 2.5f, PlankLength, 1.5f), 0xfff0c8, 0.45f);
        s.Fill(Oval(288, 18, 3, 1.8f) + Oval(314, 18, 3, 1.8f), 0x5a3416, 0.6f);
    }

    private static void Bunting(Sheet s)
    {
        const int Flags = 10;
        for (var i = 0; i < Flags; i++)
        {
            // A flag's place along the string, from 0.05 for the first to 0.95 for the last. The
            // half step keeps flags off both ends.
            var along = (i + 0.5f) / Flags;
            // This is the same curve as the string drawn below: its path with control point (280,
            // 78) works out to y = 2 + 152t(1 - t) at x = 560t, lowest at 40 in the middle. The
            // turn follows the string's slope, about 15 degrees at the ends and none in the
            // middle. Change the path and these numbers together.
            s.At(560 * along, 2 + 152 * along * (1 - along), turn: 15.5f * (1 - 2 * along) + s.Any(-3, 3), draw: () =>
            {
                var flag = Polygon(-20, 0, 20, 0, 0, 44).Rounded(2);
                s.Shadow(flag.At(3, 5), 3, 0.25f);
                s.Paper(flag, i % 5 == 3 ? Cream : InTurn(i), painting: () =>
                {
                    if (i % 2 == 0)
                        s.Fill(Disc(0, 15, 5), Cream, 0.9f);
                    else
                        s.Line("M-20 11H20M-20 21H20", i % 5 == 3 ? Red : Cream, 3, 0.7f);
                });
            });
        }

        s.Line("M0 2Q280 78 560 2", Cream, 2.2f);
    }

    private static void PaperTree(Sheet s, uint leaves, uint fruit)
    {
        s.Footing(0, 0, 90);
        s.Cut("M-34 0Q-10 -20 -10 -200H10Q10 -20 34 0Z", 0xb98a55, thickness: 4);
        // The discs are joined before cutting, so the crown gets one outline instead of five
        // overlapping ones.
        s.Cut(Disc(0, -282, 54) + Disc(-50, -240, 44) + Disc(48, -240, 44) + Disc(-26, -200, 38) + Disc(28, -200, 38), leaves, thickness: 5, painting: () =>
        {
            s.Scatter(34, -90, -330, 180, 160, (x, y) => s.Fill(Oval(0, 0, 4, 9).At(x, y, s.Any(-60, 60)), x % 2 < 1 ? 0xffffffu : Ink, 0.14f));
            foreach (var (x, y) in new[] { (-14, -304), (26, -280), (-56, -250), (-10, -250), (58, -236), (-36, -200), (22, -208) })
                s.Paper(Disc(x, y, 7.5f), fruit);
        });
    }

    private static void Fir(Sheet s)
    {
        s.Footing(0, 0, 70);
        s.Cut(Box(-11, -90, 22, 90), 0xb98a55, thickness: 4);
        // Each tier is narrower than the one below and overlaps it. The first spans -70 to -190
        // and the second starts at -128; the top one ends at -337, within the sheet's 350.
        for (var tier = 0; tier < 4; tier++)
            s.Cut(Polygon(tier * 17 - 92, -70 - tier * 58, 0, -190 - tier * 49, 92 - tier * 17, -70 - tier * 58).Rounded(7), tier % 2 == 0 ? 0x3f8a63u : 0x559e6c, thickness: 4);
    }

    private static void Brushes(Sheet s)
    {
        s.Footing(0, 0, 100);
        for (var i = 0; i < 5; i++)
        {
            // Drawn once per brush because handle, bristles and ferrule are all placed by it;
            // separate random values would pull them apart.
            var length = s.Any(210, 250);
            s.At(i * 9 - 18, -20, turn: i * 5 - 10, draw: () =>
            {
                s.Round(Box(-5, -length, 10, length, 3), InTurn(i + 2));
                s.Round(((Form)"M-6 0C-14 -18 -4 -30 0 -42C4 -30 14 -18 6 0Z").At(0, -length - 12), 0xe9cf9e, () => s.Fill(Box(-12, -length - 60, 24, 28), InTurn(i)));
                s.Round(Box(-6, -length - 14, 12, 20, 2), Steel);
            });
        }

        // The pot comes last and hides the lower ends of the handles, which start at y = -20.
        s.Round(Box(-42, -130, 84, 130, 8), Cream, () => s.Line("M-50 -100H50M-50 -66H50M-50 -32H50", Red, 14));
    }

    /// <summary>
    /// The thing must be drawn around its own origin, since that point is put at the thread's end.
    /// It comes after the thread and covers that end.
    /// </summary>
    private static void Hanging(Sheet s, float x, float y, Action thing)
    {
        s.Line(Stroke(x, 0, x, y), Cream, 1.3f, 0.85f);
        s.At(x, y, thing, turn: -9);
    }

    /// <summary>
    /// Three folds share the nose at (54, -8) and are drawn from the far wing to the near one.
    /// </summary>
    private static void Plane(Sheet s)
    {
        s.Paper(Polygon(54, -8, -34, 8, -28, 30), 0xcfc6b4);
        s.Paper(Polygon(54, -8, -52, -20, -34, 4), Cream);
        s.Paper(Polygon(54, -8, -30, 10, -12, 30), 0xffffff, painting: () => s.Line("M-22 12L-8 28", Red, 5));
    }
}
