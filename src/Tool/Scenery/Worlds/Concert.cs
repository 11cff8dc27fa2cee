/*
 * Draws a stage of cut paper with a chequered floor, a star-shaped backdrop ringed with bulbs,
 * stacked speakers, a drum and a microphone, as well as a mirror ball for the prop. Note and
 * Speaker hold the shapes that are needed more than once. Note draws around the origin, so it
 * serves both as confetti and, moved and turned by the sheet, as decoration on the backdrop.
 * Speaker takes the middle of its foot instead and works upwards from there.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The guitar's stage.</summary>
internal sealed class Concert() : SmallWorld("Guitar")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0x454a6a, () =>
    {
        s.Chequer(-216, -52, 12, 5, 36, 20, 0x3d4160, 0x596088);
        s.Haze(Oval(0, 2, 110, 30), 0xffeeb0, 7, 0.75f);
    });

    protected override void Back(Sheet s)
    {
        // The terms apply from left to right: the star loses what hangs below Foot, then gains a
        // block 260 wide that ends exactly on Foot and gives it a base.
        s.Cut(Star(0, -205, 192, 22, 0.9f).Rounded(4) - Box(-200, Foot, 400, 60) + Box(-130, -120, 260, 84), 0xe0566e, painting: () =>
        {
            s.Paper(Disc(0, -205, 148), 0xffd970, 0xf9b04e, () =>
            {
                for (var i = 0; i < 12; i++)
                    s.Fill(Ray(0, -205, 170, i * 30, 15), 0xf58a3c, 0.55f);
                s.Haze(Disc(0, -205, 64), 0xfff6d0, 26, 0.95f);
            });
            // SinPi and CosPi count in half turns, so 22 steps of i / 11 make one full circle.
            // Bulb 0 sits at the top, y = -367, and bulb 11 at the bottom, y = -43.
            for (var i = 0; i < 22; i++)
                s.Bulb(162 * float.SinPi(i / 11f), -205 - 162 * float.CosPi(i / 11f), 5.5f);
        });
        s.At(-92, -262, () => Note(s, Teal), turn: -14, scale: 1.2f);
        s.At(104, -222, () => Note(s, Navy), turn: 12);
        foreach (var x in (float[])[-140, 140])
        {
            // The big cabinet's top is at Foot + 6 - 96 = Foot - 90, and the small one stands two
            // units above it. A new height here needs a new foot below.
            Speaker(s, x, Foot + 6, 84, 96);
            Speaker(s, x + 2, Foot - 92, 62, 58);
        }
    }

    protected override void Front(Sheet s)
    {
        s.Footing(-158, 36, 66);
        s.Round(Oval(-158, 28, 30, 10) + Box(-188, -6, 60, 34), Teal, () => s.Line("M-188 0l10 32l10 -28l10 32l10 -32l10 28l10 -32", Cream, 2));
        s.Paper(Oval(-158, -6, 30, 10), Cream);
        s.Line("M-160 -10L-186 -40M-152 -9L-128 -36", Wood, 4);
        s.Footing(164, 36, 40);
        s.Line("M164 26V-36M148 37L164 24L180 37", Steel, 3.5f);
        s.Paper(Box(-5, -4, 10, 26, 4).At(160, -44, -50), Slate);
        s.Round(Disc(153, -50, 10), Steel);
    }

    protected override void Prop(Sheet s)
    {
        s.Paper(Disc(0, 0, 33), Navy);
        s.Round(Disc(0, 0, 31), Slate, () =>
        {
            // White is listed twice to make it likelier. The upper bound of the draw must match
            // the number of paints.
            uint[] glints = [0xffffff, 0xd8e6f5, Lilac, Sky, 0xffffff, Pink];
            for (var i = 0; i < 49; i++)
                s.Fill(Box(-32 + i % 7 * 9.2f, -32 + i / 7 * 9.2f, 8, 8, 1), glints[(int)s.Any(0, 6)]);
        });
        s.Fill(Star(-20, -20, 15, 4, 0.22f), 0xffffff);
    }

    protected override void Confetti(Sheet s) => Note(s, Cream);

    private static void Note(Sheet s, uint paint) => s.Paper(Oval(-10, 12, 7, 5.5f) + Oval(9, 8, 7, 5.5f) + Polygon(-6, 12, -6, -14, 16, -19, 16, 8, 13, 8, 13, -11, -3, -7, -3, 12), paint);

    private static void Speaker(Sheet s, float x, float y, float width, float height) => s.Cut(Box(x - width / 2, y - height, width, height, 5), 0x3d4160, painting: () =>
    {
        // Taking the shorter side keeps the cone inside the cabinet: 62 by 58 gives about 20.9.
        var radius = MathF.Min(width, height) * 0.36f;
        s.Paper(Disc(x, y - height / 2, radius), Mint);
        s.Wash(Disc(x, y - height / 2, radius - 4), 0x23263c, 0x596088);
        s.Paper(Disc(x, y - height / 2, radius / 3), Yellow);
    });
}
