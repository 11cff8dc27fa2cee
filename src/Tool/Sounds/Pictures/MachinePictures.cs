/*
 * Draws the pictures for machine sounds, nearly all composed within the table from boxes, discs,
 * lines and path strings. Solid parts carry the shape, windows and handles are cut out of them,
 * and pale parts show what moves, glows or lies behind. Only the gear comes from the app's
 * symbols, and it is used twice in one picture.
 */
using Tool.Art;
using Tool.Art.Symbols;
using static Tool.Art.Pen;
using static Tool.Sounds.Pictures.Inks;

namespace Tool.Sounds.Pictures;

internal static class MachinePictures
{
    /// <summary>
    /// The gears shrink about opposite corners, which brings their centres to (71, 25) and (34,
    /// 62), the smaller one behind. Saw and hammer are drawn straight and turned as a whole, so
    /// edit their coordinates as if they lay level or stood upright. The domes of alarm and ding
    /// are half circles, whose radius must stay half their width: 21 for 27 to 69, and 34 for 14 to
    /// 82.
    /// </summary>
    public static (string Name, string Ink, Figure Figure)[] All =>
    [
        ("category", Teal, Area("M10 86V50L30 36V50L50 36V50H64V30H84V86", 3) - Box(19, 62, 12, 12, 2) - Box(41, 62, 12, 12, 2) - Box(63, 62, 12, 12, 2) | (Disc(72, 15, 8) | Disc(58, 12, 8) | Disc(45, 13, 6)).InPale()),
        ("gears", Teal, Gear.Scale(0.5f, 94, 2).InPale() + Gear.Scale(0.72f, -2, 98)),
        ("conveyor", Grey, Box(4, 58, 88, 26, 13) - Disc(18, 71, 6) - Disc(38, 71, 6) - Disc(58, 71, 6) - Disc(78, 71, 6) | Box(12, 21, 34, 32, 4).InPale() | Arrow(56, 37, 72, 37, 7, 11)),
        ("stamp", Navy, Box(16, 5, 64, 12, 4) | Box(39, 14, 18, 26, 1) | Box(22, 36, 52, 18, 4) | Box(32, 62, 32, 14, 3).InPale() | Box(10, 80, 76, 11, 4) | Line("M18 64L8 59M78 64L88 59", 6)),
        ("steam", Blue, Line("M12 82H30Q40 82 40 70", 16) | Box(26, 60, 28, 10, 3) | (Disc(38, 38, 15) | Disc(56, 24, 19) | Disc(76, 30, 15) | Disc(62, 40, 14)).InPale()),
        ("drill", Green, Box(6, 16, 54, 30, 10) - Line("M16 31H30", 6) | Area("M20 44H38L34 74H16", 2) | Box(8, 72, 40, 14, 4) | Area("M65 23L73 26V36L65 39", 1.5f).InPale() | Line("M77 31H91", 6)),
        ("saw", Grey, (Area("M32 30L92 44V54L85 62L80 54L73 63L68 55L61 65L56 57L49 67L44 59L37 69L32 62", 1).InPale() + Box(3, 26, 30, 44, 10) - Box(12, 36, 11, 24, 5)).Turn(18)),
        ("hammer", Brown, (Line("M48 34V90", 13).InPale() + (Area("M24 12H54Q74 12 80 32Q68 26 56 30H24", 3) | Box(16, 7, 14, 28, 3))).Turn(32).Scale(0.94f).Move(-4, 4)),
        ("alarm", Red, Area("M27 72V52A21 21 0 0 1 69 52V72", 2) - Arc(48, 53, 11, 275, 350, 6) | Box(16, 78, 64, 12, 4).InPale() | Line("M48 7V18M17 19L25 27M79 19L71 27M5 48H15M91 48H81", 7)),
        ("ding", Gold, Area("M14 68A34 34 0 0 1 82 68", 2) - Arc(48, 68, 22, 295, 340, 6) | Line("M48 32V20M39 19H57", 7) | Box(6, 74, 84, 11, 5).InPale()),
        ("clock", Purple, (Line("M14 22L26 12M82 22L70 12", 12) | Line("M26 80L20 89M70 80L76 89", 7)).InPale() + Disc(48, 51, 34) - Line("M48 31V52H64", 7)),
    ];

    /// <summary>
    /// Looked up at each use; Named throws if Objects has no symbol of that name.
    /// </summary>
    private static Figure Gear => Objects.All.Named("gear");
}
