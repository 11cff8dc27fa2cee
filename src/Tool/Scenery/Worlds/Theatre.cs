/*
 * Draws a puppet theatre in layers that can be placed apart: the usual five pieces, a curtain and
 * a frame with side drapes, columns and a lit top. Folds gives curtain, drapes and valance the
 * same pleated velvet, and they differ only in outline and pleat width. Curtain counts its
 * coordinates from its own top left corner, whereas Frame, like Back, is drawn around the point on
 * which the model stands. In Frame the order matters most, since columns and top hide the raw
 * edges of the cloth.
 */
using static Tool.Scenery.Form;
using static Tool.Scenery.Hues;
using static Tool.Scenery.Sheet;

namespace Tool.Scenery;

/// <summary>The creative canvas: a puppet theatre, whose frame stands before its curtain.</summary>
internal sealed class Theatre() : SmallWorld("CreativeCanvas")
{
    private const uint Velvet = 0xc93a44;
    private const uint Gold = 0xf5c651;

    public override IEnumerable<Piece> Pieces => base.Pieces.Concat(
    [
        Piece.From(Named("Curtain"), 290, 300, Curtain),
        new Piece(Named("Frame"), new(-218, -416, 218, 46), Frame) { HasHalo = true },
    ]);

    protected override void Ground(Sheet s) => s.Slab(Plot, Wood, () =>
    {
        for (var x = -210; x <= 210; x += 30)
            s.Line(Stroke(x * 0.85f, -52, x * 1.1f, 48), Bark, 1.5f, 0.5f);
        s.Haze(Oval(0, -4, 110, 24), 0xffeeb0, 8, 0.7f);
    });

    protected override void Back(Sheet s) => s.Paper(Box(-160, -300, 320, 266), 0x2f5f9e, 0x5a94cc, () =>
    {
        // One range serves both directions: the upright lines need -160 to 160 and the level ones
        // -300 to -34. The first pass, for instance, puts a level line on the wall's top edge and
        // an upright one far to its left.
        for (var at = -300; at < 160; at += 20)
            s.Fill(Box(at, -300, 1, 270) + Box(-160, at, 320, 1), Cream, 0.2f);
        s.Haze(Polygon(-30, -310, 30, -310, 120, -30, -120, -30), 0xfff3c8, 12, 0.4f);
        s.Line(Gear(-92, -206, 28, 8), Cream, 2, 0.8f);
        s.Line("M80 -216c0 -24 32 -24 32 -4c0 12 -16 10 -16 26M96 -182v1", Cream, 5, 0.85f);
    });

    protected override void Front(Sheet s)
    {
        // The roof's second range starts at 1.5, where the block's ends, so that it rests on the
        // block.
        s.Bricks(-160, 54, 10, 30, "green block 0..3 0..1.5 0..2", "orange roof 0.5..2.5 1.5..3 0..2 front");
        s.Bricks(164, 54, 10, -25, "blue block 0..3 0..1.5 0..2", "pink ball 0.5..2.5 1.5..3.5 0..2");
    }

    /// <summary>An idea.</summary>
    protected override void Prop(Sheet s)
    {
        s.Haze(Disc(0, -4, 32), 0xfff0a8, 10, 0.9f);
        // The rays point up from the origin and are then turned about the bulb's middle at y = -6,
        // from -80 to 80 degrees. They start 32 away, nine clear of the glass.
        for (var i = -2; i <= 2; i++)
            s.Line(Stroke(0, -32, 0, -41).At(0, -6, i * 40), Cream, 3.5f);
        s.Paper(Disc(0, -6, 23) + Polygon(-16, 8, 16, 8, 10, 24, -10, 24), 0xfffbe0, 0xffd75e);
        s.Line("M-4 22L-8 -2l8 6l8 -6L4 22", Orange, 2);
        s.Round(Box(-10, 22, 20, 13, 4), Steel);
    }

    protected override void Confetti(Sheet s) => s.Paper(Star(0, 0, 18).Rounded(2), Gold);

