/*
 * Builds the panel's canvas and, apart from it, the shelf with its controls. BuildCanvas only
 * gives UIBlockWidgetPanel a path, from which the panel loads its template when a control is first
 * needed. BuildWidgets makes all four controls and then puts them into a UIBlockWidgets component,
 * through which the panel shows, hides and reads them. The counter gets a digit template instead
 * of digits, and UIBlockDigitManager makes its wheels from that.
 */
using Cardboard;

namespace Programming;

/// <summary>
/// A low shelf on which the controls stand: the joystick under the left thumb, slider and button under the right one, and
/// the counter between them. Each keeps its place, whatever else is shown.
/// </summary>
internal static class WidgetPanelTemplate
{
    /// <summary>
    /// UIBlockWidgetPanel throws when it finds no template under this path, so a change here must
    /// also be made where the template is listed.
    /// </summary>
    public const string WidgetsPath = "ZIB/Prefabs/UIBlockWidgets";

    private const float Height = 300;
    private const float ShelfHeight = 76;
    private const float BoardHeight = 268;
    private const float Margin = 36;
    /// <summary>
    /// Width of one digit wheel. The counter's board is measured by it too, so both change
    /// together.
    /// </summary>
    private const float PlaceWidth = 44;

    private static readonly Template Digit = new("Digit", BuildDigit);

    public static void BuildCanvas(World world) =>
        world.Canvas(UIBlockWidgetPanel.CanvasName, CanvasOrder.Palette).With<UIBlockWidgetPanel>(panel => panel.MovingPanelWidgetsPrefabPath = WidgetsPath);

    public static void BuildWidgets(EngineObject home)
    {
        // Lowered by its own full height, so its top edge starts level with the bottom of the
        // screen.
        var panel = home.Place().AlongBottom(Height, bottom: -Height);
        // Reaches a margin beyond the panel at the left, the right and the bottom. Of its height
        // of 112, 76 stand above the panel's lower edge.
        panel.Board("Shelf").AlongBottom(height: ShelfHeight + Margin, bottom: -Margin, left: -Margin, right: -Margin);

        var stickBoard = panel.Board("JoystickBoard").BottomLeft(left: Margin, bottom: Sizes.Gap, width: 258, height: BoardHeight);
        // The 56 are what the window and its row take off the width: 18 and 10 on either side.
        // That leaves 9 * 44 = 396, just enough for the wheels.
        var counterBoard = panel.Board("CounterBoard").Bottom(bottom: Sizes.Gap, x: -60, width: UIBlockDigitManager.Places * PlaceWidth + 56, height: 136);
        // Clears the buzzer and the margins on both sides of it.
        var leverBoard = panel.Board("SliderBoard").BottomRight(right: 2 * Margin + Toys.BuzzerSize, bottom: Sizes.Gap, width: 136, height: BoardHeight);
        var buzzerPlace = panel.Place("ButtonPlace").BottomRight(right: Margin, bottom: Sizes.Gap, width: Toys.BuzzerSize, height: Toys.BuzzerSize);
        var joystick = stickBoard.Stick();
        var counter = Counter(counterBoard);
        var lever = leverBoard.Lever();
        var buzzer = buzzerPlace.Buzzer();
        // The pivot is in the middle of the lower edge, so a control that is scaled while it
        // appears stays standing on the shelf.
        foreach (var control in (RectTransform[])[stickBoard, counterBoard, leverBoard, buzzerPlace])
            control.PivotAt(0.5f, 0).Animated(Plans.Appearing(Motions.Usual, Motions.Pop()));

        panel.With<UIBlockWidgets>(made =>
        {
            made.MovingPanel = panel;
            (made.InteractiveJoystick, made.Joystick) = (stickBoard.Object, joystick);
            (made.CounterGameObject, made.DigitManager) = (counterBoard.Object, counter);
            made.InteractiveSlider = leverBoard.Object;
            made.Slider = lever;
            // Gives only the size of a value; UIBlockWidgetPanel.EvaluateSliderValue puts the
            // minus back for places below 0.
            made.SliderCurve = Toys.Proportional(Toys.LeverReach);
            (made.InteractiveButton, made.ButtonKnobImage) = (buzzerPlace.Object, buzzer.GetComponent<Image>()!);
        });
    }

    private static UIBlockDigitManager Counter(RectTransform board) => board.Window().Stretch(left: 18, right: 18, top: 18, bottom: 18 + Sizes.Cut)
        .Row(padding: Border.Of(sides: 10, top: 4), along: Align.Center).With<UIBlockDigitManager>(made => made.DigitPrefab = Digit);

    /// <summary>A wheel of paper.</summary>
    private static void BuildDigit(EngineObject home)
    {
        var wheel = home.Picture(Toys.Folder + "Wheel", PlaceWidth);
        // Inactive at first, so a new wheel is bare paper.
        var shown = wheel.Picture(Toys.Folder + "Digit0").Tinted(Paints.Ink).Inactive();
        wheel.With<UIBlockDigit>(made =>
        {
            made.DigitImage = shown;
            // The index is the digit: the sprite at 7 is "Digit7". The order must stay so.
            made.DigitSprites = [.. Enumerable.Range(0, 10).Select(digit => SpriteOf("Digit" + digit))];
            (made.SignSprite, made.SeperatorSprite) = (SpriteOf("DigitMinus"), SpriteOf("DigitPoint"));
        });

        Sprite SpriteOf(string name) => home.World.Sprite(Toys.Folder + name);
    }
}
