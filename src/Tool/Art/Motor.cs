using static Tool.Art.Pen;
using static Tool.Art.Signs;

namespace Tool.Art;

/// <summary>
/// What a motor does, or a pair of them. Its face tells which one it is, an arrow above that it turns, and a sign beside
/// it for how long, how far or how strongly. Nothing rings the face: rings within rings blur when they are small.
/// </summary>
/// <param name="mark">What is cut out of the face of a pair, which also stands on its vehicle and its steering wheel.</param>
internal sealed class Motor(Figure face, Figure? mark = null)
{
    public static Motor A { get; } = new(Single(Word("A", 48, 48, 29)));

    public static Motor B { get; } = new(Single(Word("B", 48, 48, 29)));

    /// <summary>The one that is plugged in.</summary>
    public static Motor PluggedIn { get; } = new(Polygon(48, 48, 27, 6, 4) - Disc(48, 48, 10));

    public static Motor AtAnyPort { get; } = new(Single(Pins(48, 48)));

    public static Motor Both { get; } = Pair(Word("AB", 48, 48, 22));

    public static Motor PairAtAnyPort { get; } = Pair(Pins(48, 48).Scale(1.15f));

    public Figure Run => face.Scale(1.2f).Move(0, 14) | ArcArrow(48, 60, 46, -58, 32, 11, 16);

    public Figure RunForTime => RunBeside(Clock(77, 72));

    public Figure RunToPlace => RunBeside(Flag(78, 72));

    public Figure RunWithPower => RunBeside(Bolt(78, 70, 1.1f));

    public Figure TurnByAngle => RunBeside(Slice(77, 72));

    public Figure TurnToHeading => RunBeside(Compass(77, 72));

    public Figure Brake => face + (Arc(48, 48, 37, 50, 130, 12) | Arc(48, 48, 37, 230, 310, 12));

    public Figure RunOut => face + Union(8, dot => Disc(48, 48 - 38, 8 - dot * 0.7f).Turn(45 * dot));

    public Figure Hold => Line("M30 48V26a18 18 0 0 1 36 0V48", 9) + face.Scale(1.15f).Move(0, 15);

    public Figure CallThisZero => face.Scale(1.15f).Move(-15, -16) + Word("0", 74, 66, 50);

    public Figure SpeedUp => Above.Move(-15, 0) + Steps;

    public Figure SlowDown => Above.Move(15, 0) + Steps.Mirror();

    public Figure LimitPower => face.Move(-19, 10) + (Bolt(78, 58, 1.3f) | Line("M62 20H90", 10));

    public Figure Steer => Ring(48, 48, 39, 11) | Box(8, 31, 80, 31, 3) - Mark.Move(0, -1.5f) | Box(41, 58, 14, 28, 1);

    public Figure SteerForTime => Steer.With(Clock());

    public Figure SteerByAngle => Steer.With(Slice());

    public Figure DriveTracks => Cab.Move(21, 0) | Track;

    public Figure DriveTracksForTime => DriveBeside(Clock(77, 22));

    public Figure DriveTracksByAngle => DriveBeside(Slice(77, 27));

    public Figure DriveTracksWithPower => DriveBeside(Bolt(77, 25, 1.1f));

    /// <summary>The values are wider: beside the motor stands what is measured.</summary>
    public Figure Speed => Aside | Arc(114, 60, 33, -100, 100, 9).InPale() + (Line("M114 60L128 36", 9) | Disc(114, 60, 9));

    public Figure Turned => Aside | Ring(113, 48, 32, 9).InPale() + ArcArrow(113, 48, 32, 0, 120, 9, 14);

    public Figure Heading => Aside | Ticks.Move(66, 0) | Line("M114 48L128 34", 9) | Disc(114, 48, 9);

    private static Figure Steps => Union(4, step => Box(4 + 23 * step, 82 - 5 * step * step, 18, 11 + 5 * step * step, 3));

    private static Figure Ticks => Union(8, tick => Line(tick % 2 == 0 ? "M48 8V17" : "M48 9V12").Turn(45 * tick));

    /// <summary>From the side, with its wheels.</summary>
    private static Figure Track => Box(2, 53, 92, 38, 19) - Union(3, wheel => Disc(22 + 26 * wheel, 72, 10.5f));

    private Figure Mark => mark ?? throw new InvalidOperationException("Only a pair of motors drives and steers.");

    private Figure Cab => Area("M6 43V16H40L48 32V43", 5) - Mark.Scale(0.94f).Move(-22, -17);

    private Figure Above => face.Scale(1.15f).Move(0, -16);

    private Figure Aside => face.Scale(1.3f).Move(-10, 0);

    private static Figure Single(Figure mark) => Disc(48, 48, 24) - mark;

    private static Motor Pair(Figure mark) => new(Box(20, 31, 56, 34, 17) - mark, mark);

    private Figure RunBeside(Figure sign) => face.Scale(1.1f).Move(-20, 16) | ArcArrow(36, 66, 50, -34, 36, 11, 16) | sign;

    private Figure DriveBeside(Figure sign) => Cab | Track | sign;
}
