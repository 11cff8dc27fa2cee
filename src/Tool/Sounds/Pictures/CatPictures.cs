/*
 * Draws the pictures for cat sounds, most of them from one head whose face changes. Eyes, nose and
 * mouth are holes cut out of Head, and pale whiskers or a sign beside it are added afterwards. The
 * parts share the coordinates of the unscaled head, so they must be cut before Beside or Scale
 * shrinks it. Eating and drinking show a bowl instead.
 */
using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class CatPictures
{
    /// <summary>
    /// Whiskers come last, after |, so no cut touches them; pictures with a sign beside the head go
    /// without. In the hiss, the teeth are taken out of the mouth's box before that is cut from the
    /// head, so they remain as part of the head.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Orange, Head - Eyes - Nose | Whiskers),
        ("meow", Orange, Head - Eyes - Nose.Move(0, -3) - Disc(48, 73, 7) | Whiskers),
        ("kitten", Pink, (Head - Disc(33, 51, 9) - Disc(63, 51, 9) - Nose.Move(0, 4)).Scale(0.66f, 20, 14) + Area("M24 87Q24 66 38 62Q54 66 54 87", 4) | Line("M56 87Q80 87 76 62", 8).InPale()),
        ("hungry", Orange, Beside(Head - Eyes - Disc(48, 69, 9), Line("M60 18H80M66 10V26M73 10V26", 6) | Area("M58 10L48 18L58 26", 2) | Area("M82 18L91 10V26", 2))),
        ("happy", Green, Head - Line("M26 51L33 44L40 51M56 51L63 44L70 51M34 64Q41 74 48 64Q55 74 62 64", 6) | Whiskers),
        ("purr", Red, Beside(Head - Closed - Nose, Shapes.All.Named("heart").Scale(0.52f, 100, -4))),
        ("hiss", Purple, Head - Frown - (Box(31, 60, 34, 19, 8) - Area("M35 58H45L40 71M51 58H61L56 71", 0.5f)) | Whiskers),
        ("angry", Red, Beside(Head - Frown - Line("M36 72Q48 62 60 72", 6), Bolt(80, 24, 1.05f))),
        ("eating", Brown, Bowl + Animals.All.Named("fish").Scale(0.74f, 48, -20)),
        ("drinking", Blue, Bowl + Drop(48, 28, 1.25f)),
        ("snoring", Navy, Beside(Head - Closed - Disc(48, 70, 6), Disc(76, 21, 18) - Disc(85, 15, 14))),
    ];

    /// <summary>
    /// Symmetric about x = 48, as are the face parts below, apart from the sizes of their strokes.
    /// </summary>
    private static Figure Head => Area("M17 50L19 13L37 26H59L77 13L79 50C79 72 66 82 48 82S17 72 17 50", 4);

    private static Figure Eyes => Disc(33, 48, 6) | Disc(63, 48, 6);

    /// <summary>
    /// Takes the place of Eyes, never goes with it.
    /// </summary>
    private static Figure Closed => Line("M26 49Q33 57 40 49M56 49Q63 57 70 49", 6);

    /// <summary>
    /// Brings its own, slightly smaller eyes along with the brows, so Eyes must not be cut as well.
    /// </summary>
    private static Figure Frown => Line("M26 38L41 46M70 38L55 46", 6) | Disc(32, 47, 5.5f) | Disc(64, 47, 5.5f);

    /// <summary>
    /// The table shifts it to make room: up by 3 over the open mouth, down by 4 under the kitten's
    /// larger eyes.
    /// </summary>
    private static Figure Nose => Area("M44 61H52L48 66", 2);

    private static Figure Whiskers => Line("M16 60L4 57M18 69L6 74M80 60L92 57M78 69L90 74", 6).InPale();

    // The paw tells whose it is.
    private static Figure Bowl => Area("M20 58H76L86 88H10", 4) - Disc(48, 79, 7) - Disc(37, 70, 4) - Disc(48, 65, 4) - Disc(59, 70, 4);

    /// <summary>
    /// Shrinking about a point to the lower left frees the upper right for the sign: (48, 48) goes
    /// to −30 + 0.84 × 78 = 35.5 and 122 − 0.84 × 74 = 59.8. The sign is not scaled, so it is drawn
    /// where it shall stand.
    /// </summary>
    private static Figure Beside(Figure head, Figure sign) => head.Scale(0.84f, -30, 122) + sign;
}
