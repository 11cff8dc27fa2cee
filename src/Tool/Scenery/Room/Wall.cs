/*
 * Draws four stretches of a boarded wall, each starting with Planks as its background and then
 * adding furniture, tools or pictures. The stretches share one height, and their widths are whole
 * multiples of the plank width, which lets them stand in any order. Window differs in leaving its
 * glass unpainted. Small helpers take the point where a thing stands or hangs, so the stretch
 * methods mainly decide places and drawing order.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The workshop's wall, in stretches that fit beside each other in any order. Little is seen of their lower halves.</summary>
internal static class Wall
{
    private const float Height = 640;
    private const float Plank = 80;

    public static IEnumerable<Piece> Pieces =>
    [
        Piece.From("Room/Window", 720, Height, Window) with { Blur = 0.9f },
        Piece.From("Room/Shelves", 480, Height, Shelves) with { Blur = 0.9f },
        Piece.From("Room/Tools", 480, Height, Tools) with { Blur = 0.9f },
        Piece.From("Room/Drawings", 480, Height, Drawings) with { Blur = 0.9f },
    ];

    private static void Planks(Sheet s, float width)
    {
        var all = Box(0, 0, width, Height);
        s.Fill(all, 0x5e9c98);
        // The grooves lie in the middle of each step, at 40, 120 and so on, so a stretch begins
        // and ends half a board from a groove. Two neighbours then make one full board of 80
        // between them. A width that isn't a multiple of 80 would break this.
        for (var x = 0f; x < width; x += Plank)
        {
            s.Fill(Box(x, 0, Plank, Height), 0xffffff, s.Any(0, 0.06f));
            s.Scatter(9, x + 6, -80, Plank - 12, Height, (at, y) => s.Line(Stroke(at, y, at + s.Any(-2, 2), y + s.Any(60, 200)), 0x2f6464, 1.2f, 0.1f));
            s.Fill(Box(x + Plank / 2, 0, 2.5f, Height), 0x24504f, 0.35f);
            s.Fill(Box(x + Plank / 2 + 2.5f, 0, 1.5f, Height), 0xffffff, 0.16f);
        }

        // Darkens the top edge, then everything from y = 240 down, reaching 0.85 at the bottom.
        s.Fade(Box(0, 0, width, 130), 0x14343c, 0.45f, 0);
        s.Fade(Box(0, 240, width, Height - 240), 0x14343c, 0, 0.85f);
    }

    private static void Window(Sheet s)
    {
        var glass = Box(96, 52, 528, 350, 6);
        // Planks cover the sheet except the glass, which stays open for what lies behind this
        // piece. The haze is drawn under the same limit, so just its outer glow reaches the wall.
        s.Within(Box(-9, -9, 740, 660) - glass, () =>
        {
            Planks(s, 720);
            s.Haze(glass, 0xfff3c8, 30, 0.5f);
        });
        s.Fill(Polygon(150, 52, 210, 52, 96, 230, 96, 136) + Polygon(232, 52, 248, 52, 96, 290, 96, 264) + Polygon(560, 52, 610, 52, 386, 402, 336, 402), 0xffffff, 0.13f);
        // Three openings, 168 wide and 178 apart, leave bars of 10 between them. The crossbar is
        // added after they are cut out; earlier, the cuts would remove it. The openings start 2
        // units inside the glass, so the frame covers the edge of the glass.
        var frame = Box(78, 34, 564, 384, 10) - Box(98, 54, 168, 346, 5) - Box(276, 54, 168, 346, 5) - Box(454, 54, 168, 346, 5) + Box(90, 292, 540, 9);
        s.Cut(frame, 0xfdf3dc, 0xecdcb8, thickness: 4);
        s.Cut(Box(60, 408, 600, 20, 4), 0xf6e9cc);

        s.Paper(Box(26, 18, 668, 8, 4) + Disc(26, 22, 9) + Disc(694, 22, 9), Bark);
        Form drape = "M36 14H176C170 130 130 220 84 268C100 320 106 380 104 440Q70 452 32 440C34 380 40 320 46 268C30 200 32 100 36 14Z";
        Drape(s, drape, 1);
        // The mirrored drape lies at negative x, and the shift by 720 brings it to the right side,
        // from 544 to 684 at the top. A side of -1 flips the dots, folds and tie to match.
        s.At(720, 0, () => Drape(s, drape.Mirrored(), -1));
    }

    private static void Drape(Sheet s, Form drape, int side)
    {
        s.Shadow(drape.At(5, 7), blur: 7);
        s.Paper(drape, 0xf9d267, 0xeeae48, () =>
        {
            // Twenty rows of six dots, with odd rows shifted by 13, half the spacing. Dot 7 is
            // column 1 of row 1, so it sits at 30 + 26 + 13 = 69 across and 48 down.
            for (var i = 0; i < 120; i++)
                s.Fill(Disc(side * (30 + i % 6 * 26 + i / 6 % 2 * 13), 26 + i / 6 * 22, 3.6f), Cream, 0.85f);
            // The four folds start 30 apart at the top, draw together to 8 apart at the tie's
            // height of 268, and spread again to 16 apart below.
            for (var i = 0; i < 4; i++)
                s.Haze(((Form)$"M{side * (58 + i * 30)} 14Q{side * (54 + i * 27)} 170 {side * (52 + i * 8)} 268L{side * (44 + i * 16)} 450").Widened(7), 0xa85f1c, 4, 0.42f);
        });
        s.Paper(Box(-25, -7, 50, 14, 6).At(side * 65, 268, side * 8), Red);
    }

    /// <summary>
    /// Things get the same y as the shelf they stand on, and the shelf is drawn after them. Moving
    /// a shelf means changing that number in its whole group.
    /// </summary>
    private static void Shelves(Sheet s)
    {
        Planks(s, 480);
        Books(s, 52, 142, 6);
        Jar(s, 246, 142, Red, 0);
        Jar(s, 314, 142, Blue, 2);
        Plant(s, 396, 142);
        Shelf(s, 142);

        for (var i = 0; i < 3; i++)
            PaintPot(s, 78 + i * 50, 268, InTurn(i));
        s.Parcel(262, 268, 62, 48, Teal);
        Books(s, 322, 268, 4);
        Shelf(s, 268);
        s.Parcel(110, 400, 90, 64, Red);
        Jar(s, 230, 400, Green, 1);
        Books(s, 300, 400, 5);
        Shelf(s, 400);
    }

    private static void Shelf(Sheet s, float y)
    {
        s.Shadow(Box(36, y + 10, 416, 22), blur: 9, strength: 0.45f);
        foreach (var x in (float[])[80, 388])
            s.Paper(Polygon(x, y, x + 14, y, x + 14, y + 30, x + 7, y + 44, x, y + 30), 0xa87040);
        s.Paper(Box(28, y, 424, 15, 3), 0xe0ad6e, Wood);
    }

    private static void Books(Sheet s, float x, float y, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var (width, height) = (s.Any(17, 26), s.Any(58, 84));
            var leans = i == count - 1;
            // The last book starts 15 further right and tilts left. Its top comes back by 13 to 19
            // units depending on its height, so it rests about where its neighbour ends.
            s.At(x + (leans ? 15 : 0), y, turn: leans ? -13 : 0, draw: () => s.Round(Box(0, -height, width, height, 2), InTurn(i + count), () =>
            {
                s.Fill(Box(0, 8 - height, width, 3) + Box(0, -12, width, 3), Cream, 0.8f);
                s.Fill(Box(width / 2 - 3, 20 - height, 6, height / 3, 3), Cream, 0.55f);
            }));
            x += width + 1;
        }
    }

    /// <summary>
    /// The point given is the middle of the jar's base. The bricks go between the pale fill and the
    /// outline with its highlight, which makes them look as if they were inside.
    /// </summary>
    private static void Jar(Sheet s, float x, float y, uint lid, int firstPaint)
    {
        var glass = Box(x - 27, y - 70, 54, 70, 11);
        s.Shadow(glass.At(4, 2), 4, 0.2f);
        s.Fill(glass, 0xe6f6f4, 0.5f);
        // Four rows of three bricks, counted from the bottom. Brick 7 is in the middle column of
        // the third row, 34 above the base.
        for (var i = 0; i < 12; i++)
            s.Paper(Box(-7, -5.5f, 14, 11, 2.5f).At(x - 15 + i % 3 * 15, y - 10 - i / 3 * 12, s.Any(-35, 35)), InTurn(firstPaint + i));
        s.Line(glass, 0xffffff, 2, 0.65f);
        s.Line(Stroke(x - 19, y - 56, x - 19, y - 22), 0xffffff, 4, 0.55f);
        s.Round(Box(x - 23, y - 81, 46, 13, 3), lid);
    }

    private static void PaintPot(Sheet s, float x, float y, uint paint)
    {
        s.Round(Box(x - 20, y - 44, 40, 44, 4), 0xf1ece0, () => s.Fill(Scallops(x - 20, y - 44, 40, 10, 4) + Box(x - 8, y - 40, 7, 20, 3.5f) + Disc(x + 8, y - 14, 6), paint));
        s.Round(Box(x - 22, y - 49, 44, 7, 3), Steel);
    }

    private static void Plant(Sheet s, float x, float y)
    {
        // Leaves alternate left and right while their angle shrinks: -66, 55, -44 and so on to 0.
        // The outer ones are drawn first, and the upright one ends on top. The pot follows and
        // hides their roots.
        for (var i = 0; i < 7; i++)
            s.Paper(((Form)"M0 0Q-17 -34 0 -62Q17 -34 0 0Z").At(x, y - 32, (i % 2 * 2 - 1) * (66 - i * 11), s.Any(0.85f, 1.1f)), i % 3 == 0 ? Lime : 0x4c9a58);
        s.Round(Polygon(x - 22, y - 36, x + 22, y - 36, x + 16, y, x - 16, y), 0xd97b4f);
        s.Round(Box(x - 25, y - 42, 50, 11, 2), 0xe68d5e);
    }

    private static void Tools(Sheet s)
    {
        Planks(s, 480);
        s.Cut(Box(30, 60, 420, 340, 12), Board, painting: () =>
        {
            // The holes form 14 rows of 17, spaced 24 apart, from (48, 78) to (432, 390), inside
            // the board's edges.
            for (var i = 0; i < 17 * 14; i++)
                s.Fill(Disc(48 + i % 17 * 24, 78 + i / 17 * 24, 2.4f), Bark, 0.6f);
        });
        s.At(88, 110, turn: 4, draw: () =>
        {
            s.Round(Box(-7, 0, 14, 130, 6), Wood, () => s.Fill(Box(-9, 76, 18, 60), Red));
            s.Round("M-30 -12H14Q34 -10 40 12Q26 2 14 10H-30Z", Slate);
        });
        // The jaw and the hole are taken away after the parts are joined, so they cut through
        // whatever lies there.
        s.At(168, 104, turn: -3, draw: () => s.Round(Disc(0, 8, 21) + Box(-8, 10, 16, 112) + Disc(0, 122, 15) - Box(-8, -20, 16, 30, 3) - Disc(0, 122, 7), 0x9aa8b8));
        for (var i = 0; i < 2; i++)
        {
            s.Round(Box(221 + i * 34, 140, 6, 80 - i * 18, 2), 0x9aa8b8);
            s.Round(Box(213 + i * 34, 94, 22, 56, 9), i == 0 ? Yellow : Blue);
        }

        // A stroke 8 wide with dashes of 2 reads as a row of measuring marks along the upright
        // edge.
        s.Paper(Polygon(298, 92, 298, 216, 410, 216) - Polygon(316, 140, 316, 198, 368, 198), Teal, painting: () => s.Line(Stroke(302, 104, 302, 214), Cream, 8, 0.8f, dash: 2));
        s.Round(Disc(396, 120, 30) - Disc(396, 120, 17), Pink);
        s.Paper(Disc(396, 106, 3.5f), Slate);
        for (var i = 0; i < 5; i++)
            s.Round(Disc(92 + i * 74, 290, 27) - Disc(92 + i * 74, 290, 15), InTurn(i));
    }

    private static void Drawings(Sheet s)
    {
        Planks(s, 480);
        Pinned(s, 110, 160, -5, Cream, () =>
        {
            s.Line(Box(-22, -44, 44, 32, 6), Teal, 3);
            s.Line("M-18 -10h36v40h-36zM-18 0l-20 -16M18 0l20 12M0 -44v-10M-9 -22q9 7 18 0M-10 30v18M10 30v18", Teal, 3);
            s.Fill(Disc(-9, -32, 3) + Disc(9, -32, 3), Ink);
            s.Fill(Heart(0, 10, 18) + Disc(0, -56, 4), Red);
        });
        Pinned(s, 250, 176, 3, 0x3f72a8, () =>
        {
            s.Line(Gear(-14, -20, 28, 9), Cream, 1.8f);
            s.Line(Gear(22, 18, 22, 7), Cream, 1.8f);
            s.Line(Disc(-14, -20, 8) + Disc(22, 18, 6), Cream, 1.8f);
            s.Line("M-42 26h30M-42 38h24M-42 50h70", Cream, 2, 0.7f, dash: 5);
        });
        Pinned(s, 190, 350, -2, Cream, () =>
        {
            // Each arc is 8 smaller than the one before and drawn 6 wide, leaving gaps of 2. Its
            // ends lie exactly one horizontal radius from the middle.
            for (var i = 0; i < 4; i++)
                s.Line($"M{-42 + i * 8} 16A{42 - i * 8} {48 - i * 8} 0 0 1 {42 - i * 8} 16", InTurn(i), 6);
        });
        s.Cut(Disc(388, 138, 52), Red, painting: () =>
        {
            s.Paper(Disc(388, 138, 40), Cream);
            // A dot is made above the origin, turned by 30 degrees per hour and moved to the
            // clock's middle. Hours 0, 3, 6 and 9 get the larger dot.
            for (var hour = 0; hour < 12; hour++)
                s.Fill(Disc(0, -32, hour % 3 == 0 ? 3 : 1.7f).At(388, 138, hour * 30), Ink);
            s.Line("M372 126L388 138L410 122", Ink, 4);
        });
    }

    /// <summary>
    /// The drawing works around the paper's middle and turns with it. The tape is turned back by
    /// twice the angle, so on the wall it tilts as far the other way: a paper at -5 has its tape at
    /// 5.
    /// </summary>
    private static void Pinned(Sheet s, float x, float y, float turn, uint paper, Action drawing) => s.At(x, y, turn: turn, draw: () =>
    {
        s.Shadow(Box(-52, -64, 112, 140), 5);
        s.Paper(Box(-56, -70, 112, 140), paper, painting: drawing);
        s.Tape(0, -70, -turn * 2, 48);
    });
}
