/*
 * Builds the pictures for the controls on the screen, for showing and hiding them and for the
 * values they give. Each control is one private figure, used both in its show and hide pair and in
 * its value, so the two stay alike. ShownAndHidden makes the pairs whose names begin with "Show"
 * or "Hide"; canvas and widget carry the word at the end and are listed by hand.
 */
using static Tool.Art.Pen;
using static Tool.Art.Signs;
using static Tool.Art.Things;

namespace Tool.Art.Icons;

/// <summary>What stands on the screen for a child's finger.</summary>
internal static class PanelIcons
{
    /// <summary>
    /// SliderInput first moves the slider's middle from 48 to 80 and then scales it about 80, so it
    /// grows evenly both ways: 10 to 86 becomes about 31 to 129.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        .. ShownAndHidden("Joystick", Joystick),
        .. ShownAndHidden("Slider", Slider),
        .. ShownAndHidden("Button", Button),
        .. ShownAndHidden("Counter", Counter),
        new("PlayCanvasShow", Canvas.With(Eye())),
        new("PlayCanvasHide", Canvas.InPale().With(ClosedEye())),
        new("PlayWidgetShow", Widget.With(Eye())),
        new("PlayWidgetHide", Widget.InPale().With(ClosedEye())),
        new("PlayCanvasVariableStore", Value + Arrow(48, 6, 48, 44, 10, 15)),
        new("PlayCanvasDualVariableStore", Value + (Arrow(30, 6, 30, 44, 9, 13) | Arrow(66, 6, 66, 44, 9, 13))),
        Picture.OfValue("ButtonInput", Button),
        Picture.OfWideValue("SliderInput", Slider.Move(32, 0).Scale(1.3f, 80)),
        Picture.OfValue("CounterInput", Counter),
        Picture.OfWideValue("JoystickSpeed", Joystick | UpAndDown),
        Picture.OfWideValue("JoystickSteering", Joystick | UpAndDown.Turn(90, 122, 48)),
        Picture.OfValue("PlayCanvasVariableFetch", Value + Arrow(48, 58, 48, 24, 10, 15)),
        Picture.OfWideValue("PlayCanvasArrayVariableFetch", (Value + Arrow(48, 58, 48, 24, 10, 15)) | Line("M108 22H148M108 48H148M108 74H148", 9)),
    ];

    private static Figure Joystick => Disc(48, 22, 17) | Line("M48 36V64", 10) | Box(14, 64, 68, 22, 10);

    private static Figure Button => Box(22, 40, 52, 20, 6) | Box(8, 65, 80, 22, 9) | Arrow(48, 6, 48, 18, 9, 13);

    /// <summary>
    /// InPale applies to the rail alone, because the knob is added after it.
    /// </summary>
    private static Figure Slider => Line("M10 48H86", 10).InPale() + Disc(58, 48, 17);

    private static Figure Counter => Box(8, 20, 80, 56, 9) - Word("12", 48, 48, 34);

    private static Figure Canvas => Screen | Ring(34, 48, 9, 6) | Disc(64, 38, 6) | Disc(64, 58, 6);

    private static Figure Widget => Screen | Disc(48, 48, 12);

    /// <summary>
    /// A frame with walls of 8 units. Arrows for storing end at y 44, the top of the opening;
    /// arrows for fetching start inside at 58 and leave through the top.
    /// </summary>
    private static Figure Value => Box(6, 36, 84, 52, 9) - Box(14, 44, 68, 36, 3);

    /// <summary>
    /// Two arrows leave 122, 48 in opposite directions. JoystickSteering turns them about that same
    /// point, so the tip at 122, 31 goes to 139, 48 and the sign stays beside the stick.
    /// </summary>
    private static Figure UpAndDown => Arrow(122, 48, 122, 31, 9, 14) | Arrow(122, 48, 122, 65, 9, 14);

    /// <summary>
    /// The control is made pale before the closed eye is added, so the eye itself stays bright.
    /// </summary>
    private static IEnumerable<Picture> ShownAndHidden(string name, Figure control) =>
    [
        new("Show" + name, control.With(Eye())),
        new("Hide" + name, control.InPale().With(ClosedEye())),
    ];
}
