/*
 * Builds the pictures for arithmetic, comparison, logic and the wider mathematical functions.
 * Operators are drawn around x 56 rather than 48: the plus has its upright there, and the minus
 * runs from 24 to 88. Wide values spread their parts further to the right. Bars, Bar and Ticked
 * hold the shapes that several entries share, so a change there alters each of them.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art.Icons;

internal static class MathIcons
{
    /// <summary>
    /// Stroke width for the plain operator signs. The slash of NotEqualOperator and the smaller
    /// signs give their own, thinner widths.
    /// </summary>
    private const float Thick = 13;

    /// <summary>
    /// AdvancedMath places its nine keys by whole-number division: key 5 has column 5 % 3 = 2 and
    /// row 5 / 3 = 1, so it lies at 100, 62. The keys and the display are cut out of the case one
    /// after the other.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        Picture.OfOperator("PlusOperator", Line("M56 16V80M24 48H88", Thick)),
        Picture.OfOperator("MinusOperator", Line("M24 48H88", Thick)),
        Picture.OfOperator("MultiplyOperator", Line("M32 24L80 72M80 24L32 72", Thick)),
        Picture.OfOperator("DivisionOperator", Line("M24 48H88", Thick) | Disc(56, 20, 9) | Disc(56, 76, 9)),
        Picture.OfOperator("Modulo", Line("M9 50H43", 11) | Disc(26, 28, 8) | Disc(26, 72, 8) | AppleCore),
        Picture.OfOperator("Exponent", Word("x", 42, 44, 66) | Word("y", 84, 30, 44)),
        Picture.OfOperator("Min", Bars(0)),
        Picture.OfOperator("Max", Bars(2)),
        Picture.OfOperator("Atan2", Line("M20 80H96", 8).InPale() + (Line("M20 80L78 22", 9) | Disc(80, 20, 11)) + Arc(20, 80, 44, 56, 86, 8)),
        Picture.OfOperator("RandomOperator", Box(20, 12, 72, 72, 14) - Disc(39, 31, 7.5f) - Disc(73, 31, 7.5f) - Disc(56, 48, 7.5f) - Disc(39, 65, 7.5f) - Disc(73, 65, 7.5f)),
        Picture.OfOperator("EqualOperator", Line("M26 34H86M26 62H86", Thick)),
        Picture.OfOperator("NotEqualOperator", Line("M26 34H86M26 62H86", Thick) + Line("M70 12L42 84", 11)),
        Picture.OfOperator("GreaterThanOperator", Line("M34 20L80 48L34 76", Thick)),
        Picture.OfOperator("LessThanOperator", Line("M78 20L32 48L78 76", Thick)),
        Picture.OfOperator("AndOperator", Ticked | Ticked.Move(47, 0)),
        Picture.OfOperator("OrOperator", Ticked | Box(59, 28, 41, 41, 8).InPale()),
        Picture.OfWideValue("Negate", Tick(32, 48, 1.5f, 11).InPale() | Arrow(64, 48, 84, 48, 8, 12) | Cross(128, 48, 1.8f, 13)),
        Picture.OfWideValue("UnaryMathOperator", Line("M34 54L46 50L60 82L78 14H128", 10) | Word("x", 104, 54, 44)),
        Picture.OfWideValue("AdvancedMath", Box(46, 4, 68, 88, 9) - Box(56, 14, 48, 18, 3) - Union(9, i => Disc(60 + 20 * (i % 3), 46 + 16 * (i / 3), 5))),
        Picture.OfWideValue("Clamp", Line("M18 14V82M142 14V82", 10) | Disc(80, 48, 14) | Arrow(32, 48, 46, 48, 8, 12).InPale() | Arrow(128, 48, 114, 48, 8, 12).InPale()),
    ];

    /// <summary>What is left over.</summary>
    private static Figure AppleCore =>
        Area("M82 28C96 18 110 28 110 46C110 70 100 92 82 86C64 92 54 70 54 46C54 28 68 18 82 28", 0) - Disc(54, 56, 18) - Disc(110, 56, 18)
        - Drop(82, 56, 0.36f) | Line("M82 28Q82 16 88 9", 7);

    /// <summary>
    /// Draws three bars and leaves only the one at the given index bright: 0 is the shortest, for
    /// Min, and 2 the tallest, for Max. An index outside 0 to 2 would leave them all pale.
    /// </summary>
    private static Figure Bars(int bright) => Union(3, i => i == bright ? Bar(i) : Bar(i).InPale());

    /// <summary>
    /// The top rises by 22 as the height grows by 22, so each bar stands on y 84: bar 0 is 62 + 22,
    /// bar 2 is 18 + 66.
    /// </summary>
    private static Figure Bar(int i) => Box(14 + 30 * i, 62 - 22 * i, 22, 22 + 22 * i, 4);

    /// <summary>
    /// Its left edge is at 12, so AndOperator's copy moved by 47 starts at 59. OrOperator draws its
    /// pale empty box at that same 59; move them together.
    /// </summary>
    private static Figure Ticked => Box(12, 28, 41, 41, 8) - Tick(32.5f, 49, 0.9f, 8);
}
