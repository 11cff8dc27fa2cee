/*
 * Lists everyday things by name, drawn with the shared pen and a sign or two. Details such as
 * keyholes, ribbons and doors are holes cut from a solid shape, not lines laid on it.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art.Symbols;

internal static class Objects
{
    /// <summary>
    /// The gift's ribbon is cut from box and lid separately, before the bow joins, so the bow stays
    /// whole; the lid ends at 42 and the box starts at 44, which leaves a gap. Where parts go round
    /// a centre, count and angle belong together: five seams at 72 degrees and eight teeth at 45
    /// both make 360, so neither number can change alone.
    /// </summary>
    public static (string Name, Figure Figure)[] All =>
    [
        ("key", Disc(28, 48, 22) - Disc(26, 48, 8) | Line("M48 48H88M76 48V62M88 48V60", 9)),
        ("crown", Area("M12 74L8 28L30 46L48 16L66 46L88 28L84 74", 4) - Line("M18 64H78", 5)),
        ("bell", Area("M20 68C28 58 26 46 28 36A20 20 0 0 1 68 36C70 46 68 58 76 68", 4) | Line("M48 16V10", 9) | Arc(48, 74, 10, 100, 260, 8)),
        ("balloon", Area("M48 64C28 58 20 44 20 32A28 28 0 0 1 76 32C76 44 68 58 48 64", 2) | Line("M48 68Q40 78 48 90", 6)),
        ("umbrella", Area("M8 46A40 40 0 0 1 88 46Q80 38 70 46Q60 38 48 46Q36 38 26 46Q16 38 8 46", 2) | Line("M48 46V76Q48 86 58 86T68 78", 7)),
        ("gift", Box(14, 44, 68, 42, 4) - Line("M48 46V84", 6) | Box(8, 28, 80, 14, 4) - Line("M48 28V42", 6) | Line("M48 24Q30 6 28 16T48 24Q66 6 68 16T48 24", 6)),
        ("flag", Flag(48, 48).Scale(2.2f)),
        ("magnet", Line("M24 20V50A24 24 0 0 0 72 50V20", 20) - Line("M10 32H86", 5)),
        ("tree", Line("M48 60V88", 11).InPale() + (Disc(48, 28, 22) | Disc(30, 46, 18) | Disc(66, 46, 18))),
        ("house", Area("M10 48L48 12L86 48H76V84H20V48", 4) - Box(40, 56, 16, 29, 2)),
        ("ball", Disc(48, 48, 41) - Polygon(48, 48, 16, 5, 2) - Union(5, seam => Line("M48 34V8", 5).Turn(72 * seam))),
        ("gear", (Disc(48, 48, 31) | Union(8, tooth => Line("M48 13V24", 14).Turn(45 * tooth))) - Disc(48, 48, 13)),
    ];
}
