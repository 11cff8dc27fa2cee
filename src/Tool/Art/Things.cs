using static Tool.Art.Pen;

namespace Tool.Art;

/// <summary>Things that several pictures show, in the size in which they show them.</summary>
internal static class Things
{
    /// <summary>The kit's hub from above: its button in the middle, its ports at the sides.</summary>
    public static Figure Hub => Box(12, 20, 72, 56, 13) - Ring(48, 48, 12, 6) - Line("M12 38H16M12 58H16M84 38H80M84 58H80", 8);

    /// <summary>A sensor on its cable.</summary>
    public static Figure Sensor => Ring(48, 40, 24, 9) | Disc(48, 40, 9) | Line("M48 68V76Q48 88 60 88H84", 8);

    public static Figure Phone => Box(24, 6, 48, 84, 10) - Box(32, 17, 32, 52, 2) - Disc(48, 79, 4.5f);

    public static Figure Speaker => Area("M6 36H20L40 18V78L20 60H6", 4);

    public static Figure SoundWaves => Arc(36, 48, 24, 50, 130, 8) | Arc(36, 48, 42, 50, 130, 8);

    public static Figure Note => Line("M38 70V17L70 10V62M38 28L70 21", 9) | Disc(29, 72, 13) | Disc(61, 65, 13);

    public static Figure Microphone => Box(34, 4, 28, 50, 14) | Line("M22 40V44a26 26 0 0 0 52 0V40M48 70V88M34 88H62", 8);

    /// <summary>An open box: a variable.</summary>
    public static Figure Crate => Area("M20 50H76V84H20", 5) | Line("M18 50L8 36M78 50L88 36", 8);

    public static Figure Stopwatch => Ring(48, 54, 31, 9) | Line("M48 8V18M38 8H58M76 20L80 24", 8);

    public static Figure Screen => Box(6, 14, 84, 68, 10) - Box(15, 23, 66, 50, 4);

    /// <summary>The program machine on the hub.</summary>
    public static Figure Chip => Box(20, 20, 56, 56, 8) | Line("M34 10V20M48 10V20M62 10V20M34 76V86M48 76V86M62 76V86M10 34H20M10 48H20M10 62H20M76 34H86M76 48H86M76 62H86", 6);

    /// <summary>The sensor for colours and distances, with its two eyes.</summary>
    public static Figure Eyes => Box(8, 24, 80, 48, 14) - Disc(30, 48, 14) - Disc(66, 48, 14) | Disc(30, 48, 6) | Disc(66, 48, 6);

    public static Figure Palette => Area("M48 12C70 12 86 26 86 44C86 58 74 60 64 58C54 56 50 62 54 70C58 80 52 84 44 84C24 82 10 66 10 48C10 28 26 12 48 12", 1)
        - Disc(30, 38, 6.5f) - Disc(50, 28, 6.5f) - Disc(68, 38, 6.5f) - Disc(28, 58, 6.5f);

    public static Figure Bulb => Area("M34 62C34 54 22 48 22 32A26 26 0 0 1 74 32C74 48 62 54 62 62", 2) | Line("M37 72H59M41 84H55", 7);

    /// <summary>The sensor for movements.</summary>
    public static Figure OneEye => Box(18, 20, 60, 56, 14) - Disc(48, 48, 18) | Disc(48, 48, 8);

    /// <summary>The three directions in space.</summary>
    public static Figure Axes => Arrow(38, 58, 38, 24, 9, 13) | Arrow(38, 58, 70, 58, 9, 13) | Arrow(38, 58, 23, 73, 9, 13);

    public static Figure Train => Box(10, 40, 46, 32, 5) | Box(52, 20, 32, 52, 6) - Box(60, 29, 16, 16, 3) | Box(18, 24, 12, 20, 3) | Disc(26, 78, 10) | Disc(68, 78, 10);

    public static Figure Speedometer => Arc(48, 60, 38, -100, 100, 10) | Line("M48 60L60 41", 10) | Disc(48, 60, 11);

    public static Figure SteeringWheel => Ring(48, 48, 37, 11) | Disc(48, 48, 13) | Line("M14 48H82M48 48V82", 10);

    /// <summary>Leaning to the sides.</summary>
    public static Figure Roll(Figure thing) => thing.Scale(0.74f).Turn(-16).Move(0, 12) | Swing;

    /// <summary>Leaning forwards and backwards.</summary>
    public static Figure Nod(Figure thing) => thing.Scale(0.74f).Move(-12, 0) | Swing.Turn(90);

    /// <summary>Getting faster.</summary>
    public static Figure Hurry(Figure thing) => thing.Scale(0.84f, 96, 48) | Line("M12 28H26M6 48H20M12 68H26", 8);

    private static Figure Swing => ArcArrow(48, 72, 62, 0, 27, 8, 12) | ArcArrow(48, 72, 62, 0, -27, 8, 12);
}
