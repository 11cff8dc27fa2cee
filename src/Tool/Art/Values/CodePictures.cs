/*
 * Supplies the pictures that stand for a parameter's values. Drawn gathers the dark ones from
 * HubSides, Functions and Devices and adds digits, buttons, turns and end states; Truths holds
 * those that bring their own colour. All joins the two. Many figures come from Things and Motor,
 * so a change there reaches these pictures as well.
 */
using System.Globalization;
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Values;

/// <summary>What stands for a value on the white plates: dark, one for each code that a parameter can have.</summary>
internal static class CodePictures
{
    private const string Ink = "#505050";

    /// <summary>
    /// The dark ink replaces whatever a picture in Drawn had set, so a coloured one belongs in
    /// Truths, which is appended untouched.
    /// </summary>
    public static IEnumerable<Picture> All => Drawn.Select(picture => picture with { Ink = Ink }).Concat(Truths);

    /// <summary>
    /// Tick and cross are holes in their discs. "whiteCircle" sets no ink and so keeps the default
    /// of Picture.
    /// </summary>
    private static IEnumerable<Picture> Truths =>
    [
        new("icnInputTrue@2x", Disc(48, 48, 42) - Tick(48, 49, 1.6f, 13)) { Ink = "#23853a" },
        new("icnInputFalse@2x", Disc(48, 48, 42) - Cross(48, 48, 1.6f, 13)) { Ink = "#d43a3a" },
        new("noColorIcon@2x", Line("M24 72L72 24", 9)) { Ink = "#d43a3a" },
        new("whiteCircle", Disc(48, 48, 44)),
        new("circleBorder", Ring(48, 48, 44, 6)) { Ink = "#b9bdbb" },
    ];

    /// <summary>
    /// Range(0, 11) counts its items, so the numbers go from 0 to 10. The stop sign turns by 22.5,
    /// half of the 45 degrees between its eight corners, to lie on a flat side. The gap in the
    /// power ring is cut before the stroke joins, so the stroke stays whole. Positive and negative
    /// turns use the same angles with opposite signs.
    /// </summary>
    private static IEnumerable<Picture> Drawn =>
    [
        .. HubSides,
        .. Functions,
        .. Devices,
        .. Enumerable.Range(0, 11).Select(number => new Picture($"icnInteger-{number}", Text(number.ToString(CultureInfo.InvariantCulture), 52))),
        new("icnPort-Internal", Hub),
        new("icnButton-Minus", Disc(48, 48, 40) - Line("M30 48H66", 11)),
        new("icnButton-Plus", Disc(48, 48, 40) - Line("M30 48H66M48 30V66", 11)),
        new("icnButton-Power", Ring(48, 50, 32, 10) - Box(30, 4, 36, 36, 1) | Line("M48 12V44", 11)),
        new("icnButton-Stop", Polygon(48, 48, 44, 8, 4, 22.5f) - Box(32, 32, 32, 32, 4)),
        new("icnRotationDirection-Shortest", ArcArrow(48, 62, 36, 0, 62, 9, 14) | ArcArrow(48, 62, 36, 0, -62, 9, 14)),
        new("icnRotationDirection-Positive", ArcArrow(48, 48, 33, 40, 315, 10, 15)),
        new("icnRotationDirection-Negative", ArcArrow(48, 48, 33, -40, -315, 10, 15)),
        new("icnEndState-Drift", Motor.PluggedIn.RunOut),
        new("icnEndState-Brake", Motor.PluggedIn.Brake),
        new("icnEndState-Hold", Motor.PluggedIn.Hold),
        new("Unknown", Frame(12, 12, 72, 72, 14, 8).InPale() | Word("?", 48, 48, 44)),
    ];

    /// <summary>The hub on a table: its button shows which side is up.</summary>
    private static IEnumerable<Picture> HubSides =>
    [
        new("icnHubTilt-normal", Table | Flat),
        new("icnHubTilt-upside_down", Table | Flat.Turn(180, 48, 56)),
        new("icnHubTilt-left", Table | Flat.Turn(-90, 48, 44)),
        new("icnHubTilt-right", Table | Flat.Turn(90, 48, 44)),
        new("icnHubTilt-upright", Table | Standing),
        new("icnHubTilt-bottom_up", Table | Standing.Turn(180, 48, 42)),
        new("icnHubTilt-auto", Hub.Scale(0.72f).Move(-8, 8) + Sparkle(74, 22)),
    ];

