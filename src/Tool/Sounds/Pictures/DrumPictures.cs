/*
 * Draws the pictures for drum sounds, from a few instruments that are built once and reused. Shell
 * makes a drum's body out of Skin, the curved outline of its head, and serves both Snare and the
 * tom. Hand, Maraca and Bongo are drawn upright and placed by the table, which turns and shifts
 * two copies of each or scales one.
 */
using Tool.Art;
using static Tool.Art.Pen;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class DrumPictures
{
    /// <summary>
    /// The arcs of the drum roll mirror each other: 360 − 298 = 62 and 360 − 275 = 85. Change them
    /// together, or the sticks seem to shake unevenly.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Red, Snare | Sticks),
        ("bass-drum", Navy, Line("M26 74L16 89M70 74L80 89", 7) | Ring(48, 45, 35, 10) | Disc(48, 45, 27).InPale() + (Disc(48, 46, 10) | Line("M48 50V76", 6))),
        ("snare", Red, Snare | Line("M44 26L84 8", 7) | Disc(42, 27, 6)),
        ("hi-hat", Gold, Line("M48 7V72M48 72L30 89M48 72L66 89", 6).InPale() + (Area("M10 31Q48 8 86 31", 2) | Area("M10 41Q48 64 86 41", 2))),
        ("tom", Green, Line("M24 70L18 90M72 70L78 90", 6).InPale() | Shell(20, 48) - Line("M26 42V62M48 45V67M70 42V62", 6)),
        ("cymbal", Gold, Line("M48 44V74M48 74L32 90M48 74L64 90", 6).InPale() + (Area("M6 44Q48 22 90 44", 2) | Disc(48, 33, 10)).Turn(-14) | Line("M14 24L8 16M32 15L29 6M80 50L88 57", 6)),
        ("cowbell", Grey, (Frame(38, 9, 20, 18, 5, 6).InPale() | Area("M32 26H64L74 72H22", 4) + Disc(48, 82, 8)).Turn(14)),
        ("clap", Orange, Hand.Turn(-8).Move(12, 2).InPale() + Hand.Turn(-26).Move(-6, 8) | Line("M10 24L5 19M26 13L24 6M84 16L90 10", 6)),
        ("maracas", Pink, Maraca.Turn(14).Move(17, 0).InPale() | Maraca.Turn(-14).Move(-17, 0)),
        ("bongos", Brown, Line("M40 56H56", 10).InPale() | Bongo.Move(-23, 0) | Bongo.Scale(0.88f).Move(24, 0)),
        ("drum-roll", Purple, Snare | Sticks | Arc(48, 36, 42, 275, 298, 6).InPale() | Arc(48, 36, 42, 62, 85, 6).InPale()),
    ];

    /// <summary>
    /// The zigzag is cut out of the finished shell, so it shows as a gap in the body.
    /// </summary>
    private static Figure Snare => Shell(48, 33) - Line("M21 67L34 82L48 70L62 82L75 67", 5);

    /// <summary>
    /// The tips end at y = 29, above the snare's skin, whose upper edge is at 36.5.
    /// </summary>
    private static Figure Sticks => Line("M42 29L20 7M54 29L76 7", 7);

    /// <summary>
    /// Palm, four fingers and a thumb; the table lays a second one behind it in pale, at another
    /// angle.
    /// </summary>
    private static Figure Hand => (Box(28, 46, 38, 36, 15) | Line("M32.5 52V26M43 50V18M53 50V20M62 54V30M32 70L17 54", 8.5f)).Scale(0.92f);

    /// <summary>
    /// The handle is joined after the cut, so the zigzag only marks the head.
    /// </summary>
    private static Figure Maraca => Box(32, 6, 32, 44, 15.5f) - Line("M30 30L39 24L48 30L57 24L66 30", 5) | Line("M48 48V86", 8);

    private static Figure Bongo => Box(27, 22, 42, 12, 5).InPale() | Area("M30 41H66L60 78H36", 3);

    /// <summary>
    /// A skin at the bottom rounds off the box, and one cut out 4 below the top hollows it. The
    /// pale skin lies 5 higher than that cut, which leaves a gap of 5 under its front edge. For the
    /// snare, with top 48, the cut reaches down to 62.5 and the pale skin to 57.5.
    /// </summary>
    private static Figure Shell(float top, float height) =>
        (Skin(top + height) | Box(12, top, 72, height, 0.1f)) - Skin(top + 4) | Skin(top - 1).InPale();

    /// <summary>
    /// Spans x = 12 to 84, like the box in Shell, and must keep that width. The control points lie
    /// 14 off the middle, so the curve itself swings out by three quarters of that, 10.5 up and
    /// down.
    /// </summary>
    private static Figure Skin(float top) => Area("M12 0C12 -14 84 -14 84 0C84 14 12 14 12 0", 0).Move(0, top);
}
