/*
 * Draws small craft things for a table top as separate pieces: tools, paper, glue and a few loose
 * bricks. Drawing methods work around their own origin, and Pieces decides the sheet size, the
 * turn and how far the result is flattened. Within a method the order of calls is the stacking
 * order, so shadows and lower layers come before what covers them. Things that stand upright, such
 * as the tape roll and the glue bottle, are drawn without flattening.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>What was left lying at the table's front edge.</summary>
internal static class Clutter
{
    /// <summary>
    /// Flattening for things that lie on the table, shared so that they appear to lie in one plane.
    /// The pencils use a milder 0.7 instead.
    /// </summary>
    private const float Lying = 0.56f;

    public static IEnumerable<Piece> Pieces =>
    [
        Piece.Around("Clutter/Scissors", 270, 120, s => s.At(0, 0, () => Scissors(s), turn: -8, flatten: Lying)),
        Piece.Around("Clutter/Tape", 270, 130, TapeRoll),
        Piece.Around("Clutter/Pencils", 270, 110, s => s.At(0, 0, () => Pencils(s), flatten: 0.7f)),
        Piece.Around("Clutter/Ruler", 320, 110, s => s.At(0, 0, () => Ruler(s), turn: 9, flatten: Lying)),
        Piece.Around("Clutter/Paints", 260, 120, s => s.At(0, 0, () => PaintBox(s), turn: -7, flatten: Lying)),
        Piece.Around("Clutter/Glue", 200, 170, Glue),
        Piece.Around("Clutter/Bricks", 250, 140, s =>
        {
            // The ranges of the two blocks meet at 1.5 on the second axis, so the yellow one
            // touches the red one without running into it. Change both numbers together.
            s.Bricks(-52, 44, 19, 28, "red block 0..4 0..1.5 0..2", "yellow block 0..2 1.5..3 0..2");
            s.Bricks(66, 58, 19, -35, "blue slope 0..2 0..2 0..2 right");
        }),
        Piece.Around("Clutter/Gear", 250, 140, s =>
        {
            s.Bricks(52, 40, 19, 50, "green block 0..3 0..1.5 0..1.5");
            s.Bricks(-50, 56, 19, 10, "orange gear 0..4 0..1 0..4 up");
        }),
        Piece.Around("Clutter/Wheel", 250, 140, s =>
        {
            s.Bricks(-56, 46, 19, 35, "yellow wheel 0..3.5 0..3.5 0..1.5 front");
            s.Bricks(52, 56, 19, -20, "purple block 0..3 0..1 0..2", "pink dome 0.5..2.5 1..2 0..2 up");
        }),
    ];

    private static void Scissors(Sheet s)
    {
        Form blade = "M-24 -9L30 -12Q90 -12 122 4L-24 9Z";
        var grip = Oval(-82, 6, 38, 25) + Box(-56, -9, 42, 18, 6) - Oval(-84, 6, 25, 13);
        // Mirroring and then turning by 180 degrees amounts to a flip from top to bottom, so the
        // second half still points right. Turning the halves by 20 and -20 degrees crosses them
        // near the origin, where the slate disc drawn after the loop covers the crossing.
        foreach (var turn in (float[])[20, -20])
        {
            var (steel, handle) = turn > 0 ? (blade.Mirrored().At(0, 0, 180), grip.Mirrored().At(0, 0, 180)) : (blade, grip);
            s.Shadow((steel + handle).At(4, 12, turn), 4, 0.45f);
            s.Paper(steel.At(0, 0, turn), 0xf1f5f8, 0x98a6b5);
            s.Fill(handle.At(0, 8, turn), 0x9e3028);
            s.Paper(handle.At(0, 0, turn), 0xf06a58, Red);
        }

        s.Paper(Disc(6, 0, 6), Slate);
    }

    private static void TapeRoll(Sheet s)
    {
        s.Paper("M-30 28L104 14l-4 7l7 5l-4 7l6 6L-30 52Z", 0xf6e7b8);
        s.Shadow(Oval(-38, 26, 66, 28), 5, 0.5f);
        // The roll's side is the lower oval joined to a box as wide as the oval, from -110 to 14.
        // The box spans the 38 units from the upper oval's middle at -16 to the lower one's at 22,
        // so moving one oval means resizing the box.
        s.Round(Oval(-48, 22, 62, 28) + Box(-110, -16, 124, 38), 0xf0d78e);
        s.Paper(Oval(-48, -16, 62, 28), 0xfdf0c2, 0xf6e3a6);
        s.Line(Oval(-48, -16, 53, 23.5f), 0xd8bd74, 1);
        s.Wash(Oval(-48, -16, 42, 18), 0xb8925f, 0x7a5630);
        s.Line(Oval(-48, -16, 42, 18), Board, 3.5f);
    }

    private static void Pencils(Sheet s)
    {
        foreach (var (x, y, turn, paint) in new[] { (-12, -26, -7, Blue), (10, 4, 4, Yellow), (-6, 34, -3, Green) })
        {
            s.At(x, y, turn: turn, draw: () =>
            {
                s.Shadow(Box(-96, 0, 200, 16, 6), 3.5f, 0.5f);
                // The coloured lead is the part of the tip beyond x = 95. The shaft is drawn
                // afterwards and ends at 74, two units past the tip's start at 72, so no gap shows
                // between them.
                s.Paper(Polygon(72, -9, 108, 0, 72, 9), 0xf3d9ab, painting: () => s.Fill(Box(95, -9, 20, 18), paint));
                s.Paper(Box(-100, -9, 174, 18, 3), paint, painting: () =>
                {
                    s.Fill(Box(-100, -9, 174, 6), 0xffffff, 0.3f);
                    s.Fill(Box(-100, 4, 174, 6), Ink, 0.22f);
                    s.Fill(Box(-86, -9, 5, 18), Cream);
                });
            });
        }
    }

    private static void Ruler(Sheet s)
    {
        s.Paper(Box(-60, -46, 120, 90).At(50, -6, -28) - Star(70, -26, 24), Pink);
        s.Shadow(Box(-140, -12, 288, 44), 3, 0.45f);
        s.Fill(Box(-144, -16, 288, 44, 4), 0x24706e);
        s.Paper(Box(-144, -22, 288, 44, 4), 0x58b8b0, painting: () =>
        {
            // The 34 marks run from -134 to 130 in steps of 8, inside the ruler's -144 to 144.
            // Marks 0, 5, 10 and so on are the long ones.
            for (var i = 0; i < 34; i++)
                s.Fill(Box(-134 + i * 8, -22, 1.8f, i % 5 == 0 ? 22 : 12), Cream);
        });
        s.Paper(Star(-70, 52, 24), Pink);
    }

    private static void PaintBox(Sheet s)
    {
        s.Shadow(Box(-102, -36, 214, 100, 16), 5, 0.5f);
        s.Fill(Box(-106, -40, 212, 96, 16), 0xb9b2a2);
        s.Paper(Box(-106, -52, 212, 96, 16), Cream);
        for (var i = 0; i < 10; i++)
        {
            // Two rows of five pans: the remainder gives the column and the quotient the row. Pan
            // 7 is column 2, row 1, so it sits at (0, 16).
            var pan = Disc(-78 + i % 5 * 39, -26 + i / 5 * 42, 16);
            s.Wash(pan, InTurn(i));
            s.Within(pan, () => s.Line(pan.At(1, 3), Ink, 4, 0.25f));
        }

        // Handle and bristles are placed separately but share the turn of 20 degrees. The handle's
        // left end at (-90, 0) lands near (-70, -9) after its turn and shift, which is where the
        // bristles are put.
        s.Paper(Box(-90, -5, 170, 10, 5).At(14, 22, 20), Red);
        s.Paper(((Form)"M0 -6C-14 -12 -24 -4 -36 0C-24 4 -14 12 0 6Z").At(-70, -9, 20), Navy);
    }

    private static void Glue(Sheet s)
    {
        // The scraps lie flat while the bottle stands, so the flattening covers just this group.
        s.At(40, 56, flatten: Lying, draw: () =>
        {
            s.Paper(Polygon(-30, -20, 44, -34, 10, 26), Lime);
            s.Paper(Disc(28, 16, 18), Orange);
        });
        s.Footing(-40, 62, 76);
        s.Round(Polygon(-48, -40, -43, -74, -37, -74, -32, -40), Orange);
        s.Round(Box(-56, -44, 32, 16, 3), Orange);
        s.Round("M-72 54V-8Q-72 -30 -52 -30H-28Q-8 -30 -8 -8V54Q-8 64 -20 64H-60Q-72 64 -72 54Z", 0xffffff, () =>
        {
            // The label is wider than the bottle, whose sides are at -72 and -8, so it reaches
            // both edges as a band.
            s.Fill(Box(-74, -2, 70, 46), Blue);
            s.Fill("M-40 6C-24 26 -30 36 -40 36S-56 26 -40 6Z", Cream);
        });
    }
}