    private static void Curtain(Sheet s)
    {
        var cloth = Scallops(0, 0, 290, 282, 9);
        // The gold copy lies 3 lower and the velvet 6 higher, so a gold hem of 9 shows under the
        // scallops.
        s.Paper(cloth.At(0, 3), Gold);
        // 290 over nine scallops is about 32.2, which puts the dark pleats where the scallops
        // meet.
        Folds(s, cloth.At(0, -6), 0, 290, 32.2f);
        s.Paper(Star(145, 150, 46).Rounded(4), 0xffe08a, 0xf0b23c);
        s.Line("M134 140c0 -17 23 -17 23 -3c0 9 -12 8 -12 18M145 166v1", Velvet, 6);
        foreach (var (x, y) in new[] { (62, 110), (228, 104), (80, 214), (214, 220) })
            s.Paper(Star(x, y, 10), Gold);
    }

    private static void Folds(Sheet s, Form cloth, float left, float right, float fold) => s.Paper(cloth, Velvet, painting: () =>
    {
        // Puts a dark strip around x and a light one a third of a pleat further on. The extra 1
        // keeps the last pleat when rounding carries x just past the right edge, as it may with
        // five steps of 58.4. The pleat width must be above zero or the loop never ends. Strips
        // from -420 to 320 are tall enough for both the curtain and the frame.
        for (var x = left; x <= right + 1; x += fold)
        {
            s.Haze(Box(x - fold / 9, -420, fold / 4.5f, 740), 0x5c0f22, fold / 9, 0.7f);
            s.Haze(Box(x + fold / 3, -420, fold / 6, 740), 0xff9a86, fold / 9, 0.45f);
        }
    });

    private static void Frame(Sheet s)
    {
        Form drape = "M-146 -280H-84C-90 -210 -112 -160 -132 -130C-120 -90 -116 -30 -118 14H-146Z";
        foreach (var side in (Form[])[drape, drape.Mirrored()])
        {
            s.Shadow(side.At(2, 3), 6, 0.6f);
            // The pleats span both sides, so the same call suits the drape and its mirror image.
            Folds(s, side, -150, 150, 15);
        }

        s.Line("M-146 -128H-130M146 -128H130", Gold, 7);
        s.Shadow(Box(-146, -280, 292, 44), 7, 0.6f);
        s.Paper(Scallops(-146, -280, 292, 32, 5), Gold);
        Folds(s, Scallops(-146, -285, 292, 32, 5), -146, 146, 58.4f);

        // The columns' inner sides are at -142 and 142, so they cover the drapes' straight edges
        // at -146 and 146 and have to come after them.
        foreach (var x in (float[])[-164, 164])
        {
            s.Footing(x, 20, 64);
            s.Cut(Box(x - 22, -280, 44, 296), Cream, painting: () =>
            {
                // The stripes start above the column's top and reach two units past its sides, so
                // no bare corners are left.
                for (var y = -290; y < 30; y += 40)
                    s.Fill(Polygon(x - 24, y + 22, x + 24, y, x + 24, y + 19, x - 24, y + 41), Teal);
            });
            s.Cut(Box(x - 28, -8, 56, 28, 4), Purple, thickness: 5);
        }

        // Reaches down to -268, twelve below the columns' tops, and therefore comes last to hide
        // them.
        s.Cut("M-194 -268V-312C-150 -308 -120 -322 -92 -346C-50 -404 50 -404 92 -346C120 -322 150 -308 194 -312V-268Z", 0x8f66bb, 0x66459a, () =>
        {
            s.Line("M-180 -300C-140 -298 -110 -312 -84 -336C-46 -390 46 -390 84 -336C110 -312 140 -298 180 -300", Gold, 3);
            for (var x = -170; x <= 170; x += 34)
                s.Bulb(x, -283, 5.5f);
            s.Paper(Star(-62, -320, 11) + Star(62, -320, 11), Gold);
        });
    }
}
