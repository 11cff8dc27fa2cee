/*
 * Draws the pictures for a robot's sounds, all from one Head with changing faces. Eyes and mouth
 * are cut out of it in its own coordinates, and only then does Beside shrink it to make room for a
 * sign. Yes and no use With instead and keep the head at full size.
 */
using Tool.Art;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class RobotPictures
{
    /// <summary>
    /// The thinking robot's eyes lie 4 further right and 4 higher than usual, towards the gear at
    /// the upper right. That gear is a disc with eight teeth, turned by 45 degrees each about its
    /// centre (74, 21), and its hole is cut last.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Blue, Head - Eyes - Smile),
        ("hello", Blue, Beside(Head - Eyes - Smile, Hand)),
        ("yes", Green, (Head - Eyes - Smile).With(Yes())),
        ("no", Red, (Head - Eyes - Line("M36 70Q48 60 60 70", 6)).With(Disc(76, 76, 19) - Cross(76, 76, 0.7f, 6.5f))),
        ("question", Purple, Beside(Head - Disc(34, 48, 6) - Disc(62, 46, 9) - Line("M40 69L56 66", 6), Word("?", 78, 27, 44))),
        ("laugh", Orange, Head - Line("M26 47L33 40L40 47M56 47L63 40L70 47", 6) - Area("M31 58H65Q62 73 48 73T31 58", 2)),
        ("uh-oh", Red, Beside(Head - Disc(33, 45, 9) - Disc(63, 45, 9) - Disc(48, 67, 8), Line("M80 8V28", 11) | Disc(80, 44, 6.5f))),
        ("thinking", Teal, Beside(Head - Disc(38, 43, 7) - Disc(66, 43, 7) - Line("M42 67H54", 6), (Disc(74, 21, 15) | Union(8, tooth => Line("M74 4.5V10", 8).Turn(45 * tooth, 74, 21))) - Disc(74, 21, 6.5f))),
        ("hooray", Pink, (Head - Eyes - Area("M33 61H63Q60 74 48 74T33 61", 2)).Scale(0.7f, 48, 84) | Line("M34 84Q9 84 9 40M62 84Q87 84 87 40", 8).InPale() | Sparkle(17, 17, 0.7f) | Sparkle(79, 17, 0.7f)),
        ("wake-up", Gold, Beside(Head - Eyes - Smile, Bolt(78, 26, 1.15f))),
        ("sleep", Navy, Beside(Head - Line("M26 47Q33 55 40 47M56 47Q63 55 70 47M43 68H53", 6), Disc(74, 23, 20) - Disc(84, 16, 16))),
    ];

    /// <summary>
    /// The antenna belongs to the solid part, while only the ears at both sides are pale.
    /// </summary>
    private static Figure Head => Box(15, 27, 66, 55, 13) | Line("M48 26V14", 7) | Disc(48, 11, 7) | Line("M7 47V62M89 47V62", 7).InPale();

    private static Figure Eyes => Disc(34, 47, 7) | Disc(62, 47, 7);

    private static Figure Smile => Line("M35 64Q48 74 61 64", 6);

    /// <summary>
    /// Already drawn at the sign's place, about the palm at (76, 33), which is also the point it
    /// turns about, so the tilt does not shift it.
    /// </summary>
    private static Figure Hand => (Disc(76, 33, 11.5f) | Line("M69 28L66 13M76 26V8M83 28L86 13M68 38L59 30", 6.5f)).Turn(12, 76, 33);

    /// <summary>
    /// Shrinks the head about (0, 104), so that (48, 48) goes to (38.4, 59.2) and the upper right
    /// becomes free. The sign keeps its size and position.
    /// </summary>
    private static Figure Beside(Figure head, Figure sign) => head.Scale(0.8f, 0, 104) + sign;
}
