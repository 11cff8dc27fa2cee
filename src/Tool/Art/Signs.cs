using static System.FormattableString;
using static Tool.Art.Pen;

namespace Tool.Art;

/// <summary>Small signs that say the same wherever they stand. Most lie in the lower right corner.</summary>
internal static class Signs
{
    private const float CornerX = 76;
    private const float CornerY = 76;
    private const float Radius = 19;

    /// <summary>Puts a sign into the corner and makes room for it.</summary>
    public static Figure With(this Figure figure, Figure sign) => figure.Scale(0.9f, 0, 0) + sign;

    /// <summary>For a while.</summary>
    public static Figure Clock(float x = CornerX, float y = CornerY) => Disc(x, y, Radius) - Line(Invariant($"M{x} {y - 10}V{y}H{x + 9}"), 5.5f);

    /// <summary>By an angle.</summary>
    public static Figure Slice(float x = CornerX, float y = CornerY) => Area("M-16 15V-15A30 30 0 0 1 15 15").Move(x, y);

    /// <summary>To a place.</summary>
    public static Figure Flag(float x = CornerX, float y = CornerY) => Line("M-11 -16V16", 6.5f).Move(x, y) | Area("M-11 -15L15 -5L-11 5").Move(x, y);

    /// <summary>To a direction.</summary>
    public static Figure Compass(float x, float y) => Disc(x, y, Radius) - Area("M0 -13L7 10L0 5L-7 10", 1).Turn(40, 0, 0).Move(x, y);

    public static Figure Bolt(float x = CornerX, float y = CornerY - 2, float size = 1) => Area("M4 -19L-11 3H-1L-4 19L11 -4H1", 2.5f).Scale(size, 0, 0).Move(x, y);

    public static Figure Tick(float x, float y, float size = 1, float width = 8) => Line("M-13 1L-4 10L13 -9", width / size).Scale(size, 0, 0).Move(x, y);

    public static Figure Cross(float x, float y, float size = 1, float width = 8) => Line("M-10 -10L10 10M10 -10L-10 10", width / size).Scale(size, 0, 0).Move(x, y);

    /// <summary>When it is true.</summary>
    public static Figure Yes(float x = CornerX, float y = CornerY) => Disc(x, y, Radius) - Tick(x, y, 0.72f, 6.5f);

    public static Figure Digit(string text, float x = CornerX, float y = CornerY) => Disc(x, y, Radius) - Word(text, x, y, 22);

    /// <summary>Faster and faster.</summary>
    public static Figure Rising(float x = CornerX, float y = CornerY) => Area("M-15 14H15V-9").Move(x, y);

    public static Figure Play(float x = CornerX, float y = CornerY, float size = 1) => Area("M-12 -16V16L16 0", 4).Scale(size, 0, 0).Move(x, y);

    public static Figure Eye(float x = CornerX, float y = CornerY) => Area("M-18 0Q-10 -13 0 -13T18 0Q10 13 0 13T-18 0", 1.5f).Move(x, y) - Disc(x, y, 6.5f);

    public static Figure ClosedEye(float x = CornerX, float y = CornerY) => Line("M-16 -8Q0 13 16 -8M-11 3L-15 9M0 5V12M11 3L15 9", 6.5f).Move(x, y);

    /// <summary>Makes things magic: an effect.</summary>
    public static Figure Sparkle(float x = CornerX, float y = CornerY, float size = 1) => Area("M0 -20Q3 -3 20 0Q3 3 0 20Q-3 3 -20 0Q-3 -3 0 -20", 1).Scale(size, 0, 0).Move(x, y);

    /// <summary>The contacts of a port: the one that you choose.</summary>
    public static Figure Pins(float x, float y) => Disc(x - 12, y, 4.2f) | Disc(x, y, 4.2f) | Disc(x + 12, y, 4.2f);

    public static Figure Port(float x, float y) => Box(x - 24, y - 11, 48, 22, 10) - Pins(x, y);

    /// <summary>The contacts of a port below the picture: at the port that you choose.</summary>
    public static Figure AtPort(this Figure figure) => figure.Scale(0.76f, 48, 0) | Port(48, 85);

    /// <summary>The same beside the picture of a value.</summary>
    public static Figure WithPort(this Figure figure) => figure | Port(130, 48);

    public static Figure Drop(float x = CornerX, float y = CornerY - 2, float size = 1) => Area("M0 -19C10 -6 14 0 14 6A14 14 0 0 1 -14 6C-14 0 -10 -6 0 -19", 1).Scale(size, 0, 0).Move(x, y);

    /// <summary>Any colour can be mixed from three.</summary>
    public static Figure Drops => Disc(74, 66, 9.5f) | Disc(63.5f, 85, 9.5f) | Disc(85, 85, 9.5f);

    /// <summary>A slider below the picture: on the channel that you choose.</summary>
    public static Figure OnChannel(this Figure figure) => figure.Scale(0.78f, 48, 0) | Line("M10 87H86", 6).InPale() + Disc(62, 87, 8.5f);

    public static Figure Union(int count, Func<int, Figure> part) => Enumerable.Range(0, count).Select(part).Aggregate((all, next) => all | next);
}
