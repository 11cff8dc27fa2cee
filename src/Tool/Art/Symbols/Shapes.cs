/*
 * Lists plain shapes by name. VariableSymbols offers them as its first group, so their order
 * counts: a new shape goes at the end and needs an ink there as well.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art.Symbols;

internal static class Shapes
{
    /// <summary>
    /// The flower's petals sit 27 from the middle, so neighbours at 60 degrees are also 27 apart;
    /// with a radius of 14 they overlap by 1 and close the ring. The spiral's first three arcs are
    /// half circles, each as wide as twice its radius: 16, 40 and 60.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("star", Area("M48 9L60.2 34.2L87.9 37L67 56.2L72.7 84L48 70.2L23.3 84L29 56.2L8.1 37L35.8 34.2", 4)),
        ("heart", Area("M48 84C22 64 10 50 10 33A19 19 0 0 1 48 28A19 19 0 0 1 86 33C86 50 74 64 48 84", 2)),
        ("moon", Disc(46, 48, 41) - Disc(66, 38, 33)),
        ("sun", Disc(48, 48, 21) | Union(8, ray => Line("M48 7V15", 9).Turn(45 * ray))),
        ("drop", Drop(48, 46, 2.3f)),
        ("cloud", Disc(30, 56, 20) | Disc(52, 44, 25) | Disc(72, 60, 16) | Box(16, 56, 70, 20, 9)),
        ("flower", Union(6, leaf => Disc(48, 21, 14).Turn(60 * leaf)) + Disc(48, 48, 14)),
        ("diamond", Area("M24 14H72L88 38L48 86L8 38", 4) - Line("M10 38H86M34 38L48 80L62 38", 5)),
        ("bolt", Bolt(48, 48, 2.15f)),
        ("spiral", Line("M48 48A8 8 0 0 1 64 48A20 20 0 0 1 24 48A30 30 0 0 1 84 48A38 38 0 0 1 40 85", 10)),
    ];
}
