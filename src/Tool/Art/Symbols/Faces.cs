/*
 * Draws the faces by cutting eyes and mouths out of one shared disc. IconLibrary shows them all,
 * the first also as the category's picture, while EnumLibrary picks some by name, where a name
 * without a match drops out silently.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Symbols;

internal static class Faces
{
    public static (string Name, Figure Figure)[] All =>
    [
        ("happy", Head - Open - Line("M28 58Q48 78 68 58", 7)),
        ("laughing", Head - Line("M24 42L32 34L40 42M56 42L64 34L72 42", 6) - Area("M28 56H68Q64 76 48 76T28 56", 2)),
        ("sad", Head - Open - Line("M30 70Q48 54 66 70", 7)),
        ("surprised", Head - Open - Disc(48, 66, 10)),
        ("winking", Head - Disc(32, 40, 6.5f) - Line("M57 40H71", 7) - Line("M28 58Q48 78 68 58", 7)),
        ("sleeping", Head - Line("M25 42Q32 49 39 42M57 42Q64 49 71 42", 6) - Line("M40 66H56", 7)),
        ("angry", Head - Open.Move(0, 4) - Line("M24 28L40 36M72 28L56 36", 6) - Line("M32 68H64", 7)),
        ("cool", Head - Area("M16 34H80L76 50H56L50 40H46L40 50H20", 2) - Line("M32 64Q48 76 64 64", 7)),
    ];

    private static Figure Head => Disc(48, 48, 42);

    /// <summary>
    /// The angry face lowers these by 4, since at their usual height they would run into its brows.
    /// </summary>
    private static Figure Open => Disc(32, 40, 6.5f) | Disc(64, 40, 6.5f);
}
