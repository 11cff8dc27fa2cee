/*
 * Draws a factory: a chequered floor with a warning stripe, a brick wall with cogs rising behind
 * it, a pipe with a gauge, and parcels in front. Cog makes both the large wheels of the backdrop
 * and the small one that serves as the moving prop, around whatever centre it is given. The wheels
 * are drawn before the wall, which hides their lower parts, and the pipe's fittings after the
 * pipe.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The machinery behind the factory.</summary>
internal sealed class Works() : SmallWorld("Factory")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0xc3cbd0, () =>
    {
        s.Chequer(-216, -52, 9, 4, 48, 22, 0xb4bec6, 0xcbd2d6);
        s.Fill(Box(-210, 32, 420, 18), Yellow);
        // A stripe is 14 wide in a step of 28, so slate and yellow take equal shares. The last
        // starts at 182 and ends at 208, just inside the band.
        for (var x = -210; x < 210; x += 28)
            s.Fill(Polygon(x, 50, x + 12, 32, x + 26, 32, x + 14, 50), Slate);
    });

    protected override void Back(Sheet s)
    {
        Cog(s, -20, -268, 116, 14, 0x6fa9c4);
        Cog(s, 118, -206, 68, 9, 0xa9b6c4);
        s.Cut(Polygon(-180, Foot, -180, -206, -120, -206, -120, -226, -40, -226, -40, -190, 180, -190, 180, Foot), 0xc9836a, painting: () =>
        {
            // Twelve rows of eleven bricks with joints of 3, the odd rows shifted by half a step.
            // Because 7 does not divide 11, the pale bricks wander from row to row instead of
            // forming columns.
            for (var i = 0; i < 11 * 12; i++)
                s.Fill(Box(-196 + i % 11 * 36 + i / 11 % 2 * 18, -226 + i / 11 * 16, 33, 13, 2), i % 7 < 2 ? 0xf2b89cu : 0xa85f4c, s.Any(0.3f, 0.8f));
        });
        // The cast is needed because a string has no Widened. That call turns the centre line into
        // an outline 18 wide, which can be cut out like any other shape.
        var pipe = ((Form)"M-162 -36V-130Q-162 -156 -136 -156H140Q164 -156 164 -130V-36").Widened(18);
        s.Cut(pipe, Mint, thickness: 4);
        foreach (var (x, y) in new[] { (-162, -60), (-162, -120), (164, -60) })
            s.Round(Box(x - 14, y, 28, 9, 2), Teal);
        s.Cut(Disc(164, -112, 22), Slate, thickness: 3);
        s.Paper(Disc(164, -112, 15), Cream);
        s.Line("M164 -112l8 -8", Red, 3);
    }

    protected override void Front(Sheet s)
    {
        s.Parcel(-176, 30, 42, 32, Red);
        // The lower parcel's top is at 30 - 32 = -2, so a foot at -3 stacks this one on it.
        s.Parcel(-174, -3, 28, 22, Teal);
        s.Parcel(166, 32, 40, 30, Blue);
    }

    protected override void Prop(Sheet s) => Cog(s, 0, 0, 50, 8, Orange);

    protected override void Confetti(Sheet s) => s.Paper(Gear(0, 0, 18, 7) - Disc(0, 0, 6), Yellow);

    private static void Cog(Sheet s, float x, float y, float radius, int teeth, uint paint)
    {
        // The holes are made around the origin, since At turns them about that point before moving
        // them to the wheel's centre. With radius 50 they have radius 7 and lie 23 from the hub.
        var wheel = Enumerable.Range(0, 6).Aggregate(Gear(x, y, radius, teeth).Rounded(3), (rest, i) => rest - Disc(0, -0.46f * radius, 0.14f * radius).At(x, y, i * 60));
        s.Cut(wheel, paint, thickness: radius > 60 ? 6 : 4);
        s.Paper(Disc(x, y, radius / 6), 0xf3d070, 0xb8862e);
    }
}
