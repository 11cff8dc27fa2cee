/*
 * Draws hand signals and road signals for the category "gestures" of IconLibrary, from one hand
 * and one eye that several icons share. The hand comes first and so also stands for the category.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Symbols;

/// <summary>What a child and a model show each other.</summary>
internal static class Gestures
{
    public static (string Name, Figure Figure)[] All =>
    [
        ("hand", Hand),
        ("wave", Hand.Scale(0.8f).Turn(18).Move(0, 6) | Arc(48, 50, 43, 290, 325, 6) | Arc(48, 50, 43, 85, 120, 6)),
        ("halt", Hand.Scale(0.72f).Move(0, -17) + Arrow(10, 80, 66, 80, 10, 13)),
        ("honk", Area("M34 42H48Q64 40 72 22V74Q64 56 48 54H34", 2) + Disc(19, 48, 15) | Line("M84 34L91 29M85 48H92M84 62L91 67", 6)),
        ("see-stop", Eye | (Polygon(48, 68, 27, 8, 2, 22.5f) - Line("M35 68H61", 8))),
        ("see-go", Eye | (Disc(48, 68, 26) - Arrow(48, 83, 48, 65, 7, 11))),
    ];

    /// <summary>
    /// The fingers and the thumb start inside the palm's area, so the union leaves no seam.
    /// </summary>
    private static Figure Hand => Area("M28 48H76V66Q76 88 54 88Q36 88 28 72", 3) | Line("M34 52V20M47 50V12M60 50V15M71 54V27M33 74L15 52", 10.5f);

    /// <summary>
    /// A hole of radius 11 with a pupil of radius 6 put back leaves a ring 5 wide. It ends at y =
    /// 35, above the signs that are joined below it.
    /// </summary>
    private static Figure Eye => (Area("M18 20Q48 -10 78 20Q48 50 18 20", 2) - Disc(48, 20, 11)) | Disc(48, 20, 6);
}
