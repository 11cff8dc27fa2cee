/*
 * Draws a sunny meadow: a road with a chequered start line, hills and a rainbow on the backdrop,
 * flowers and a traffic cone in front, a pinwheel and a star. The road appears twice, once on the
 * ground and once winding up the painted hills. Within a method the far things are drawn first and
 * the near ones over them. Scattered grass and blossoms take their places from the sheet, the rest
 * from fixed coordinates.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The cart waits at the start of a road over the hills.</summary>
internal sealed class Meadow() : SmallWorld("GettingStarted")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0x8fc46a, () =>
    {
        s.Scatter(60, -200, -50, 400, 100, (x, y) => s.Line(Stroke(x, y, x + 2, y - 5), Pine, 1.5f, 0.4f));
        s.Paper("M20 -60H130C130 -10 90 20 40 60H-190C-90 10 20 -10 20 -60Z", 0xf0dcae);
        // The outline repeats the road's own, which keeps the chequers off the grass. Change both
        // texts together.
        s.Within("M20 -60H130C130 -10 90 20 40 60H-190C-90 10 20 -10 20 -60Z", () => s.Chequer(-180, 24, 14, 2, 20, 9, Slate, Cream));
    });

    protected override void Back(Sheet s)
    {
        s.Cut(Box(-176, -220, 352, 184) + Disc(-104, -220, 72) + Disc(-10, -256, 88) + Disc(100, -226, 76), 0x8ccdf0, 0xe4f5f2, () =>
        {
            // A band is a disc less one 13 smaller, and the next begins at that inner edge: 168 to
            // 155, then 155 to 142. The loop's count must match the number of colours.
            for (var i = 0; i < 4; i++)
                s.Paper(Disc(10, -130, 168 - i * 13) - Disc(10, -130, 155 - i * 13), new[] { 0xee8074u, 0xf7b267u, 0xfbe081u, 0x9fd68eu }[i]);
            s.Paper(Cloud(-124, -196, 92), 0xffffff);
            s.Paper(Cloud(142, -188, 80), 0xffffff);
        });
        s.Cut("M-182 -36V-140C-130 -190 -70 -170 -20 -138C40 -190 120 -186 182 -136V-36Z", 0xb4d977, 0x84bb62, thickness: 4, painting: () =>
        {
            s.Paper("M20 -30C30 -80 110 -90 84 -126C74 -146 60 -160 72 -180H82C78 -160 100 -146 110 -126C136 -84 124 -70 130 -30Z", 0xf0dcae);
            // Y is negative here and a remainder keeps its sign, so the result lies between -2 and
            // 0, and -1 halves that range: -50.4 gives -0.4 and Cream, -51.4 gives -1.4 and
            // Yellow.
            s.Scatter(26, -176, -130, 190, 90, (x, y) => s.Fill(Disc(x, y, 2.4f), y % 2 > -1 ? Cream : Yellow));
        });
        s.Tree(-140, -84, 104, Green);
        s.Bush(-146, Foot + 4, 84, Pine);
        s.Round(Box(151, -250, 7, 220, 3), Cream, () => s.Line(Stroke(154, -250, 154, -30), Red, 9, dash: 12));
        s.Bush(156, Foot + 6, 66, Green);
    }

    protected override void Front(Sheet s)
    {
        s.Cone(112, 36);
        s.Flower(-176, 26, 44, Pink);
        s.Flower(-156, 32, 28, Cream);
        s.Flower(176, 30, 40, Yellow);
        s.Flower(158, 36, 24, Red);
    }

    protected override void Prop(Sheet s)
    {
        // Both triangles of a blade stay within one quarter of the circle, so four quarter turns
        // fill the wheel without overlap. The hub comes last and hides the point where the tips
        // meet.
        for (var i = 0; i < 4; i++)
        {
            s.Paper(Polygon(0, 0, 0, -50, 26, -24).At(0, 0, i * 90), InTurn(i));
            s.Paper(Polygon(0, 0, 26, -24, 25, 0).At(0, 0, i * 90), Cream);
        }

        s.Paper(Disc(0, 0, 6), Orange);
    }

    protected override void Confetti(Sheet s) => s.Paper(Star(0, 0, 18).Rounded(2), Yellow);
}
