using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>The controls that programs bring, for the widget panel and the play canvas alike. They belong to the blocks, so they shine.</summary>
internal static class Toys
{
    public const string Folder = "ZIB/Widgets/";
    public const float BuzzerSize = 200;
    public const float LeverReach = 100;

    private const float StickRoom = 224;
    private const float BallSize = 92;

    /// <summary>A curve by which a control is worth just as much as it is moved, either way.</summary>
    public static Curve Proportional(float reach) => new(new CurveKey(-reach, reach, -1, -1), new CurveKey(0, 0, -1, 1), new CurveKey(reach, reach, 1, 1));

    /// <summary>A dark opening in a board, for numbers.</summary>
    public static Image Window(this Component board) => board.Sliced(Folder + "Window");

    /// <summary>A ball with eyes on a rubber boot. It can be taken anywhere in its pit.</summary>
    public static Joystick Stick(this Component board)
    {
        var pit = board.Picture(Folder + "StickPit").Named("Joystick").Center(y: Sizes.Cut / 2, width: StickRoom, height: StickRoom).PivotAt(0, 1).TakingHits();
        var knob = pit.Place("Knob").TopLeft(width: BallSize, height: BallSize);
        var joystick = pit.With<Joystick>(made =>
        {
            made.JoystickLimits = pit.RectTransform;
            made.JoystickKnobRect = knob;
            made.AnimationCurve = Proportional(1);
        });

        const float reach = (StickRoom - BallSize) / 2;
        var look = pit.With<StickLook>();
        foreach (var degrees in (float[])[0, 90, 180, 270])
        {
            var way = Vector2.Transform(Vector2.UnitY, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)));
            look.Arrows.Add((pit.Picture(Folder + "StickArrow").Center(way.X * 88, way.Y * 88).Turned(degrees), way));
        }

        foreach (var (size, share) in ((float, float)[])[(124, 0), (104, 0.2f), (84, 0.42f), (64, 0.66f)])
            look.Parts.Add((pit.Picture(Folder + "StickBoot", size).RectTransform, share * reach));
        var ball = pit.Picture(Folder + "StickBall");
        look.Parts.Add((ball.RectTransform, reach));
        look.Parts.Add((ball.Picture(Folder + "StickPupils").RectTransform, 5));
        return joystick;
    }

    /// <summary>Over all of its board. It stands at 0 in the middle, and its slot lights up from there to the handle.</summary>
    public static Slider Lever(this Component board)
    {
        var place = board.Area("Slider", Color.Clear).Stretch(bottom: Sizes.Cut);
        var way = place.Place("Way").Stretch(top: 42, bottom: 42);
        const int steps = 10;
        for (var step = 0; step <= steps; step++)
        {
            var isMain = step % (steps / 2) == 0;
            way.Area("Mark", Paints.Ink.WithAlpha(isMain ? 0.7f : 0.35f)).PassingHits()
                .Center(width: isMain ? 100 : 72, height: isMain ? 4 : 3).HungAt(x: 0.5f, y: (float)step / steps);
        }

        var column = way.Place("Column").Spanning(fromX: 0.5f, toX: 0.5f);
        column.Window().Stretch(left: -20, right: -20, top: -20, bottom: -20).PassingHits();
        var light = column.Sliced("Round").Named("Light").Stretch(left: -10, right: -10, top: -8, bottom: -8).PassingHits();
        var handle = way.Picture(Folder + "LeverHandle").Named("Handle");
        var grip = way.Place("Grip").Center(width: 112, height: 60);

        var slider = place.With<Slider>(made =>
        {
            (made.Direction, made.Knob) = (SliderDirection.Up, grip);
            made.MinValue = -LeverReach;
            made.MaxValue = LeverReach;
            made.HasWholeNumbers = true;
        });
        place.With<LeverLook>(look => (look.Handle, look.Light) = (handle.RectTransform, light));
        return slider;
    }

    /// <summary>A large red cap in a collar of board.</summary>
    public static Button Buzzer(this Component parent)
    {
        var place = parent.Area("Button", Color.Clear).Center(width: BuzzerSize, height: BuzzerSize);
        var rays = place.Picture(Folder + "BuzzerRays");
        place.Picture(Folder + "BuzzerCollar");
        var cap = place.Picture(Folder + "BuzzerCap");
        var button = place.With<Button>();
        place.With<BuzzerLook>(look => (look.Cap, look.Rays) = (cap, rays));
        return button;
    }
}
