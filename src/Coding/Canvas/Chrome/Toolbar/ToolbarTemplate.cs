/*
 * Builds the toolbar's canvas, its bar and its tools, then gives the switchable objects to
 * ToolbarButtonHandler, which turns them on once a layout is set. What depends on the state of the
 * app is attached as Following callbacks: the bar hides for a lone play canvas, and the tools lock
 * while the audio recorder's dialog is open.
 */
using Cardboard;

namespace Programming;

/// <summary>A strip of board that hangs from the upper edge like the host's tongues, left of its corner. It starts empty.</summary>
internal static class ToolbarTemplate
{
    private const float HostsCorner = 250;
    private const float BetweenTools = 12;
    private const float BeyondEdge = 40;

    /// <summary>
    /// Without a recorder this is false, so the tools stay usable.
    /// </summary>
    private static bool IsRecording => AudioRecorder.Instance?.ActiveAudioRecorderDialog is not null;

    public static void Build(World world)
    {
        var canvas = world.Canvas("ToolbarCanvas", CanvasOrder.Toolbar);
        canvas.Object.Layer = LayerManager.RenderLayer;
        canvas.With<ToggleCanvas>();
        var panel = canvas.Place("TopPanel").AlongTop(height: 0, top: TopPanel.PixelOffset);
        panel.With<TopPanel>(made => made.CanvasScaler = canvas.GetComponent<CanvasScaler>()!);

        // The panel already sits PixelOffset below the edge, so that much is taken off the top
        // padding; together they come to Sizes.Gap.
        var bar = panel.Place("Toolbar").TopRight(right: HostsCorner)
            .Row(BetweenTools, Border.Of(sides: Sizes.Gap, top: Sizes.Gap - TopPanel.PixelOffset, bottom: 2 * Sizes.Cut)).Hug();
        // Reaches 40 above the bar so that its upper edge is out of sight, and stays out of the
        // row so that it takes no place among the tools.
        var board = bar.Board("Board").Stretch(top: -BeyondEdge).OutOfLine().Inactive();

        var duplicate = Duplicate(bar).Inactive();
        var pair = bar.Place("UndoRedo").Row(BetweenTools).Inactive();
        // Undo keeps the default mode of UndoRedoButton; only the other one sets it.
        pair.Tool("Undo", Sign.Undo).With<UndoRedoButton>();
        pair.Tool("Redo", Sign.Redo).With<UndoRedoButton>(made => made.Mode = UndoRedoButton.UndoRedoMode.Redo);
        var fit = bar.Tool("ZoomToFit", Sign.Fit).With<ZoomToFitButton>().Inactive();

        // The handler switches whole objects, so undo and redo come as their common parent and
        // cannot be shown singly.
        panel.With<ToolbarButtonHandler>(made =>
        {
            made.DuplicationButton = duplicate.Object;
            made.UndoRedoButtons = pair.Object;
            made.ZoomToFitButton = fit.Object;
            made.ToolbarOrnamentsLeft = board.Object;
        });
        // The check hangs on the bar's parent, which stays active when the bar is switched off and
        // so can bring it back. Only a list of exactly one Play canvas hides the bar; with no
        // CanvasHandler it shows.
        OnlyWithBlocks(bar);
        LockedWhileRecording(bar);
    }

    private static DuplicationButton Duplicate(Component bar)
    {
        var button = bar.Tool("Duplicate", Sign.Copy);
        button.With<SingleStep>();
        var light = button.Face().Patch.Patch("Light", Color.White).Behind();
        // Recording changes only Enabled, while DuplicationButton changes only the light's colour,
        // so a lit mode keeps its colour through a recording.
        button.Following(() => light.Enabled = !IsRecording);
        return button.With<DuplicationButton>(made => (made.Button, made.ButtonImage) = (button, light));
    }

    /// <summary>Tools for blocks would only be in the way of a play canvas that has the screen to itself.</summary>
    private static void OnlyWithBlocks(RectTransform bar) => bar.Parent!.Following(() =>
        bar.Object.SetActive(CanvasHandler.Instance?.CurrentOpenCanvasTypes is not [CanvasType.Play]));

    /// <summary>
    /// The group blocks input for the whole bar at once; the lock in Tool is set on each button's
    /// face.
    /// </summary>
    private static void LockedWhileRecording(RectTransform bar) => bar.With<CanvasGroup>(group => bar.Following(() => group.IsInteractable = !IsRecording));

    private static Button Tool(this Component bar, string name, Sign sign)
    {
        // A click that another handler has already used does not trigger the tool.
        var button = bar.Key(name, sign, Color.White).With<ConsumableButton>();
        return button.Following(() => button.Face().IsLocked = IsRecording);
    }
}
