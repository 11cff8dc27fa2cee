/*
 * Draws a paper landscape in layers: sky, sun, cloud, balloon and a wide strip of hills. Hills
 * paints from the farthest ridge to the fence, so what is nearer covers what is behind it. For the
 * strip to repeat without a visible step, whatever crosses its left edge has to continue at its
 * right edge, 900 units on.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The paper landscape behind the windows. Sky and hills repeat sideways.</summary>
internal static class Outside
{
    public static IEnumerable<Piece> Pieces =>
    [
        Piece.From("Outside/Sky", 480, 300, s => s.Wash(Box(0, 0, 480, 300), 0x7cc4ee, 0xfff1cf)),
        Piece.Around("Outside/Sun", 180, 180, Sun),
        Piece.Around("Outside/Cloud", 150, 90, s => s.Paper(Cloud(0, 10, 130), 0xffffff, 0xe9f1f7)),
        Piece.Around("Outside/Balloon", 80, 120, Balloon),
        Piece.From("Outside/Hills", 900, 270, Hills),
    ];

    private static void Sun(Sheet s)
    {
        s.Haze(Disc(0, 0, 56), 0xfff6c8, 14, 0.9f);
        s.Paper(Star(0, 0, 54, 14, 0.74f).Rounded(3), 0xffc95a, 0xffb648);
        s.Paper(Disc(0, 0, 35), 0xffe98c, 0xffd863);
        s.Line("M-18 -4q5 -7 10 0M8 -4q5 -7 10 0M-10 9q10 11 20 0", 0xb8742a, 2.6f);
        s.Fill(Disc(-21, 8, 5) + Disc(21, 8, 5), 0xf7a06a, 0.7f);
    }

    private static void Balloon(Sheet s)
    {
        s.Line("M-9 22L-6 40M9 22L6 40", Bark, 1.2f);
        s.Paper(Box(-8, 38, 16, 12, 3), Wood);
        // The envelope is drawn after the cords and covers their upper ends. A red oval inside a
        // cream one leaves two cream stripes.
        s.Round("M-9 26C-52 -14 -30 -52 0 -52S52 -14 9 26Z", Red, () =>
        {
            s.Fill(Oval(0, -13, 20, 42), Cream);
            s.Fill(Oval(0, -13, 8, 42), Red);
        });
    }

    private static void Hills(Sheet s)
    {
        // The ridge has height 70 at both x = 0 and x = 900, and it runs 40 units past either side
        // so that its closing edges stay off the sheet. The two nearer hills do the same at
        // heights 92 and 116.
        s.Paper("M-40 80L0 70L90 22L170 66L260 10L380 78L480 40L560 72L690 16L800 74L860 80L900 70L940 48V300H-40Z", 0xa9c3e2, 0xd5e4e6, () =>
        {
            // Snow caps sit on three corners of the ridge path above, so a moved peak needs its
            // pair changed here too.
            foreach (var (x, y) in new[] { (90, 22), (260, 10), (690, 16) })
                s.Fill(Polygon(-50, -10, 50, -10, 34, 22, 16, 14, 2, 27, -12, 15, -30, 22).At(x, y), 0xffffff, 0.9f);
        });
        s.Paper("M-40 92H0C90 92 120 62 220 66S350 108 460 98S600 58 710 66S820 92 900 92H940V300H-40Z", 0xb9dc94, 0x9ccb80);
        foreach (var (x, y, roof) in new[] { (180, 80, Red), (222, 84, Orange), (650, 82, Blue), (700, 78, Red), (742, 88, Purple) })
        {
            s.Paper(Box(x - 13, y - 20, 26, 22), Cream);
            s.Paper(Polygon(x - 17, y - 19, x, y - 36, x + 17, y - 19), roof);
            s.Fill(Box(x - 8, y - 14, 6, 7) + Box(x + 2, y - 12, 6, 14), Blue, 0.7f);
        }

        // The remainder picks the lighter green for x = 290, 330, 410, 810 and 850, and the darker
        // one for the rest.
        foreach (var x in new[] { 60, 118, 290, 330, 410, 520, 566, 810, 850 })
            s.Tree(x, 112, s.Any(38, 56), x % 20 == 10 ? 0x7fbb72u : 0x62a86e);
        s.Paper("M-40 116H0C120 116 160 140 280 134S450 104 560 112S760 116 900 116H940V300H-40Z", 0x8fc672, 0x5fa763);
        s.Scatter(50, 10, 138, 880, 110, (x, y) => s.Fill(Disc(x, y, 2.2f), x % 2 < 1 ? Cream : Yellow));
        s.Paper(Oval(450, 196, 84, 18), Sky, 0xbfe4f4);
        // Sheep higher on the sheet are farther off and so smaller: y = 170 gives a scale of about
        // 0.89, y = 196 about 1.03.
        foreach (var (x, y) in new[] { (80, 186), (140, 170), (300, 190), (620, 176), (690, 196), (820, 172) })
            s.At(x, y, () => Sheep(s), scale: y / 190f);
        // Pickets stand 20 apart from 4 to 884. The next would be at 904, which is 4 on the
        // following copy, so the fence keeps its spacing across the seam.
        for (var x = 4; x < 900; x += 20)
            s.Paper(Polygon(x, 270, x, 222, x + 6, 214, x + 12, 222, x + 12, 270), Cream);
    }

    private static void Sheep(Sheet s)
    {
        s.Line("M-8 4v10M8 4v10", Ink, 2.5f);
        s.Paper(Cloud(0, 0, 36), 0xffffff);
        s.Paper(Oval(-17, -4, 6, 5), Slate);
    }
}