    /// <summary>
    /// The body runs from 12 to 72, so its middle is at 42. HubSides turns it round that point, and
    /// upside down it covers the same place with its arrow pointing the other way.
    /// </summary>
    private static Figure Standing => Box(18, 12, 60, 60, 10) - Arrow(48, 60, 48, 42, 9, 14);

    private static Figure Table => Line("M6 84H90", 7).InPale();

    /// <summary>
    /// The button overlaps the body by 4, so no gap opens. The centres for turning in HubSides fit
    /// these sizes: round 48, 44 the body's half length of 34 reaches down to 78, and upside down
    /// round 48, 56 the button's top at 34 also lands on 78, just above the table's line at 84.
    /// </summary>
    private static Figure Flat => Box(14, 44, 68, 28, 8) | Box(36, 34, 24, 14, 5);

    /// <summary>
    /// Text centres a word, while Word places it freely where a second sign needs room. Floor and
    /// ceiling differ only in the end at which their brackets have feet: 84 at the bottom or 12 at
    /// the top.
    /// </summary>
    private static IEnumerable<Picture> Functions =>
    [
        new("icnMath-round", Text("x", 40) | Line("M12 30Q20 20 28 30T44 30M52 30Q60 20 68 30T84 30", 7).Move(0, -14)),
        new("icnMath-floor", Text("x", 44) | Line("M18 12V84H32M78 12V84H64", 8)),
        new("icnMath-ceil", Text("x", 44) | Line("M32 12H18V84M64 12H78V84", 8)),
        new("icnMath-abs", Text("x", 48) | Line("M16 14V82M80 14V82", 8)),
        new("icnMath-sqrt", Line("M8 54L18 50L32 80L46 16H88", 8) | Word("x", 66, 54, 34)),
        new("icnMath-square", Word("x", 38, 50, 52) | Word("2", 76, 28, 28)),
        new("icnMath-exp", Word("e", 36, 54, 52) | Word("x", 74, 26, 30)),
        new("icnMath-log10", Text("log", 34)),
        new("icnMath-log", Text("ln", 46)),
        new("icnMath-sin", Text("sin", 38)),
        new("icnMath-cos", Text("cos", 34)),
        new("icnMath-tan", Text("tan", 36)),
        new("icnMath-asin", Inverse("sin", 34)),
        new("icnMath-acos", Inverse("cos", 30)),
        new("icnMath-atan", Inverse("tan", 32)),
        new("icnMath-rad2deg", Area("M12 78L30 24A46 46 0 0 1 66 78", 3) | Ring(80, 20, 8, 6)),
    ];

    /// <summary>
    /// Tilt and acceleration are the same Sensor, leaned or hurried. In the gyro, the box takes the
    /// band from 30 to 66 out of the ring alone and leaves an arc above and one below. The
    /// thermometer needs its brackets: without them, the slit would be cut from the bulb only and
    /// not from the tube.
    /// </summary>
    private static IEnumerable<Picture> Devices =>
    [
        new("icnIOType-Motor", Disc(48, 48, 40) - Polygon(48, 48, 21, 6)),
        new("icnIOType-Train", Train),
        new("icnIOType-Light", Bulb),
        new("icnIOType-Tilt", Roll(Sensor)),
        new("icnIOType-Motion", OneEye),
        new("icnIOType-Vision", Eyes),
        new("icnIOType-Tacho", Motor.PluggedIn.Run),
        new("icnIOType-SkarvelL", Disc(48, 48, 40) - Word("L", 50, 48, 40)),
        new("icnIOType-SkarvelXL", Disc(48, 48, 42) - Word("XL", 48, 48, 34)),
        new("icnIOType-Accel", Hurry(Sensor)),
        new("icnIOType-Gyro", Disc(48, 48, 11) | Ring(48, 48, 36, 8) - Box(0, 30, 96, 36, 1) | Line("M12 48H84", 8).InPale() + Disc(48, 48, 13)),
        new("icnIOType-Orient", Axes),
        new("icnIOType-Temp", (Line("M48 18V58", 24) | Disc(48, 70, 22)) - Line("M48 32V70", 7)),
    ];

    private static Figure Text(string text, float height) => Word(text, 48, 48, height);

    /// <summary>
    /// The word moves 6 to the left and 10 down from the middle to make room for the raised "-1".
    /// Callers pass a smaller height than for the plain function, 34 instead of 38 for "sin".
    /// </summary>
    private static Figure Inverse(string text, float height) => Word(text, 42, 58, height) | Word("-1", 78, 22, 20);
}
