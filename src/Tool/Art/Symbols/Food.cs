/*
 * Draws the food icons from bright bodies, cut-out details and pale side parts such as cones and
 * sticks; IconLibrary takes names and order from here, and the first entry also stands for the
 * category.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Symbols;

internal static class Food
{
    /// <summary>
    /// Plus binds tighter than |, so the cake's upper parts are bracketed to be added to the pale
    /// base as one. Pale and bright parts are drawn overlapping so that they meet without a gap:
    /// the ice cream's ball reaches down to y = 57, its cone begins at 48.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("apple", Area("M48 32C60 22 86 26 84 52C82 76 66 90 48 82C30 90 14 76 12 52C10 26 36 22 48 32", 2) | Line("M48 28Q48 16 58 8", 7)),
        ("cherry", Disc(28, 68, 20) | Disc(68, 62, 20) | Line("M30 48Q40 24 62 10Q66 26 68 42", 6)),
        ("carrot", Area("M22 34H70L48 90", 6) - Line("M26 50H40M56 62H46", 5) | Line("M46 26V8M46 26L30 12M46 26L64 12", 8).InPale()),
        ("ice", Area("M26 48H70L48 90", 3).InPale() + Disc(48, 32, 25)),
        ("mushroom", Box(34, 46, 28, 42, 10).InPale() + Area("M12 50A36 36 0 0 1 84 50", 4) - Disc(34, 36, 6) - Disc(58, 28, 6) - Disc(68, 42, 5)),
        ("banana", Area("M76 8L84 14C92 46 70 84 22 86L14 76C50 70 70 48 76 8", 3)),
        ("pizza", Area("M10 24C34 8 62 8 86 24L48 88", 4) - Line("M16 31C36 19 60 19 80 31", 5) - Disc(40, 42, 6) - Disc(58, 46, 6) - Disc(47, 62, 5)),
        ("cake", Area("M20 52H76L68 88H28", 3).InPale() + (Disc(30, 40, 15) | Disc(48, 30, 18) | Disc(66, 40, 15) | Box(18, 38, 60, 16, 7))),
        ("lollipop", Line("M48 52V90", 8).InPale() + Disc(48, 34, 28) - Arc(48, 34, 14, 90, 360, 6)),
        ("pear", Area("M48 20C60 20 62 32 64 42C78 52 82 86 48 86S18 52 32 42C34 32 36 20 48 20", 2) | Line("M48 18Q50 10 56 6", 7)),
    ];
}
