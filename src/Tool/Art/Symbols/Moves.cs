/*
 * Draws ways of moving as arrows and lists them by name. Straight ones are a single Arrow, while
 * bent ones are a Line with a Head set at or near its end. The two are not linked, so whoever
 * moves the end of a path must move and turn its head too.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Symbols;

/// <summary>Ways to drive.</summary>
internal static class Moves
{
    /// <summary>
    /// Heads turn clockwise from 0, which points up. The zigzag's last stretch goes 38 to the right
    /// and 12 up, which gives about 73; the jump ends going 30 to the right and 56 down, which
    /// gives about 152.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("forward", Arrow(48, 86, 48, 34, 13, 21)),
        ("left", Line("M70 84V52Q70 34 52 34H42", 12) | Head(42, 34, -90, 19)),
        ("right", Line("M26 84V52Q26 34 44 34H54", 12) | Head(54, 34, 90, 19)),
        ("back", Line("M24 84V36A20 20 0 0 1 68 36V56", 12) | Head(68, 56, 180, 19)),
        ("circle", ArcArrow(48, 48, 32, 45, 325, 12, 18)),
        ("zigzag", Line("M14 84L38 70L18 48L56 36", 11) | Head(56, 36, 73, 18)),
        ("jump", Line("M12 82Q40 -8 70 48", 11) | Head(70, 48, 152, 18) | Line("M10 90H86", 6).InPale()),
        ("eight", Line("M48 48C30 14 6 22 8 48S30 82 48 48S90 22 88 48S66 82 48 48", 11)),
        ("reverse", Arrow(48, 10, 48, 62, 13, 21)),
        ("wiggle", Line("M48 88C14 74 82 62 48 48S34 34 48 30", 11) | Head(48, 28, 0, 18) | Line("M14 38Q6 54 14 70M82 38Q90 54 82 70", 6).InPale()),
    ];
}
