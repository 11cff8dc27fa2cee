/*
 * Draws a castle of cut paper: a stone floor, two towers joined by a wall under an evening sky,
 * treasure and crystals in front, a pennant and a scrap of confetti. The base class lists the
 * overridden methods as pieces, so nothing here calls them directly. Later shapes cover earlier
 * ones, which makes the order of calls part of the picture. Y grows downwards, so heights are
 * subtracted from Foot, the line near which wall and towers end.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The dragon guards its treasure under an evening sky.</summary>
internal sealed class Castle() : SmallWorld("QuellithRemix")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0xb9a9c4, () =>
    {
        // Five rows of ten stones, the odd rows shifted by half a step: stone 11 is column 1 of
        // row 1, so x = -206 + 44 + 22 = -140 and y = -21.
        for (var i = 0; i < 50; i++)
            s.Paper(Oval(-206 + i % 10 * 44 + i / 10 % 2 * 22, -42 + i / 10 * 21, s.Any(17, 21), 8.5f), i % 3 == 0 ? 0xdcd0e0u : 0xcbbdd4);
    });

    protected override void Back(Sheet s)
    {
        s.Cut("M-172 -36V-220C-172 -320 -70 -350 0 -392C70 -350 172 -320 172 -220V-36Z", 0xd878a4, 0xffdca0, () =>
        {
            s.Twinkles(5, -100, -370, 200, 70);
            s.Paper(Disc(24, -230, 78), 0xfff3cc, 0xffe0a0);
            s.Paper(Cloud(-54, -290, 84), 0xfbd0d4);
            s.Line("M70 -318q7 -8 12 0q5 -8 12 0M100 -296q5 -6 9 0q4 -6 9 0", Purple, 2.2f);
            s.Paper(Polygon(-180, -30, -180, -150, -90, -216, -20, -150, 50, -190, 110, -150, 180, -200, 180, -30), 0xa07cc0, 0xd8a0b8);
        });
        // The wall ends at -130 and 130 while the towers' inner sides lie at -118 and 118, so the
        // towers must come afterwards to hide its ends.
        s.Cut(Battlements(-130, -118, 260, 7), 0xe2d6e6, thickness: 4);
        Tower(s, -150, 200, Purple);
        Tower(s, 150, 150, Blue);
    }

    protected override void Front(Sheet s)
    {
        s.Footing(156, 36, 80);
        s.Paper(Oval(156, 2, 28, 16), Yellow);
        s.Scatter(16, 134, -12, 44, 14, (x, y) => s.Paper(Disc(x, y, 4.5f), 0xffe680, 0xe8a830));
        // The chest's top edge is at y = 2, so it is drawn over the heap to hide the lower coins
        // and leave the rest peeping out.
        s.Cut(Box(124, 2, 64, 34, 3), Bark, thickness: 4, painting: () => s.Line("M136 0V40M176 0V40M156 8V18", Yellow, 6));
        s.Scatter(6, 76, 30, 44, 10, (x, y) => s.Paper(Oval(x, y, 6, 3), 0xffe680, 0xe8a830));
        s.Footing(-170, 34, 52);
        foreach (var (turn, size, paint) in new[] { (-28, 0.7f, Sky), (26, 0.75f, Pink), (-2, 1f, Lilac) })
            s.Round(Polygon(-7, 0, -11, -38, 0, -54, 11, -38, 7, 0).At(-170 + turn / 4f, 35, turn, size), paint);
    }

    /// <summary>A pennant, which waves about the top of its pole.</summary>
    protected override void Prop(Sheet s)
    {
        s.Paper("M0 -12C20 -20 34 0 60 -6C40 12 22 4 0 14Z", Yellow, Orange);
        s.Line("M0 -16V30", Bark, 3.5f);
    }

    protected override void Confetti(Sheet s) => s.Paper("M-17 10Q-14 -16 17 -14Q14 14 -17 10Z", Yellow, Orange, () => s.Line("M-17 10L10 -9", Cream, 1.5f));

    /// <summary>
    /// Splits the width into 2 * teeth - 1 equal strips and cuts out the odd ones. Seven teeth over
    /// 260 give 13 strips of 20, the first gap running from -110 to -90. One tooth leaves the wall
    /// whole, and fewer make Range throw. The gaps start one unit above the wall so that no sliver
    /// stays along its top.
    /// </summary>
    private static Form Battlements(float left, float top, float width, int teeth) => Enumerable.Range(0, teeth - 1)
        .Aggregate(Box(left, top, width, Foot + 4 - top), (wall, i) => wall - Box(left + (2 * i + 1) * width / (2 * teeth - 1), top - 1, width / (2 * teeth - 1), 16));

    private static void Tower(Sheet s, float x, float height, uint roof)
    {
        var top = Foot - height;
        s.Cut(Box(x - 32, top, 64, height + 6), 0xf1e8ee, 0xcfc0d8, thickness: 5, painting: () =>
        {
            s.Scatter(14, x - 34, top, 56, height, (left, y) => s.Fill(Box(left, y, 16, 8, 2), Purple, 0.16f));
            s.Paper(Arch(x, top + 60, 20, 34), 0xffe9a0, Orange);
        });
        s.Cut(Polygon(x - 44, top + 4, x, top - 82, x + 44, top + 4).Rounded(4), roof, thickness: 5);
    }
}
