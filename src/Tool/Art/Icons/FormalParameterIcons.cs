using System.Globalization;
using static Tool.Art.Pen;

namespace Tool.Art.Icons;

/// <summary>Inside a block of the child's own: the values and the strip that it was given, by number.</summary>
internal static class FormalParameterIcons
{
    public static IEnumerable<Picture> All =>
    [
        // The tag leaves the right half to the sign of the value's kind.
        .. Enumerable.Range(1, Values).Select(number =>
            Picture.OfWideValue($"Parameter-{number}", (Tag - Word(number.ToString(CultureInfo.InvariantCulture), 54, 48, 42)).Move(-4, 0))),
        new("StripParameter-1", Box(4, 26, 40, 44, 8) | Box(52, 26, 40, 44, 8) | Line("M40 48H56", 10)),
    ];

    private const int Values = 9;

    private static Figure Tag => Area("M12 48L32 12H82V84H32", 7) - Disc(22, 48, 5);
}
