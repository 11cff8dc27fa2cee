/*
 * Composes small pictures from strokes, boxes and discs and hands them out as a list of names with
 * figures. All is computed on reading, so each access draws the figures anew, along with Ladder,
 * which three entries share, and Penguin. In these expressions + and - bind tighter than |, so a
 * cut reaches back only as far as the last | unless brackets widen it.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art.Symbols;

/// <summary>What belongs to the factory, the fire brigade and the polar ice.</summary>
internal static class Jobs
{
    /// <summary>
    /// Repeated parts come from an index that starts at 0: the factory's windows begin at 20, 41
    /// and 62, and the siren's rays turn by -80, -40, 0, 40 and 80, evenly to both sides.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("factory", Area("M10 84V50L28 38V50L46 38V50H62V34H78V50H86V84", 3) - Union(3, window => Box(20 + 21 * window, 61, 13, 12, 2))
            | (Disc(68, 17, 9) | Disc(55, 14, 10) | Disc(43, 18, 7)).InPale()),
        ("turntable", Disc(44, 54, 29).InPale() + Box(33, 28, 22, 22, 4) | ArcArrow(44, 54, 40, 10, 85, head: 9)),
        ("tally", Line("M21 22V74M39 22V74M57 22V74M75 22V74", 8) + Line("M9 64L87 32", 8)),
        ("sorting", Line("M48 10V30").InPale() | Arrow(48, 30, 30, 44, head: 9).InPale() | Arrow(48, 30, 66, 44, head: 9).InPale() | Box(7, 60, 30, 30) | Frame(62, 63, 24, 24, 3)),
        ("stamp", Disc(48, 20, 14) | Line("M48 24V52", 14) | Box(18, 50, 60, 20) | Line("M14 84H82", 8).InPale()),
        ("claw", Line("M48 8V26", 10) | Disc(48, 30, 11) | Line("M44 32L16 52L24 78M52 32L80 52L72 78", 9) | Box(34, 60, 28, 28, 4).InPale()),
        ("siren", Area("M30 70V52A18 18 0 0 1 66 52V70") | Box(18, 77, 60, 12, 4) | Union(5, ray => Line("M48 20V10").Turn(40 * ray - 80, 48, 52)).InPale()),
        ("steering-wheel", Ring(48, 48, 36, 10) | Disc(48, 50, 12) | Line("M14 44L48 50L82 44M48 50V82", 9)),
        ("patch", Area("M46 60H88L80 84H34", 4) | Arrow(10, 34, 46, 34, 9, 13).InPale() | Line("M76 16V46", 9)),
        ("ladder-up", Ladder | Arrow(80, 84, 80, 46, 8)),
        ("ladder-down", Ladder | Arrow(80, 30, 80, 68, 8)),
        ("ladder-slider", Ladder | Line("M79 24V84").InPale() + Box(66, 40, 26, 15, 5)),
        ("hose", Line("M10 86Q10 72 24 66", 10) | Area("M22 58L42 46L48 54L32 72") | (Line("M50 36Q58 18 72 12") | Line("M56 42Q72 30 88 32") | Line("M58 52Q76 48 86 58")).InPale()),
        ("iceberg", Area("M14 66L28 32L38 40L54 10L70 42L74 38L84 66") | Line("M8 82Q18 74 28 82T48 82T68 82T88 82").InPale()),
        ("sledge", Line("M8 78H70Q88 78 88 60") | Line("M24 60V76M58 60V76") | Box(10, 52, 62, 11, 4) | (Box(16, 22, 26, 25, 4) | Box(46, 29, 20, 18, 4)).InPale()),
        ("penguin", Penguin),
        ("aurora", Line("M10 22Q28 6 48 20T86 16", 10).InPale() | Line("M10 42Q28 26 48 40T86 36", 10) | Area("M10 86L32 58L46 76L62 60L86 86")),
    ];

    /// <summary>
    /// The rungs lie at 23, 40, 57 and 74, within rails that run from 12 to 84. The turn comes last
    /// and goes round 35, 48, the middle of the rails, so the ladder leans without wandering off.
    /// </summary>
    private static Figure Ladder => (Line("M22 12V84M48 12V84") | Union(4, rung => Line("M22 23H48", 6).Move(0, 17 * rung))).Turn(12, 35, 48);

    private static Figure Penguin
    {
        get
        {
            var body = Area("M28 30A20 20 0 0 1 68 30C78 50 78 80 48 80C18 80 18 50 28 30") | Line("M26 42L10 58M70 42L86 58M32 87H40M56 87H64", 9);
            // Kept in a variable because it is used twice: first as a hole in the body, then as
            // the pale disc that fills this hole exactly.
            var belly = Disc(48, 61, 14);
            // The cuts for eyes and beak are done before the pale belly joins, so they can't touch
            // it.
            return body - belly - Disc(39, 25, 4) - Disc(57, 25, 4) - Area("M43 34H53L48 40", 1.5f) | belly.InPale();
        }
    }
}
