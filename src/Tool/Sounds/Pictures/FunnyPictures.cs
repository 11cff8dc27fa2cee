/*
 * Draws the pictures for funny sounds. Several start from a plain round Head, out of which the
 * table cuts eyes and mouth before it scales the result. Where a pale part lies on another, as
 * Tongue and Bang do, the same part is first cut out a little larger by Grow, so that a gap
 * separates the two. The balloon and the sad face are borrowed from the app's symbols.
 */
using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class FunnyPictures
{
    /// <summary>
    /// The two whistles share one drawing, and only the direction of the arrow at x = 82 tells them
    /// apart. In the hiccup, the pupils are joined with | after the eyes have been cut, otherwise
    /// they would vanish with them.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Pink, Head - Line("M24 38L32 30L40 38", 6) - Disc(63, 35, 7) - Line("M26 55Q48 66 70 55", 6) - Tongue.Grow(3) | Tongue.InPale()),
        ("boing", Green, Line("M26 88H70L26 76L70 66L26 56L60 48", 7).InPale() + Disc(48, 25, 20) | Line("M12 20V34M84 20V34", 6).InPale()),
        ("pop", Red, Objects.All.Named("balloon").Scale(0.95f, 0, 90).Move(-12, 0) - Bang.Grow(4) | Bang.InPale()),
        ("whistle-up", Blue, Whistle | Arrow(82, 84, 82, 26, 8, 12).InPale()),
        ("whistle-down", Navy, Whistle | Arrow(82, 12, 82, 70, 8, 12).InPale()),
        ("raspberry", Pink, Head - Line("M25 28L38 36L25 43M71 28L58 36L71 43M30 59H66", 6) - Tongue.Grow(3) | Tongue.InPale()),
        ("squeak", Gold, (Disc(36, 30, 19) | Area("M14 62Q14 48 36 48H62Q76 48 86 38C92 70 76 84 48 84Q14 84 14 62", 2)) - Disc(32, 26, 5) - Line("M42 62Q54 74 68 62", 6) | Area("M16 28L5 34L17 39", 2).InPale()),
        ("burp", Green, (Head - Line("M24 38H38M54 38H66", 7) - Disc(54, 64, 14)).Scale(0.78f, 0, 20) + (Disc(70, 74, 13) | Disc(82, 62, 11) | Disc(82, 81, 10)).InPale()),
        ("hiccup", Teal, (Head - Disc(32, 38, 11) - Disc(64, 38, 11) - Disc(48, 68, 8) | Disc(32, 38, 5) | Disc(64, 38, 5)).Scale(0.84f, 0, 96) + (Ring(79, 17, 11, 6) | Disc(87, 42, 5)).InPale()),
        ("sneeze", Orange, (Head - Line("M24 28L38 36L24 44M72 28L58 36L72 44", 7)).Scale(0.9f, 48, -6) + Area("M48 50L74 66L66 76L68 88L48 84L28 88L30 76L22 66", 3).InPale() | Line("M12 76L5 82M84 76L91 82", 6)),
        ("wah-wah", Purple, Faces.All.Named("sad").Scale(0.9f, 0, 0) + Drop(78, 72, 1.05f).InPale()),
    ];

    /// <summary>
    /// Reaches down to y = 46 + 41 = 87, just where the tongue ends.
    /// </summary>
    private static Figure Head => Disc(48, 46, 41);

    /// <summary>
    /// The arc's radius of 10 is half the width from 38 to 58, so the end is a half circle, down to
    /// y = 88.
    /// </summary>
    private static Figure Tongue => Area("M38 66H58V78A10 10 0 0 1 38 78", 2);

    /// <summary>
    /// The rays are drawn and turned about (0, 0), and only the finished star moves to (68, 30);
    /// moved earlier, they would circle the wrong point. 360f matters: in whole numbers 360 / 7 is
    /// 51, and seven rays would fall 3 degrees short of a full turn.
    /// </summary>
    private static Figure Bang => Union(7, ray => Area("M-8 -8L0 -24L8 -8", 1.5f).Turn(360f / 7 * ray, 0, 0) | Disc(0, 0, 11)).Move(68, 30);

    /// <summary>
    /// Stays left of x = 70, which leaves the right side to the arrow.
    /// </summary>
    private static Figure Whistle => (Disc(28, 56, 23) | Box(28, 33, 42, 16, 3)) - Disc(28, 57, 8) - Box(36, 28, 9, 11, 1);
}
