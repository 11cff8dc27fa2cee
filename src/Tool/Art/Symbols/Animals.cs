/*
 * Draws the animal icons as named figures on the 96-unit grid, which IconLibrary turns into the
 * category "animals". Each starts from a solid body, and eyes, noses and mouths are cut out of it
 * as holes. Parts in pale, such as a dog's ears, set themselves off from the bright ones. The
 * first entry also stands for the whole category.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Symbols;

internal static class Animals
{
    /// <summary>
    /// Plus and minus bind tighter than |, so a body of several parts needs brackets before
    /// anything is cut from it. The bear uses this the other way round: its last disc is joined
    /// after the cuts and stays as a nose inside the hole.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("cat", Area("M14 50L17 12L36 24H60L79 12L82 50C82 72 66 84 48 84S14 72 14 50", 4) - Eyes(50, 17) - Nose),
        ("dog", (Area("M24 22C8 22 6 42 10 60C18 64 24 56 26 44", 3) | Area("M72 22C88 22 90 42 86 60C78 64 72 56 70 44", 3)).InPale() + Box(22, 12, 52, 74, 24) - Eyes(42, 12) - Disc(48, 62, 8)),
        ("rabbit", (Line("M34 40L28 14M62 40L68 14", 17) | Disc(48, 60, 29)) - Eyes(56, 12) - Nose.Move(0, 4)),
        ("mouse", (Disc(22, 30, 18) | Disc(74, 30, 18)).InPale() + Disc(48, 56, 30) - Eyes(52, 12) - Disc(48, 68, 6)),
        ("bear", (Disc(22, 24, 14) | Disc(74, 24, 14) | Disc(48, 52, 36)) - Eyes(44, 15) - Disc(48, 66, 14) | Disc(48, 62, 6)),
        ("frog", (Disc(28, 28, 16) | Disc(68, 28, 16) | Box(8, 30, 80, 50, 25)) - Disc(28, 28, 7) - Disc(68, 28, 7) - Line("M26 58Q48 72 70 58", 6)),
        ("fish", Area("M8 48C20 24 50 20 68 42L88 28V68L68 54C50 76 20 72 8 48", 3) - Disc(28, 42, 5.5f)),
        ("bird", Area("M30 40A18 18 0 0 1 64 32C66 44 76 46 90 46C84 70 68 80 52 80C34 80 24 62 30 40", 2) + Area("M24 34L6 42L24 48", 2) - Disc(44, 34, 5)),
        ("ladybird", Disc(48, 56, 33) - Line("M48 30V90", 5) - Disc(32, 50, 6) - Disc(64, 50, 6) - Disc(34, 70, 6) - Disc(62, 70, 6) + Area("M30 26A20 20 0 0 1 66 26", 3) | Line("M36 14L28 6M60 14L68 6", 6)),
        ("snail", Line("M8 82H66Q86 82 86 62V40M85 40L90 26M81 40L74 26", 10) + Disc(44, 50, 28) - Arc(44, 50, 14, 0, 280, 6)),
        ("butterfly", (Disc(24, 32, 20) | Disc(72, 32, 20)) | (Disc(30, 68, 15) | Disc(66, 68, 15)).InPale() + Line("M48 26V78", 9) | Line("M48 24L38 8M48 24L58 8", 6)),
        ("octopus", (Box(20, 8, 56, 54, 27) | Line("M26 52V70Q26 84 14 84M40 56V86M56 56V86M70 52V70Q70 84 82 84", 10)) - Eyes(38, 11)),
    ];

    /// <summary>
    /// Placed for the cat; the rabbit moves it down by 4.
    /// </summary>
    private static Figure Nose => Area("M44 64H52L48 69", 2);

    /// <summary>
    /// The second number is the distance from the middle line, not between the eyes: 17 puts them
    /// at x = 31 and 65.
    /// </summary>
    private static Figure Eyes(float height, float apart) => Disc(48 - apart, height, 5.5f) | Disc(48 + apart, height, 5.5f);
}
