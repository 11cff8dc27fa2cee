/*
 * Draws two sets of pictures, one for the notes of a scale and one for guitar chords. Both take
 * their colour from Rainbow by the step's number, so a chord matches the note that is its root.
 * OnStairs places a note by its step, and Dotted lays out a chord's dots, which are cut out of
 * Plectrum. The remaining pictures are put together from the two guitars and some signs.
 */
using Tool.Art;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

/// <summary>A note stands as high as it sounds. A chord is a plectrum in the colour of its root, with a dot for each step up to it.</summary>
internal static class GuitarPictures
{
    /// <summary>
    /// Red stands at both ends because the high do is the first note again, an octave up. A scale
    /// of more than eight names would run past the end.
    /// </summary>
    private static readonly string[] Rainbow = [Red, Orange, Gold, Green, Teal, Blue, Purple, Red];

    // Where the dots lie, row by row from the top.
    private static readonly int[][] Dots = [[1], [2], [2, 1], [2, 2], [3, 2], [3, 2, 1]];

    /// <summary>
    /// Names are in rising order, since their position gives both the colour and the height.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] Scale =>
    [
        ("category", Brown, Guitar),
        .. ((string[])["do", "re", "mi", "fa", "sol", "la", "ti", "high-do"]).Select((name, step) => (name, Rainbow[step], OnStairs(step))),
    ];

    /// <summary>
    /// The first six follow the scale from C, so position 0 is red with one dot and position 5,
    /// a-minor, is blue with 3 + 2 + 1 = 6. Dots needs a row layout for each of them.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] Chords =>
    [
        ("category", Red, Electric),
        .. ((string[])["c-major", "d-minor", "e-minor", "f-major", "g-major", "a-minor"]).Select((name, step) => (name, Rainbow[step], Plectrum - Dotted(Dots[step]))),
        ("rock", Grey, Plectrum - Bolt(48, 44, 1.3f)),
        ("riff", Grey, Frame(34, 10, 28, 14, 4, 6).InPale() + Box(8, 20, 80, 68, 9) - Pins(48, 31) - Disc(48, 62, 20) | Disc(48, 62, 9)),
        ("slide", Navy, Electric.Scale(0.82f, 0, 0) + Arrow(58, 88, 79, 67, 8, 11)),
        ("solo", Pink, Electric.Scale(0.92f, 0, 96) | Sparkle(22, 22, 0.85f) | Sparkle(78, 72, 0.75f)),
    ];

    private static Figure Plectrum => Area("M48 88C32 78 10 44 11 27C13 6 83 6 85 27C86 44 64 78 48 88", 3);

    /// <summary>
    /// Drawn upright and turned as a whole at the end. The head may reach up to y = −9, 57 from the
    /// centre, because the turn lays it along the diagonal, where there is more room.
    /// </summary>
    private static Figure Guitar =>
        ((Disc(48, 78, 24) | Disc(48, 50, 18)) - Disc(48, 57, 8) - Line("M40 81H56", 6) | Line("M48 32V4", 9).InPale() | Box(40, -9, 16, 20, 4)).Turn(45).Scale(0.97f);

    private static Figure Electric =>
        (Area("M34 40Q32 56 48 56T62 44Q72 52 64 68C80 90 66 100 48 100S16 90 32 68Q22 50 34 40", 2) - Line("M41 72H55M41 84H55", 6) | Line("M48 54V6", 9).InPale() | Area("M43 10V-2L54 -10V10", 2)).Turn(45).Scale(0.95f);

    /// <summary>
    /// Step counts from 0, the lowest note.
    /// </summary>
    private static Figure OnStairs(int step)
    {
        // Step 0 lies at (17, 80) and step 7 at (71.6, 40.8), where the stem, 33 high, still ends
        // at y = 7.8.
        var (x, y) = (17 + 7.8f * step, 80 - 5.6f * step);
        return Area("M6 90L83 38V90", 2).InPale() + (Disc(x, y, 13) | Line("M9.5 0V-33L16 -25", 7).Move(x, y));
    }

    /// <summary>
    /// Centres each row on x = 48: two dots lie at 38.5 and 57.5, three at 29, 48 and 67. Dividing
    /// by 2.4 instead of 2 lets the block sink a little as rows are added: one row lies at 41,
    /// three at 26, 44 and 62, with 44 as their middle.
    /// </summary>
    private static Figure Dotted(int[] rows) =>
        Union(rows.Length, row => Union(rows[row], dot => Disc(48 + 19 * (dot - (rows[row] - 1) / 2f), 41 + 18 * (row - (rows.Length - 1) / 2.4f), 7)));
}
