using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art;

/// <summary>
/// What a motor does, or a pair of them. In the middle stands which one it is, around it how it moves, and in the corner
/// for how long, how far or how strongly.
/// </summary>
internal sealed class Motor(Figure face)
{
    private const float Reach = 36;
    private const float Rim = 8;
    private const float Tip = 12;

    public static Motor A { get; } = new(Single(Word("A", 48, 48, 29)));

    public static Motor B { get; } = new(Single(Word("B", 48, 48, 29)));

    /// <summary>The one that is plugged in.</summary>
    public static Motor PluggedIn { get; } = new(Polygon(48, 48, 27, 6, 4) - Disc(48, 48, 10));

    public static Motor AtAnyPort { get; } = new(Single(Pins(48, 48)));

    public static Motor Both { get; } = new(Pair(Word("AB", 48, 48, 22)));

    public static Motor PairAtAnyPort { get; } = new(Pair(Pins(48, 48)));

    public Figure Run => face + Turning;

    public Figure RunForTime => Run.With(Clock());

    public Figure RunToPlace => Run.With(Flag());

    public Figure RunWithPower => Run.With(Bolt());

    public Figure TurnByAngle => face + Still + ArcArrow(48, 48, Reach, 0, 90, Rim, Tip);

    public Figure TurnToHeading => (Ticks | face | Head(48, 26, 0, 11).Turn(45)).With(Flag());

    public Figure Brake => face + (Arc(48, 48, 37, 50, 130, 12) | Arc(48, 48, 37, 230, 310, 12));

    public Figure RunOut => face + Union(8, dot => Disc(48, 48 - 38, 8 - dot * 0.7f).Turn(45 * dot));

    public Figure Hold => Line("M30 48V26a18 18 0 0 1 36 0V48", 9) + face.Scale(1.15f).Move(0, 15);

    public Figure CallThisZero => (face + Still).With(Digit("0"));

    public Figure SpeedUp => (face + Still).With(Rising());

    public Figure SlowDown => (face + Still).With(Falling());

    public Figure LimitPower => (face + Still).With(Bolt(76, 78, 0.8f) | Line("M65 55H88"));

    public Figure Steer => face | (Ring(48, 48, 39, 9) + face) | Line("M48 66V84", 10);

    public Figure SteerForTime => Steer.With(Clock());

    public Figure SteerByAngle => Steer.With(Slice());

    public Figure DriveTracks => (Track | Track.Mirror()) + face.Scale(0.85f);

    public Figure DriveTracksForTime => DriveTracks.With(Clock());

    public Figure DriveTracksByAngle => DriveTracks.With(Slice());

    /// <summary>The values are wider: beside the motor stands what is measured.</summary>
    public Figure Speed => Aside | Arc(114, 60, 33, -100, 100, 9).InPale() + (Line("M114 60L128 36", 9) | Disc(114, 60, 9));

    public Figure Turned => Aside | Ring(113, 48, 32, 9).InPale() + ArcArrow(113, 48, 32, 0, 120, 9, 14);

    public Figure Heading => Aside | Ticks.Move(66, 0) | Line("M114 48L128 34", 9) | Disc(114, 48, 9);

    private static Figure Turning => ArcArrow(48, 48, Reach, 40, 320, Rim, Tip);

    private static Figure Still => Ring(48, 48, Reach, Rim).InPale();

    private static Figure Ticks => Union(8, tick => Line(tick % 2 == 0 ? "M48 8V17" : "M48 9V12").Turn(45 * tick));

    private static Figure Track => Box(8, 6, 24, 84, 9) - Line("M8 22H14M8 38H14M8 54H14M8 70H14M32 22H26M32 38H26M32 54H26M32 70H26", 5);

    private Figure Aside => face.Scale(1.3f).Move(-10, 0);

    private static Figure Single(Figure mark) => Disc(48, 48, 24) - mark;

    private static Figure Pair(Figure mark) => Box(20, 31, 56, 34, 17) - mark;
}
