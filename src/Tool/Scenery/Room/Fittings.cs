/*
 * Supplies the parts of a jointed arm and a set of guide shapes as separate pieces. The arm's base
 * stands on y = 0 and rises into negative y, whereas limbs, claw and guides are drawn around their
 * own middle. Limb serves both arm segments and Thought serves both puff and bubble, so a change
 * there alters the pair alike.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The robot arm at the table's end, and what guides the child: the arrow and the thought bubbles.</summary>
internal static class Fittings
{
    /// <summary>
    /// The bubble joins eleven discs to an oval. i / 5.5 half turns is i / 11 of a full turn, so
    /// the discs close the ring evenly. They reach 92 + 34 = 126 sideways, inside the sheet's half
    /// width of 140.
    /// </summary>
    public static IEnumerable<Piece> Pieces =>
    [
        Piece.Standing("Arm/Base", 420, 200, ArmBase),
        Piece.Around("Arm/Upper", 84, 260, s => Limb(s, 180, 26, Orange)),
        Piece.Around("Arm/Lower", 84, 230, s => Limb(s, 150, 21, Yellow)),
        Piece.Around("Arm/Claw", 100, 170, Claw),
        Piece.Around("Arm/Parcel", 90, 80, s => s.Parcel(-5, 24, 46, 40, Red)),
        Piece.Around("Guides/Arrow", 140, 150, Arrow),
        Piece.Around("Guides/Puff", 56, 56, s => Thought(s, Disc(0, 0, 17))),
        Piece.Around("Guides/Bubble", 280, 230, s => Thought(s, Enumerable.Range(0, 11).Aggregate(
            Oval(0, 0, 100, 76), (cloud, i) => cloud + Disc(92 * float.SinPi(i / 5.5f), 66 * float.CosPi(i / 5.5f), 34)))),
        Piece.Around("Guides/Window", 190, 142, s => s.Fill(Box(-95, -71, 190, 142, 56), 0xffffff)),
        Piece.Around("Guides/Hole", 128, 128, s => s.Haze(Disc(0, 0, 54), 0xffffff, 3, 1)),
    ];

    private static void ArmBase(Sheet s)
    {
        s.Parcel(-150, -14, 70, 62, Blue);
        s.Parcel(-148, -78, 50, 42, Green);
        s.Footing(-50, 0, 150);
        s.Cut(Polygon(-104, -20, -80, -110, -20, -110, 4, -20).Rounded(10), Teal, painting: () =>
        {
            for (var i = 0; i < 3; i++)
                s.Paper(Disc(-72 + i * 22, -48, 6), InTurn(i));
        });
        s.Cut(Box(-118, -26, 136, 26, 6), Slate);
        s.Footing(120, 0, 150);
        s.Cut(Box(50, -34, 140, 34, 17), Slate, painting: () =>
        {
            for (var i = 0; i < 5; i++)
                s.Paper(Disc(68 + i * 26, -17, 9) - Disc(68 + i * 26, -17, 3), Steel);
        });
    }

    /// <summary>Upright, with a joint at each end.</summary>
    private static void Limb(Sheet s, float length, float radius, uint paint)
    {
        // Length runs from joint to joint, and the rounded ends add one radius beyond each. The
        // lower limb is therefore 150 + 2 * 21 = 192 high on its sheet of 230; check that margin
        // when changing either number.
        s.Cut(Box(-radius, -length / 2 - radius, 2 * radius, length + 2 * radius, radius), paint, thickness: 5, painting: () =>
        {
            for (var i = -1; i <= 1; i++)
                s.Fill(Disc(0, i * length / 5, radius / 3.2f), Ink, 0.4f);
        });
        s.Paper(Disc(0, length / 2, radius * 0.55f), 0xf3d070, 0xb8862e);
    }

    /// <summary>It hangs from its middle.</summary>
    private static void Claw(Sheet s)
    {
        // One finger is drawn for the right and mirrored for the left, so the two stay alike. The
        // hub comes afterwards and hides their upper ends.
        Form finger = "M8 16L38 36L32 74H22L24 44L2 30Z";
        s.Cut(finger, Steel, thickness: 3);
        s.Cut(finger.Mirrored(), Steel, thickness: 3);
        s.Cut(Disc(0, 4, 26), Teal, thickness: 4);
        s.Paper(Disc(0, 4, 14), Cream);
        s.Fill(Disc(1, 8, 7), Ink);
    }

    /// <summary>
    /// The arrow points down, with its tip at (0, 58). The dashed line repeats the outline further
    /// in by hand, so reshaping one means reshaping the other.
    /// </summary>
    private static void Arrow(Sheet s) => s.Cut(Polygon(-24, -58, 24, -58, 24, -4, 54, -4, 0, 58, -54, -4, -24, -4).Rounded(7), 0xffdc5e, 0xf7a831, thickness: 7, painting: () =>
        s.Line("M-12 -46H12V8H28L0 40L-28 8H-12Z", Cream, 2.5f, dash: 6));

    private static void Thought(Sheet s, Form form)
    {
        s.Shadow(form.At(2, 4), 3.5f, 0.4f);
        s.Paper(form, 0xffffff, Cream);
    }
}
