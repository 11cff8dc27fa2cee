/*
 * Draws an icy scene as the layers that SmallWorld asks for: the ground, what stands at the back,
 * what stands in front, a prop and confetti. Back builds its backdrop first, then peaks and an
 * igloo over it, resting the peaks on the inherited Foot line. The prop and the confetti are the
 * same snowflake in two sizes.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The polar hauler's ice floe, under the northern lights.</summary>
internal sealed class Arctic() : SmallWorld("BrennicRemix")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0x4f9fd0, () =>
    {
        s.Scatter(24, -210, -40, 400, 90, (x, y) => s.Line(Stroke(x, y, x + 14, y), Cream, 1.5f, 0.6f));
        var floe = Polygon(-190, -56, 190, -56, 184, -6, 150, 22, 70, 26, 20, 36, -90, 34, -170, 22, -188, -10);
        // The darker copy, 6 units lower, shows below the floe as the thickness of the ice.
        s.Paper(floe.At(0, 6), 0xa5dcef);
        s.Paper(floe, 0xffffff, 0xe6f3fa);
    });

    protected override void Back(Sheet s)
    {
        // Taking away what is below Foot gives the rounded panel a flat base.
        s.Cut(Box(-178, -356, 356, 420, 110) - Box(-200, Foot, 400, 120), 0x1c3566, 0x2f8aa8, () =>
        {
            foreach (var (y, paint) in new[] { (-262, 0x6df0b0u), (-222, 0xc48af0u) })
            {
                // Each curtain of light is made of strips 4 wide, whose tops follow a sine wave
                // that repeats after 220 units. Adding y to x shifts the wave, so the two curtains
                // don't run parallel.
                for (var x = -180f; x < 180; x += 4)
                    s.Fade(Box(x, y - 76 + 24 * float.SinPi((x + y) / 110) + s.Any(-3, 3), 4, 76), paint, 0, 0.75f);
            }

            s.Twinkles(9, -170, -350, 340, 170);
        });
        foreach (var (x, width, height) in new[] { (-30, 190, 130), (110, 150, 200), (-128, 116, 160) })
        {
            var peak = Foot - height;
            // The shading shares the summit and runs past the right slope, so it depends on being
            // held inside the peak's outline.
            s.Cut(Polygon(x - width / 2, Foot, x - width / 4, peak + 50, x - 6, peak, x + width / 4, peak + 36, x + width / 2, Foot), 0xffffff, 0xc8e8f6, thickness: 4, painting: () =>
                s.Fill(Polygon(x - 6, peak, x + 8, peak + 60, x - 8, Foot, x + width, Foot, x + width, peak), 0x6fb6dd, 0.5f));
        }

        // The box removes the disc's half below y = -32, its middle, which leaves a dome.
        s.Cut(Disc(-136, -32, 54) - Box(-200, -32, 130, 60), 0xffffff, thickness: 4, painting: () =>
        {
            s.Line("M-190 -50H-80M-190 -68H-80M-150 -86V-68M-122 -86V-68M-166 -68V-50M-108 -68V-50", Sky, 1.6f);
            s.Wash(Arch(-140, -32, 28, 32), Orange, Yellow);
        });
    }

    protected override void Front(Sheet s)
    {
        s.Footing(176, 22, 44);
        s.Fir(176, 24, 84, Pine, hasSnow: true);
        s.Paper(Oval(0, 0, 14, 7).At(-178, 26, -50) + Polygon(-186, 32, -198, 38, -186, 44), Orange);
        s.Fill(Disc(-174, 20, 1.6f), Ink);
    }

    protected override void Prop(Sheet s) => Flake(s, 42, 5);

    protected override void Confetti(Sheet s) => Flake(s, 17, 2.6f);

    private static void Flake(Sheet s, float radius, float width)
    {
        // The arm is 40 long as written, so dividing by 40 makes it as long as radius. It is
        // widened after scaling, which leaves width unscaled. Five turned copies, 60 degrees
        // apart, join the first to make six arms.
        var arm = ((Form)"M0 0V-40M-10 -33L0 -24L10 -33").At(0, 0, scale: radius / 40).Widened(width);
        s.Paper(Enumerable.Range(1, 5).Aggregate(arm, (flake, i) => flake + arm.At(0, 0, i * 60)), 0xffffff, 0xd8f0fb);
    }
}
