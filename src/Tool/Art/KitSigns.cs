/*
 * Draws one figure for each value of the Sign enum. Draw is the single table from sign to figure:
 * All runs through the enum and names each picture after its value, and PalettePictures calls Draw
 * directly for its badges and some tabs. Signs that differ only in direction share one shape,
 * which is turned or mirrored, and a few are borrowed from Things.
 */
using Cardboard;
using static Tool.Art.Pen;

namespace Tool.Art;

/// <summary>The signs on the kit's buttons. They are bolder than those of blocks, since they stand alone.</summary>
internal static class KitSigns
{
    /// <summary>
    /// Used by Undo and Info only; the other rows set widths to suit their shape.
    /// </summary>
    private const float Bold = 14;

    /// <summary>
    /// Select is lazy, so the figures are drawn while the list is being read, and again on each
    /// reading. A Sign without a row in Draw therefore throws during that reading and not when All
    /// is fetched.
    /// </summary>
    public static IEnumerable<Picture> All => Enum.GetValues<Sign>().Select(sign => new Picture($"{sign}", Draw(sign)));

    /// <summary>
    /// Points right and serves four signs: Next as it is, Down and Up turned by 90 and -90,
    /// Previous mirrored. Turning by 90 takes the tip from 66, 48 to 48, 66.
    /// </summary>
    private static Figure Chevron => Line("M36 18L66 48L36 78", 16);

    /// <summary>
    /// The level stroke and its width of 17 are repeated in the row for Minus; change both so that
    /// the two buttons match.
    /// </summary>
    private static Figure Plus => Line("M48 15V81M15 48H81", 17);

    /// <summary>
    /// The bend is a half circle: its ends lie 46 apart, at y 36 and 82, twice the radius of 23.
    /// Redo is its mirror image.
    /// </summary>
    private static Figure Undo => Line("M34 36H57A23 23 0 0 1 57 82H36", Bold) | Head(38, 36, -90, 23);

    /// <summary>
    /// Friends uses it twice, scaled about points off to the sides: the middle at 48 goes to about
    /// 61 at 0.72 and to about 36 at 0.82, so the smaller person stands to the right of the larger.
    /// </summary>
    private static Figure Person => Disc(48, 28, 19) | Area("M17 85C17 63 30 56 48 56S79 63 79 85", 4);

    private static Figure Tray => Line("M13 56V76Q13 84 21 84H75Q83 84 83 76V56", 11);

