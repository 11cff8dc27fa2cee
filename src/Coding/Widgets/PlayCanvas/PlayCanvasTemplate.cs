/*
 * Builds the play canvas and, with one method for each kind, the widgets that can lie on it. Each
 * widget method lays out its parts first and adds the widget component last, to the outermost
 * part, because PlayCanvasView places, scales and destroys a widget by the transform of that
 * component. Some components are handed their parts here, while those with several buttons find
 * them by their order among the children.
 */
using Cardboard;

namespace Programming;

/// <summary>The play canvas and the looks of its built-in widgets.</summary>
internal static class PlayCanvasTemplate
{
    private const float KeyWidth = 116;

    /// <summary>It has no ground but the one that a project gives it. The blocks' camera draws it, so that the palette can lie on top.</summary>
    public static void BuildCanvas(World world, Camera camera)
    {
        var canvas = world.Canvas("PlayCanvas", CanvasOrder.PlayCanvas).SeenBy(camera, LayerManager.RenderLayer);
        // Covers the whole canvas only at first; PlayCanvasView.ApplySafeArea later draws its
        // anchors in.
        var safeArea = canvas.Place("Widgets").Stretch();
        canvas.With<PlayCanvasView>(view => view.WidgetsRootTransform = safeArea);
    }

    public static void BuildButton(EngineObject home)
    {
        var place = home.Place().Center(width: Toys.BuzzerSize, height: Toys.BuzzerSize);
        var buzzer = place.Buzzer();
        place.With<PlayCanvasButtonWidget>(made => made.Button = buzzer);
    }

    public static void BuildSlider(EngineObject home)
    {
        var board = home.Board().Center(width: 150, height: 400);
        var lever = board.Lever();
        board.With<PlayCanvasVerticalSliderWidget>(made => made.Slider = lever);
    }

    public static void BuildAnalogMeter(EngineObject home)
    {
        var board = home.Board().Center(width: 400, height: 270);
        var dial = board.Picture(Toys.Folder + "Dial").Top(top: 18);
        // The needle turns about a point 24/176, or about 0.136, of the way up its picture. The f
        // matters: whole numbers would divide to 0 and move that point to the lower end.
        var needle = dial.Picture(Toys.Folder + "Needle").Bottom(bottom: 40).HeldAt(0.5f, 24f / 176);
        dial.Picture("Knob").Bottom(bottom: 37).HeldAt(0.5f, 0.5f).Picture("Disc", width: 16).Center(y: 3.5f).Tinted(Paints.Red);
        // A needle that nobody has turned already shows 0, since the angles from 90 to -90 meet at
        // 0 degrees halfway between -100 and 100.
        board.With<PlayCanvasAnalogMeterWidget>(made => made.NeedleTransform = needle.Transform);
    }

    public static void BuildDigitalMeter(EngineObject home)
    {
        var board = home.Board().Center(width: 280, height: 140);
        var window = board.Window().Stretch(left: 18, right: 18, top: 18, bottom: 18 + Sizes.Cut);
        var lettering = Letters.Title.OfSize(64).OneLine.In(Paints.Yellow);
        // May shrink from 64 to 16, as the text has no fixed length: a list of numbers is written
        // out in one line with bars between them.
        var number = window.Text("Number", "0", lettering with { Style = lettering.Style with { SmallestSize = 16 } }).Stretch(left: Sizes.Gap, right: Sizes.Gap, top: 4);
        board.With<PlayCanvasDigitalMeterWidget>(made => made.ValueDisplay = number);
    }

    public static void BuildTwoButtons(EngineObject home)
    {
        var board = KeyBoard(home, height: 290);
        // Upper must come before Lower. PlayCanvas2ButtonWidget counts the first button it finds
        // as forwards and the second as backwards.
        HeldKey(board, "Upper", Sign.Up, Paints.Green);
        HeldKey(board, "Lower", Sign.Down, Paints.Red);
        board.With<PlayCanvas2ButtonWidget>();
    }

    public static void BuildThreeButtons(EngineObject home)
    {
        var board = KeyBoard(home, height: 400);
        var count = board.Window().Sized(KeyWidth, height: 56).Text("Count", "", Letters.Title.OfSize(34).OneLine.In(Paints.Yellow)).Stretch(top: 3);
        // The order of these three decides what they do: PlayCanvas3ButtonWidget lets the first
        // step up, the second set to 0 and the third step down.
        board.Button("Upper", Sign.Plus, Paints.Green).Sized(width: KeyWidth).GrowHigh();
        board.Button("Middle", sign: null, Paints.Grey).Sized(KeyWidth, Sizes.Button).Face().Patch.Picture(Toys.Folder + "Digit0", width: 28);
        board.Button("Lower", Sign.Minus, Paints.Red).Sized(width: KeyWidth).GrowHigh();

        var widget = board.With<PlayCanvas3ButtonWidget>();
        // The widget raises no event when its number changes, so the label is given a way to read
        // it.
        count.Showing(() => widget.CurrentValue, value => $"{value}");
    }

    /// <summary>A cutting mat. A stored widget has a place but no size, so this one takes that of the whole canvas by itself.</summary>
    public static void BuildBackground(EngineObject home)
    {
        var mat = home.Sliced(Toys.Folder + "Mat");
        mat.Mode = ImageMode.Tiled;
        // The root is looked up on each call because the mat is put under the canvas only after it
        // has been built. SizeDelta is the full size only while both anchors are one point, as
        // PlayCanvasView.SetAnchor makes them.
        mat.Following(() => mat.RectTransform.SizeDelta = ((RectTransform)mat.Transform.Root).Size);
        mat.With<PlayCanvasBackground>();
    }

    /// <summary>
    /// The 40 added to the width are the padding of 20 on either side, so a key of KeyWidth just
    /// fits.
    /// </summary>
    private static RectTransform KeyBoard(EngineObject home, float height) =>
        home.Board().Center(width: KeyWidth + 40, height: height).Column(14, Border.Of(sides: 20, top: 20, bottom: 20 + Sizes.Cut));

    /// <summary>It stays down for as long as it counts as held, also when the pointer has slid off it.</summary>
    private static void HeldKey(RectTransform board, string name, Sign sign, Color paint)
    {
        var key = board.Button(name, sign, paint).Sized(width: KeyWidth).GrowHigh();
        // Listens to the same grip that PlayCanvas2ButtonWidget reads, so what is seen and what
        // counts agree.
        WidgetGrip.Of(key).HeldChanged += isHeld => key.GetComponent<Sinking>()!.Push = isHeld ? 1 : 0;
    }
}
