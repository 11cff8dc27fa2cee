/*
 * Draws the pictures for magic sounds, as one table without helpers of its own. Star, moon and
 * note come from the app's symbols and are scaled and shifted into place; the rest is composed on
 * the spot. Pale parts serve as glow, strings or background to the solid ones.
 */
using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class MagicPictures
{
    /// <summary>
    /// The wand's star is scaled and turned about its centre before it moves to (62, 34), beyond
    /// the shaft's end at (50, 46). The ghost's head is a half circle of radius 30 over the width
    /// from 18 to 78. Cutting a ring out of the gong leaves its middle standing.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Purple, Area("M24 72L46 10L66 20L58 26L72 72", 3) - Sparkle(48, 52, 0.6f) | Line("M10 83H86", 10).InPale()),
        ("wand", Purple, Line("M10 86L50 46", 9).InPale() + Shapes.All.Named("star").Scale(0.66f).Turn(15).Move(14, -14) | Sparkle(17, 22, 0.55f).InPale() | Sparkle(76, 78, 0.6f).InPale()),
        ("fanfare", Gold, (Frame(24, 48, 36, 18, 8, 6).InPale() | Line("M6 46H60M6 41V51M30 44V32M41 44V32M52 44V32", 6.5f) | Area("M58 44Q78 44 88 26V66Q78 48 58 48", 2)).Turn(-18)),
        ("treasure", Brown, (Area("M10 42Q10 18 30 18H66Q86 18 86 42", 2).InPale() | Box(8, 48, 80, 36, 4)) + Box(38, 36, 20, 26, 5) - Disc(48, 49, 4.5f)),
        ("laser", Green, (Box(8, 24, 44, 28, 14) - Disc(24, 38, 6) | Line("M52 38H64M58 28V48", 7) | Line("M26 52L19 76", 14)) | Line("M76 38H92M74 24L86 14M74 52L86 62", 6).InPale()),
        ("harp", Orange, Line("M34 22V72M47 28V58M60 30V44", 6).InPale() | Line("M18 12V86H34L82 24M18 14C44 6 48 38 82 22", 9)),
        ("ghost", Navy, Area("M18 86V40A30 30 0 0 1 78 40V86L68 77L58 86L48 77L38 86L28 77", 3) - Disc(36, 38, 6.5f) - Disc(60, 38, 6.5f) - Disc(48, 58, 8)),
        ("gong", Red, Line("M5 11H91M12 12V89M84 12V89M38 12V28M58 12V28", 6.5f).InPale() | Disc(48, 52, 28) - Ring(48, 52, 12, 5)),
        ("lullaby", Blue, Shapes.All.Named("moon").Move(-2, 2) | Things.Note.Scale(0.46f, 92, 16).InPale()),
    ];
}
