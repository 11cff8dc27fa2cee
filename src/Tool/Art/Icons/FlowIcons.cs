/*
 * Builds the pictures for blocks that start, end, branch, loop and wait. All pairs each name with
 * a figure composed from the private shapes below, which are computed afresh on every read and
 * hold no state. PalettePictures finds "Start" in this list by name for its flow tab, so renaming
 * that entry breaks the tab.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art.Icons;

internal static class FlowIcons
{
    /// <summary>
    /// Minus and plus bind tighter than |, so brackets decide what a cut or an addition applies to.
    /// LoopForever's second arrow is the first turned by 180 degrees (110 to 290, 235 to 415); the
    /// end runs past 360 so that it stays above the start.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        new("Start", Start),
        new("EventStart", SmallStart + Letter.Scale(0.8f, 0, 0).Move(46, 58)),
        new("StartOnTrue", SmallStart + Yes(74, 74)),
        new("StartOnEdge", SmallStart + Line("M50 86H70V62H90", 8)),
        new("End", Box(16, 16, 64, 64, 10)),
        new("InterruptOthers", Arrow(10, 48, 70, 48, 8, 13).InPale() | Box(56, 6, 26, 26, 5) | Box(56, 64, 26, 26, 5) | Line("M10 19H44M10 77H44", 8)),
        new("EventTrigger", Letter.Scale(1.08f, 0, 0).Move(28, 25) | Line("M6 34H18M10 48H18M6 62H18")),
        new("ForkJoin", Line("M8 48H20M20 62V34Q20 22 32 22H64Q76 22 76 34V62Q76 74 64 74H32Q20 74 20 62", 8) + (Box(34, 10, 28, 24, 5) | Box(34, 62, 28, 24, 5)) | Head(77, 48, 90, 12)),
        new("IfSwitch", (Line("M34 48Q48 48 56 60L66 74", 10) | Head(66, 74, 142, 15)).InPale() + (Line("M8 48H30Q48 48 56 36L66 22", 10) | Head(66, 22, 38, 15))),
        new("LoopForever", ArcArrow(48, 48, 33, 110, 235, 10, 15) | ArcArrow(48, 48, 33, 290, 415, 10, 15)),
        new("CountLoop", Circle | Line("M36 38V58M48 38V58M60 38V58", 6.5f)),
        new("WhileLoop", Circle | Tick(48, 48, 1, 9)),
        new("WaitForTime", Hourglass),
        new("WaitForTrue", Hourglass.Move(-12, 0).With(Yes())),
        new("Comment", (Box(8, 10, 80, 56, 14) | Area("M24 60V84L46 64")) - Line("M26 29H70M26 47H56", 7)),
        Picture.OfLane("IfSwitch-1", Tick(48, 48, 2.3f, 18)),
        Picture.OfLane("IfSwitch-2", Cross(48, 48, 2.4f, 18)),
    ];

    private static Figure Start => Area("M24 16V80L82 48", 7);

    private static Figure SmallStart => Area("M14 12V68L64 40", 7);

    /// <summary>
    /// Drawn from the origin, not around the middle, so users scale it about 0, 0 and then move it:
    /// at 0.8 and moved by 46, 58 it spans 46 to 92.4 across.
    /// </summary>
    private static Figure Letter => Box(0, 0, 58, 42, 6) - Line("M5 6L29 26L53 6", 5.5f);

    private static Figure Hourglass => Line("M24 12H72M24 84H72", 9)
        | Line("M31 12V24C31 38 43 41 43 48S31 58 31 72V84M65 12V24C65 38 53 41 53 48S65 58 65 72V84")
        | Area("M36 80C36 68 48 64 48 64S60 68 60 80", 2);

    private static Figure Circle => ArcArrow(48, 48, 35, 35, 320, 9, 14);
}
