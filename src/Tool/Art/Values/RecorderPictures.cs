/*
 * Draws the keys as single-coloured pictures and the faces as collages of coloured layers, listed
 * from back to front. All gathers them: Key makes two states from one figure, and Voice calls a
 * face method twice, silent and speaking. The faces are mostly drawn as one half that Both
 * completes, so their coordinates are given for one side only.
 */
using static Tool.Art.Pen;

namespace Tool.Art.Values;

/// <summary>The keys of the recording dialog. Each voice is a face, which speaks while it is chosen.</summary>
internal static class RecorderPictures
{
    private const string White = "#fff";
    private const string Dark = "#3a2414";
    private const string Faded = "#f3e8d5";
    private const string Red = "#c2473a";
    private const string Tongue = "#ee7d86";

    public static IEnumerable<IDrawing> All =>
    [
        .. Key("Record", Things.Microphone),
        .. Key("Play", Play),
        .. Key("Stop", Box(17, 17, 62, 62, 11)),
        .. Key("IconPicker", Frame(10, 17, 76, 62, 9, 9) | Area("M14 76L36 46L51 63L61 54L82 76") | Disc(65, 37, 7.5f)),
        new Collage("icnRecordActive", (Red, Things.Microphone.Scale(0.85f) | Rays)),
        new Collage("icnPlayActive", (Dark, Play.Scale(0.8f).Move(-14, 0) | Arc(44, 48, 30, 55, 125) | Arc(44, 48, 45, 55, 125))),
        new Collage("icnRecorderEmpty", ("#c9b3d3", Things.Microphone.Scale(0.85f) | Rays)),
        new Collage("icnRecorderDeaf", ("#7d6c5b", Things.Microphone - Slash.Grow(4)), (Red, Slash)),
        new Collage("icnOwnVoice", Child),
        .. Voice("Chipmunk", Chipmunk),
        .. Voice("Monster", Monster),
        .. Voice("Halixo", Robot),
        .. Voice("SlowMo", Snail),
    ];

    private static Figure Play => Area("M29 19L79 48L29 77", 7);

    /// <summary>
    /// Only the arc on one side is given; Both adds the other, so the microphone has waves to its
    /// left and right.
    /// </summary>
    private static Figure Rays => Both(Arc(48, 38, 41, 62, 112, 6));

    /// <summary>
    /// Used twice in icnRecorderDeaf: grown by 4 it is cut out of the microphone, and then it is
    /// laid into the cut in red, which leaves a clear rim along the stroke.
    /// </summary>
    private static Figure Slash => Line("M16 14L80 82", 9);

    /// <summary>
    /// The hair comes after the head, since it has to cover the top of it. This face has no
    /// speaking form and so doesn't go through Voice.
    /// </summary>
    private static (string, Figure)[] Child =>
    [
        ("#d9965f", Both(Disc(15, 56, 8))),
        ("#e9ae79", Disc(48, 54, 34)),
        ("#5b3418", Area("M15 46C12 20 32 12 48 12S84 20 81 46C72 42 64 36 60 28C50 38 32 44 15 46", 2) | Line("M48 12Q50 5 58 5", 5)),
        (Tongue, Both(Disc(27, 66, 5.5f))),
        (Dark, Both(Disc(35, 54, 4.5f)) | Area("M39 68H57Q56 78 48 78T39 68", 1.5f)),
    ];

    /// <summary>
    /// "Play" gives icnPlayNormal in the default ink and icnPlayInactive in Faded. An active state
    /// isn't made here, since its figure differs; All adds it for the keys that have one.
    /// </summary>
    private static IDrawing[] Key(string name, Figure figure) =>
        [new Picture($"icn{name}Normal", figure), new Picture($"icn{name}Inactive", figure) { Ink = Faded }];

    /// <summary>
    /// The face is asked for twice: false gives the silent mouth for the normal key, true the
    /// speaking one for the pressed key.
    /// </summary>
    private static IDrawing[] Voice(string name, Func<bool, (string, Figure)[]> face) =>
        [new Collage($"icn{name}Normal", face(false)), new Collage($"icn{name}Pressed", face(true))];

    /// <summary>
    /// Mirrors about the upright middle line at x 48, so an ear at x 15 gets its twin at x 81.
    /// Whatever should stay on one side must be left outside the call.
    /// </summary>
    private static Figure Both(Figure half) => half | half.Mirror();