    /// <summary>
    /// Cuts apply to what stands before them, so order matters. In Hub the eyes are cut with radius
    /// 14 and the pupils of 6.5 are added afterwards; in Gear the brackets join disc and teeth
    /// before the hole is cut. Power's arc runs from 42 to 318 degrees, clockwise from the top, and
    /// leaves 84 degrees open for the upright stroke. The last case makes a sign without a row fail
    /// with its name instead of giving an empty picture.
    /// </summary>
    public static Figure Draw(Sign sign) => sign switch
    {
        Sign.Back => Line("M84 48H16M44 18L14 48L44 78", 16),
        Sign.Bin => Area("M25 39H71L67 86H29", 4) - Line("M40 46V76M56 46V76", 6.5f) | Line("M16 23H80M39 21V11H57V21", 9.5f),
        Sign.Bluetooth => Line("M26 30L68 67L47 87V9L68 29L26 66", 10),
        Sign.Book => Area("M8 20Q28 14 42 24V80Q28 70 8 76") | Area("M88 20Q68 14 54 24V80Q68 70 88 76"),
        Sign.Brush => (Area("M44 -6H52L58 48H38", 4) | Area("M37 62H59C68 80 56 94 36 100C42 88 28 78 37 62", 3)).Turn(40),
        Sign.Bulb => Things.Bulb,
        Sign.Close => Line("M21 21L75 75M75 21L21 75", 16),
        Sign.Cloud => Disc(25, 58, 20) | Disc(48, 42, 26) | Disc(73, 60, 18) | Box(25, 56, 48, 22, 1),
        Sign.Copy => Frame(13, 13, 46, 46, 8, 9) + Box(33, 33, 56, 56, 11),
        Sign.Down => Chevron.Turn(90),
        Sign.Erase => Area("M7 48L30 22H87V74H30", 5) - Signs.Cross(57, 48, 1.2f, 9),
        Sign.Exit => Line("M46 13H21Q14 13 14 20V76Q14 83 21 83H46", 11) | Arrow(38, 48, 64, 48, 13, 20),
        Sign.Fit => Line("M11 32V11H32M64 11H85V32M85 64V85H64M32 85H11V64", 10) | Box(28, 34, 40, 28, 7),
        Sign.Friends => Person.Scale(0.72f, 96, 40) + Person.Scale(0.82f, -20, 80),
        Sign.Gear => (Disc(48, 48, 32) | Signs.Union(8, tooth => Box(38.5f, 4, 19, 24, 5).Turn(45 * tooth))) - Disc(48, 48, 14),
        Sign.Globe => Ring(48, 48, 38, 9) | Line("M48 10C24 30 24 66 48 86C72 66 72 30 48 10M13 36H83M13 60H83", 7),
        Sign.Grip => Line("M18 26H78M18 48H78M18 70H78", 11),
        Sign.Home => Area("M48 10L89 48H76V84H20V48H7", 4) - Box(38, 58, 20, 36, 5),
        Sign.Hub => Box(4, 18, 88, 62, 17) - Disc(28, 46, 14) - Disc(68, 46, 14) - Disc(48, 66, 5.5f) | Disc(30, 48, 6.5f) | Disc(66, 48, 6.5f),
        Sign.Inbox => Tray | Arrow(48, 12, 48, 40, 13, 20),
        Sign.Info => Disc(48, 17, 11) | Line("M37 43H49V81M35 82H63", Bold),
        Sign.Lock => (Box(16, 41, 64, 49, 10) | Line("M31 44V29A17 17 0 0 1 65 29V44", 11)) - Disc(48, 61, 7.5f) - Line("M48 62V74", 7),
        Sign.Microphone => Things.Microphone,
        Sign.Minus => Line("M15 48H81", 17),
        Sign.Music => Things.Note,
        Sign.Next => Chevron,
        Sign.Pencil => (Area("M37 20H59V74L48 96L37 74", 2.5f) | Box(34.5f, -6, 27, 17, 6)).Move(0, 1).Turn(45),
        Sign.Person => Person,
        Sign.Play => Area("M29 19L79 48L29 77", 7),
        Sign.Plus => Plus,
        Sign.Power => Arc(48, 52, 33, 42, 318, 12) | Line("M48 11V47", 12),
        Sign.Previous => Chevron.Mirror(),
        Sign.Question => Line("M29 30C29 7 68 7 68 30C68 46 48 44 48 59", 15) | Disc(48, 83, 9.5f),
        Sign.Redo => Undo.Mirror(),
        Sign.Refresh => ArcArrow(48, 51, 31, 100, 385, 13, 18),
        Sign.Scissors => Ring(27, 74, 13, 9) | Ring(69, 74, 13, 9) | Line("M35 62L70 10M61 62L26 10", 10),
        Sign.Share => Area("M8 44L88 10L68 86L44 64", 3) - Line("M37 68L68 32", 6),
        Sign.Speaker => Things.Speaker.Move(4, 0) | Things.SoundWaves.Move(6, 0),
        Sign.Star => Area("M48 9L60 35L88 38L67 58L73 86L48 72L23 86L29 58L8 38L36 35", 4),
        Sign.Tick => Line("M14 51L37 74L82 24", 17),
        Sign.TurnOver => Box(14, 60, 68, 26, 9) | ArcArrow(46, 50, 30, -78, 50, 11, 15),
        Sign.Undo => Undo,
        Sign.Up => Chevron.Turn(-90),
        Sign.Warning => Area("M48 14L87 81H9", 7) - Line("M48 35V56", 11) - Disc(48, 72, 6.5f),
        Sign.Waves => Disc(48, 74, 10) | Arc(48, 76, 30, -45, 45, 12) | Arc(48, 76, 55, -45, 45, 12),
        _ => throw new ArgumentException($"Nothing is drawn for the sign {sign}: add its row here."),
    };
}
