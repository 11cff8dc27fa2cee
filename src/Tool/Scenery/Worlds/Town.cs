/*
 * Draws a street with a crossing, three houses, a hydrant and a cone, together with a flame for
 * the prop and a water drop for the confetti. House paints a wall of any outline along with its
 * windows, while Back adds the roofs, clock, door and awning that tell the houses apart. Those
 * extras follow the house they belong to, because the wall would otherwise cover them. The flame
 * has its foot at the origin, so it can be scaled and moved without leaving the spot where it
 * burns.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The fire engine's street, where one roof always burns a little.</summary>
internal sealed class Town() : SmallWorld("Vehicle")
{
    protected override void Ground(Sheet s) => s.Slab(Plot, 0x7d8496, () =>
    {
        s.Paper(Box(-210, -56, 420, 30), 0xd9d3c4);
        s.Line("M-200 14H70", Cream, 4, dash: 22);
        // Stripes nearer the viewer start 4 further right and are 3 wider, which slants the
        // crossing: the last runs from 104 to 175.
        for (var i = 0; i < 4; i++)
            s.Fill(Box(92 + i * 4, -18 + i * 16, 62 + i * 3, 8), Cream);
    });

    protected override void Back(Sheet s)
    {
        // The tallest house goes first, as the left one overlaps it by four units, from -70 to
        // -66.
        House(s, Polygon(-70, Foot, -70, -320, -52, -320, -52, -344, -30, -344, -30, -368, 10, -368, 10, -344, 32, -344, 32, -320, 50, -320, 50, Foot), 0xf8e3a8, -10, -296, 4);
        s.Paper(Disc(-10, -332, 15), Cream);
        s.Line("M-10 -342V-332H-2", Ink, 2);
        House(s, Box(-180, -250, 114, 214), 0x79aede, -123, -222, 2);
        s.Cut(Polygon(-192, -244, -123, -316, -54, -244).Rounded(5), 0x3f5f9a, painting: () => s.Paper(Disc(-123, -270, 10), Yellow));
        House(s, Box(52, -262, 126, 226), 0x8fcfae, 115, -236, 3);
        s.Cut(Box(44, -276, 142, 20, 3), Pine, thickness: 5);
        s.Paper(Arch(-146, Foot, 32, 52), Bark);
        // The awning's upright stripes are the dashes of a single level stroke, 40 thick. Six
        // scallops over 120 are 20 wide, the same as a dash, so stripes and scallops keep step.
        s.Paper(Scallops(-184, -110, 120, 16, 6), Cream, painting: () => s.Line("M-184 -100H-60", Red, 40, dash: 20));
    }

    protected override void Front(Sheet s)
    {
        s.Footing(170, 34, 44);
        s.Round(Box(150, -4, 40, 12, 3), 0xd9a030);
        s.Round(Arch(170, 32, 26, 56), Yellow);
        s.Round(Box(153, -14, 34, 6, 3) + Box(166, -30, 8, 8, 2), Orange);
        s.Round(Box(152, 28, 36, 7, 2), Orange);
        s.Paper(Disc(170, 3, 6), Orange);
        s.Cone(-172, 34);
    }

    /// <summary>It flickers about its foot.</summary>
    protected override void Prop(Sheet s)
    {
        Form flame = "M0 0C-34 0 -36 -24 -24 -42Q-20 -30 -14 -30C-18 -44 -8 -54 2 -62C2 -48 12 -44 14 -34Q22 -38 22 -46C38 -22 32 0 0 0Z";
        s.Cut(flame, 0xf06a3c, Red, thickness: 3);
        // Scaling works about the origin, where the flame's foot is, so the smaller copies stay at
        // the bottom of the large one instead of floating in its middle.
        s.Paper(flame.At(0, -2, scale: 0.62f), Orange);
        s.Paper(flame.At(0, -2, scale: 0.34f), 0xffe680);
    }

    protected override void Confetti(Sheet s) => s.Paper("M0 -18C20 6 14 17 0 17S-20 6 0 -18Z", 0xb5e4fa, 0x5aaee6);

    /// <summary>
    /// The caller must choose middle, top and floors to suit the wall, since nothing here measures
    /// the outline.
    /// </summary>
    private static void House(Sheet s, Form wall, uint paint, float middle, float top, int floors) => s.Cut(wall, paint, painting: () =>
    {
        s.Scatter(14, middle - 60, top - 20, 110, 240, (x, y) => s.Fill(Box(x, y, 14, 5, 1), Ink, 0.09f));
        for (var i = 0; i < 2 * floors; i++)
        {
            // Even windows go left and odd ones right, and whole division by 2 picks the floor.
            // With middle -10 and top -296, window 3 is at x = 15 and y = -238.
            var (x, y) = (middle - 25 + i % 2 * 50, top + i / 2 * 58);
            s.Paper(Box(x - 16, y, 32, 40, 3), Cream);
            // Windows 0, 3, 6 and so on are lit. Both ends of the colour blend test the same
            // condition and must agree.
            s.Wash(Box(x - 12, y + 4, 24, 32), i % 3 == 0 ? 0xffe9a0u : 0x4a6a9a, i % 3 == 0 ? Yellow : Sky);
            s.Line(Stroke(x, y + 4, x, y + 36), Cream, 2);
            s.Line(Stroke(x - 12, y + 18, x + 12, y + 18), Cream, 2);
            if (i % 3 == 1)
                s.Paper(Scallops(x - 17, y + 36, 34, 6, 4), Pink);
        }
    });
}