    /// <summary>
    /// The white teeth come last, over the dark mouth. When silent, that mouth is a box from x 39.5
    /// to 56.5, and the teeth begin at 41.5, which leaves a dark rim of 2 beside them.
    /// </summary>
    private static (string, Figure)[] Chipmunk(bool speaks)
    {
        // Kept in a variable because the stripes and the pale cheeks are intersected with it: they
        // are drawn too large and cut off at its outline.
        var head = Box(20, 14, 56, 66, 27) | Both(Disc(26, 64, 20)) | Box(26, 60, 44, 26, 13);
        return
        [
            ("#a8561a", Both(Area("M19 30C12 20 15 8 21 6C30 8 35 16 33 24", 2))),
            (Tongue, Both(Line("M22 15L25 23", 6))),
            ("#cf7326", head),
            ("#5b3418", head & (Line("M48 10V38", 7) | Both(Line("M37 12L39 27", 4.5f)))),
            ("#fbe3bd", head & (Both(Disc(29, 69, 19)) | Disc(48, 72, 18))),
            (Dark, Both(Disc(33, 42, 6.5f)) | Area("M43 53H53L48 58", 2.5f) | Both(Line("M48 58V61Q43 68 35 63", 3))
                | (speaks ? Area("M37 66H59Q59 88 48 88T37 66", 1.5f) : Box(39.5f, 64, 17, 15.5f, 4))),
            (White, Both(Disc(34.5f, 39.5f, 2.2f) | Box(41.5f, 66, 5.8f, 11.5f, 1.5f))),
        ];
    }

    /// <summary>
    /// The nine tufts are one triangle turned about (48, 53). The first three stand at -20, 0 and
    /// 20 degrees, the next three at 64, 93 and 122, and the extra 87 takes the last three to 238,
    /// 267 and 296, which mirrors the second group and leaves the chin bare.
    /// </summary>
    private static (string, Figure)[] Monster(bool speaks) =>
    [
        ("#8b2eef", Both(Area("M18 34C7 28 6 16 10 6C15 16 24 18 32 19", 2))),
        ("#46a236", Box(12, 16, 72, 72, 30) | Signs.Union(9, tuft => Polygon(48, 20, 10, 3).Turn(tuft < 3 ? (20 * tuft) - 20 : 35 + (29 * (tuft - 2)) + (tuft > 5 ? 87 : 0), 48, 53))),
        (White, Both(Disc(34, 42, 10))),
        (Dark, Both(Disc(36, 44, 4.5f) | Line("M23 29L43 36", 5.5f)) | (speaks ? Box(25, 56, 46, 28, 13) : Area("M26 60H70Q66 76 48 76T26 60", 2))),
        (White, Both(Area("M32 58H42L37 70", 1)) | (speaks ? Area("M44 83H52L48 75", 1) : Area("M45 58H51L48 63", 1))),
    ];

    /// <summary>
    /// Speaking makes the mouth grow evenly about y 70.5, from 64 to 77 into 61 to 80. Of the four
    /// teeth, counted from 0, only the middle two lengthen with it, and the eyes change colour.
    /// </summary>
    private static (string, Figure)[] Robot(bool speaks) =>
    [
        ("#4b5b6b", Line("M48 26V12", 5) | Both(Box(4, 44, 14, 24, 4)) | Box(34, 80, 28, 11, 3)),
        (Red, Disc(48, 11, 7)),
        ("#7f9cb8", Box(14, 24, 68, 60, 12)),
        ("#26384a", Both(Disc(34, 46, 11)) | Box(27, speaks ? 61 : 64, 42, speaks ? 19 : 13, 4)),
        (speaks ? "#ffe45c" : "#7fe7ff", Both(Disc(34, 46, 6))),
        (White, Signs.Union(4, tooth => Line(speaks && tooth is 1 or 2 ? "M35 66V75" : "M35 69V72", 5).Move(8.7f * tooth, 0))),
    ];

    /// <summary>
    /// Only the mouth depends on speaking. The shell has to follow the body, which reaches beneath
    /// it, and the spiral has to follow the shell.
    /// </summary>
    private static (string, Figure)[] Snail(bool speaks) =>
    [
        ("#20908b", Area("M4 85Q14 74 34 74H58V52A16 16 0 0 1 90 52V64Q90 85 68 85", 2) | Line("M68 42L64 22M80 42L85 22", 5.5f) | Disc(63, 19, 9.5f) | Disc(85, 19, 9.5f)),
        (White, Disc(63, 19, 7) | Disc(85, 19, 7)),
        (Dark, Disc(64, 20.5f, 3.8f) | Disc(86, 20.5f, 3.8f) | (speaks ? Box(71, 49, 13, 17, 6.4f) : Line("M70 54Q77 62 85 54", 3.5f))),
        ("#e07b24", Disc(35, 51, 29)),
        ("#8a4212", Line("M36 51A4 4 0 0 0 28 51A9 9 0 0 0 46 51A14.5 14.5 0 0 0 17 51Q17 66 32 71", 5)),
    ];
}
