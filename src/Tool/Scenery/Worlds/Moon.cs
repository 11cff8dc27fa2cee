/*
 * Draws a moon landing: cratered ground, a rocket and a radio before a starry sky, a small green
 * creature and a rock in front, a ringed planet and a star. Besides the five pieces of the base
 * class it offers four small pictures for the radio's screen, which Signal computes from a frame
 * number. Crater serves both the ground and the painted hills. Rocket is drawn with its foot at
 * the origin, and Back moves it into place.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The robot has landed on the moon.</summary>
internal sealed class Moon() : SmallWorld("Halixo")
{
    /// <summary>
    /// The lambda's own i is captured, so Signal0 to Signal3 keep their separate frames even though
    /// they are painted later.
    /// </summary>
    public override IEnumerable<Piece> Pieces => base.Pieces.Concat(Enumerable.Range(0, 4).Select(i => Piece.From(Named($"Signal{i}"), 40, 28, s => Signal(s, i))));

    protected override void Ground(Sheet s) => s.Slab(Plot, 0xcbbfe6, () =>
    {
        foreach (var (x, y, size) in new[] { (-120, 18, 26), (110, -14, 22), (60, 30, 17), (-70, -26, 15), (160, 24, 12), (-40, 34, 10) })
            Crater(s, x, y, size);
    });

    protected override void Back(Sheet s)
    {
        s.Cut(Arch(0, Foot, 352, 362), 0x232a63, 0x7a4fa0, () =>
        {
            s.Haze(Oval(0, 0, 190, 36).At(0, -230, -28), 0xb67ad0, 24, 0.5f);
            s.Twinkles(24, -170, -390, 340, 290);
            s.Round(Disc(118, -196, 30), 0x58a8e0, () => s.Fill("M96 -216q20 -8 22 6t-10 14t-2 16q-18 -8 -10 -36M128 -196q16 -8 20 4q-4 18 -16 16z", Lime));
            // The second disc sits to the upper right of the first, so what remains is a crescent
            // open on that side.
            s.Paper(Disc(-74, -330, 20) - Disc(-64, -336, 18), 0xfdeeb0);
        });
        s.Cut("M-180 -36V-96L-140 -122L-96 -92L-30 -108L40 -90L104 -128L146 -100L180 -110V-36Z", 0xb3a3d9, 0x9a88c8, thickness: 4, painting: () =>
        {
            Crater(s, 100, -92, 15);
            Crater(s, -60, -70, 18);
        });
        s.At(-146, Foot + 6, () => Rocket(s), turn: -3);
        s.Line("M150 -110L136 -140M150 -110L168 -134", Steel, 2.5f);
        s.Paper(Disc(136, -140, 4) + Disc(168, -134, 4), Red);
        s.Cut(Box(120, -110, 60, 80, 8), Orange, thickness: 5, painting: () =>
        {
            // The dark screen is 46 by 34, which leaves a border of three around a 40 by 28 Signal
            // picture laid in its middle.
            s.Fill(Box(127, -103, 46, 34, 4), Ink);
            for (var i = 0; i < 3; i++)
                s.Paper(Disc(135 + i * 15, -54, 5), i == 1 ? Cream : Teal);
        });
    }

    protected override void Front(Sheet s)
    {
        s.Footing(-166, 34, 60);
        s.Cut(Polygon(-194, 34, -184, 8, -164, 0, -146, 16, -140, 34).Rounded(4), 0x9a88c8, thickness: 4);
        s.Footing(158, 38, 44);
        s.Cut("M138 38V16C138 -10 178 -10 178 16V38l-7 -6l-6 6l-7 -6l-7 6l-6 -6z", Lime, thickness: 3);
        s.Line("M150 0l-6 -14M166 0l6 -14", Lime, 3);
        s.Paper(Disc(144, -15, 4) + Disc(172, -15, 4), Pink);
        s.Paper(Disc(157, 12, 8.5f), 0xffffff);
        s.Fill(Disc(154, 11, 4), Ink);
        s.Line("M151 25q6 4 12 0", Ink, 1.8f);
    }

    protected override void Prop(Sheet s)
    {
        // The hole sits one unit above the ring's middle, so the near side is 8 thick and the far
        // side 6. The tilt comes after the cut and turns both together.
        var ring = (Oval(0, 0, 56, 16) - Oval(0, -1, 42, 9)).At(0, 0, -16);
        s.Paper(ring, 0xfde6a0);
        s.Cut(Disc(0, 0, 31), 0xf59a6b, thickness: 4, painting: () => s.Line("M-40 -4L40 -26M-40 30L40 8", Red, 7, 0.55f));
        // Paints the ring again over the planet, but only its lower half, so that it passes behind
        // the planet and in front of it. The clip must have the same tilt of -16 as the ring.
        s.Within(Box(-70, 0, 140, 50).At(0, 0, -16), () => s.Paper(ring, 0xfde6a0));
    }

    protected override void Confetti(Sheet s) => s.Paper(Star(0, 0, 19, 4, 0.36f), 0xfff2b0);

    /// <summary>
    /// The pale oval is wider and lower, so it shows as a lit lip under the dark one. For size 26
    /// both end near -9.9 at the top, but at the bottom the pale one reaches 12.9 and the dark one
    /// 9.9.
    /// </summary>
    private static void Crater(Sheet s, float x, float y, float size)
    {
        s.Fill(Oval(x, y + 1.5f, size + 2, size * 0.4f + 1), 0xffffff, 0.45f);
        s.Wash(Oval(x, y, size, size * 0.38f), 0x7c6bb0, 0xa898d2);
    }

    private static void Rocket(Sheet s)
    {
        s.Cut("M-22 -70Q-48 -44 -44 0L-18 -22H18L44 0Q48 -44 22 -70Z", Red, thickness: 4);
        s.Cut("M-22 -16C-40 -90 -30 -160 0 -204C30 -160 40 -90 22 -16Z", Cream, thickness: 5, painting: () =>
        {
            s.Fill(Oval(0, -200, 50, 46) + Box(-40, -44, 80, 12), Red);
            s.Paper(Disc(0, -116, 18), Yellow);
            s.Wash(Disc(0, -116, 12), Sky, Blue);
            s.Paper(Star(0, -70, 10), Blue);
        });
    }

    /// <summary>One picture of the radio's screen.</summary>
    private static void Signal(Sheet s, int frame)
    {
        s.Fill(Box(0, 0, 40, 28), 0x17403c);
        for (var bar = 0; bar < 6; bar++)
        {
            // A frame moves the wave on by a quarter turn, so four frames make a cycle that joins
            // up with its start. Bar 0 goes 12, 21, 12, 3. Heights stay between 3 and 21, which
            // fits above the foot at 25. Dividing by 2f matters, as whole numbers would make
            // frames 0 and 1 alike.
            var height = 12 + 9 * float.SinPi(bar * 0.42f + frame / 2f);
            s.Fill(Box(3 + bar * 6, 25 - height, 4, height, 1), 0x8df0b4);
        }
    }
}
