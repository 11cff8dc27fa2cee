/*
 * Draws a cat's house: a floor with a round rug, a papered room with a window and a mouse hole
 * under a red roof, a ball of wool and a bottle of milk. The prop is a framed picture of a fish,
 * for which it calls Confetti, so a change to the confetti fish changes the picture as well. The
 * house is built up from back to front, and its roof and flower pot rely on covering what was
 * drawn before them.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The cat's own house.</summary>
internal sealed class Parlour() : SmallWorld("Cat")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0xe8c9a0, () =>
    {
        // Factors of 0.9 at the back and 1.1 at the front spread the boards towards the viewer:
        // the one at 200 runs from x = 180 to 220.
        for (var x = -200; x <= 200; x += 40)
            s.Line(Stroke(x * 0.9f, -52, x * 1.1f, 48), Bark, 1.3f, 0.3f);
        // The largest oval goes first and smaller ones cover its middle, down to 80 by 20, so only
        // rims of the outer three remain.
        for (var ring = 0; ring < 4; ring++)
            s.Paper(Oval(0, 2, 146 - ring * 22, 38 - ring * 6), ring % 2 == 0 ? 0x5f9fc0u : Cream);
    });

    protected override void Back(Sheet s)
    {
        // Comes before the house, whose roof then hides the chimney's foot.
        s.Cut(Box(84, -384, 40, 90), 0xc9705a, thickness: 5, painting: () => s.Line("M84 -366h40M84 -348h40M104 -384v18M96 -366v18", Cream, 1.5f, 0.6f));
        s.Cut(Polygon(-170, Foot, -170, -262, 0, -378, 170, -262, 170, Foot), 0xc3e6d6, 0x9fd0bf, () =>
        {
            for (var x = -160; x < 170; x += 36)
            {
                s.Fill(Box(x, -380, 16, 350), 0xffffff, 0.35f);
                // A stripe is 16 wide in a step of 36, so x + 26 is the middle of the gap between
                // two stripes.
                for (var y = -350; y < -100; y += 34)
                    s.Fill(Heart(x + 26, y, 7), Pink);
            }

            s.Paper(Box(-170, -100, 340, 70), Cream, painting: () => s.Line(Stroke(-170, -96, 170, -96), Pink, 8));
            s.Wash(Arch(140, Foot, 34, 42), 0x2c1708, Ink);
            s.Fill(Disc(135, -58, 4) + Disc(145, -58, 4), 0xffffff);
            // Pupils one unit left of and below the whites make the mouse look down into the room.
            s.Fill(Disc(134, -57, 2) + Disc(144, -57, 2), Ink);
            s.Paper(Arch(-112, -150, 76, 104), Cream);
            // The pane is 14 narrower and lower than the frame and stands 7 higher, which leaves a
            // rim of 7 all round.
            s.Paper(Arch(-112, -157, 62, 90), Sky, 0xe4f5f2, () => s.Paper(Cloud(-122, -180, 44), 0xffffff));
            s.Line("M-112 -248V-156M-144 -200H-80", Cream, 4);
            s.Paper(Box(-156, -154, 88, 9, 2), Wood);
            s.Shadow(Polygon(-180, -250, 0, -372, 180, -250, 0, -356), 7, 0.5f);
        });
        s.Cut(Polygon(-194, -262, 0, -402, 194, -262, 180, -238, 0, -366, -180, -238).Rounded(5), Red, painting: () =>
            s.Line("M-186 -250L0 -384L186 -250", Cream, 3, 0.8f, dash: 9));
        s.Flower(-152, -70, 42, Red);
        s.Flower(-138, -70, 56, Yellow);
        // The pot is drawn after the flowers and starts four units above their feet, so they seem
        // to grow out of it.
        s.Round(Polygon(-164, -74, -122, -74, -128, -30, -158, -30), Blue, () => s.Line("M-170 -56H-120", Cream, 5, dash: 5));
    }

    protected override void Front(Sheet s)
    {
        s.Line("M150 34C120 48 110 26 84 36S50 44 40 38", 0xe06a86, 2.5f);
        s.Footing(162, 36, 48);
        s.Round(Disc(162, 13, 24), 0xee829a, () =>
        {
            // Shifts two curves a little with i to wind the wool. The sums use whole numbers, so
            // the current culture cannot put a decimal comma into the path text.
            for (var i = 0; i < 5; i++)
                s.Line($"M{136 + i * 8} -14Q{130 + i * 10} 16 {156 + i * 9} 40M{160 + i} {-10 + i * 7}Q178 {-12 + i * 8} 190 {i * 8}", 0xb8486a, 1.4f, 0.7f);
        });
        s.Footing(-164, 34, 38);
        // The heart is cut out of the blue label, so the white bottle shows through it.
        s.Round("M-180 34V-2Q-180 -12 -172 -20V-32H-156V-20Q-148 -12 -148 -2V34Z", 0xffffff, () => s.Fill(Box(-182, 2, 36, 20) - Heart(-164, 12, 15), Sky));
        s.Round(Box(-174, -37, 20, 7, 2), Red);
    }

    /// <summary>A picture of the cat's best friend, which hangs from its middle.</summary>
    protected override void Prop(Sheet s)
    {
        // The cord runs from the nail at the origin, about which the picture can swing, to y = 16.
        // The frame starts at 12 and is drawn later, so it covers the cord's ends.
        s.Line("M-20 16L0 0L20 16", Ink, 1.3f);
        s.Paper(Disc(0, 0, 3), Slate);
        s.Paper(Box(-32, 12, 64, 48, 3), Yellow);
        s.Wash(Box(-26, 18, 52, 36), Cream);
        s.At(0, 36, () => Confetti(s), scale: 1.1f);
    }

    protected override void Confetti(Sheet s)
    {
        s.Paper(Oval(-4, 0, 14, 9) + Polygon(6, 0, 19, -9, 19, 9), Blue);
        s.Fill(Disc(-11, -2, 2), Cream);
    }
}
