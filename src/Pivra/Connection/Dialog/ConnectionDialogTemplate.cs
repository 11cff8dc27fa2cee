/*
 * Builds the connection dialog in code and hands back its panel, hidden at first. Build lays a
 * fading frame over the canvas, puts a springing board in it and hangs five views on that board,
 * of which UIConnectionPanel shows one at a time. View makes the part they share, a picture over a
 * line of text, and passes both to a callback that adds the buttons, dots or progress bar of that
 * view. The two touch blockers hang on the frame and not on the board, so the spring's scaling
 * leaves them alone. UIFirmwareContent switches them.
 */
using Cardboard;
using static Halix.EConnectionResource;

namespace Halix;

/// <summary>A board with a large picture and one line below it. The picture alone must say what to do.</summary>
public static class ConnectionDialogTemplate
{
    /// <summary>
    /// The pictures are numbered from 0 to 19. At 1.1 seconds a round, each stands for about 0.055
    /// seconds.
    /// </summary>
    public const int WaitingFrames = 20;

    private const float PictureHeight = 372;
    /// <summary>
    /// Negative, so a button placed with it reaches 20 past the edge of its view instead of lying
    /// within it.
    /// </summary>
    private const float Overhang = -20;
    private const float EyeRollSeconds = 1.1f;

    /// <summary>
    /// ConnectionResources takes the first row that shares a flag with what is asked for. No flag
    /// stands in two rows, so the order doesn't matter as yet; a flag added to a second row would
    /// be found only in the upper one. Asked for HubAlertLowVoltage, 64, the batteries row matches,
    /// as 16 + 64 + 8192 contains 64.
    /// </summary>
    private static readonly (EConnectionResource Kinds, string Picture)[] Illustrations =
    [
        (HardwareTurnOnHub, "SwitchOn"),
        (HardwareConnectExternalMotor, "PlugMotor"),
        (HardwareConnectExternalSensor, "PlugSensor"),
        (HardwareConnectBoth, "PlugBoth"),
        (HardwareInsertBatteries | HubAlertLowVoltage | HintBatteries, "Batteries"),
        (HubAlertLowSignalStrength, "ComeCloser"),
        (HubAlertHighCurrent | HubAlertHighPowerUse, "Hot"),
        (HubAlertUnknown | ConnectionClosed | ConnectionLost | FailedToConnect, "Lost"),
        (HintBluetooth, "RadioOn"),
        (HintWeb, "Help"),
        (FirmwareGeneral, "Update"),
        (GeneralFlashErrorCode | FlashTimedOutConnectingToBootLoader | FlashTimeOutConnectingToFlashedDevice, "UpdateFailed"),
    ];

    public static UIConnectionPanel Build(Canvas canvas)
    {
        var root = canvas.Place("Connection panel").Stretch();
        var frame = root.Place("Dialog").Stretch();
        var fade = frame.Fade();
        fade.BlockRaycastWhenVisible = true;
        // Both start switched off. UIFirmwareContent.SetContent turns on one of the two, and its
        // OnVisibilityFalse turns both off again.
        var (offering, flashing) = (frame.Area("Offering", Color.Clear).Inactive(), BlockerAroundBackButton(frame).Inactive());
        var spring = frame.Place("Spring").Stretch();
        // The size follows the time of the fade, with one curve for coming and another for going.
        // A curve value of 0 gives 0.7, 0.5 gives 0.85 and 1 gives full size. Lerp doesn't clamp,
        // so a curve that passes 1 makes the board larger than full size for a moment.
        spring.Following(() => spring.Scaled(float.Lerp(0.7f, 1, (fade.IsReverse ? Motions.Gentle : Motions.Springy).At(fade.CurrentTime))));

        var board = spring.Board("Board").Center(y: -8, width: 740, height: 572);
        board.Paper("Paper").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: Sizes.Wide, bottom: Sizes.Wide + Sizes.Cut).Tape(width: 120, height: 32);
        // Played when the content changes. The curve leads back to 1, so the board ends at the
        // size it had.
        var nod = board.With<UIScaleModifier>(made => (made.From, made.To, made.Duration, made.Curve) = (1, 1.025f, Motions.Usual, Easing.ThereAndBack));

        return root.Panel<UIConnectionPanel>(panel =>
        {
            panel.Dialog = frame.With<ConnectionDialog>(dialog => (dialog.VisibilityModifier, dialog.ContentChangeModifier) = (fade, nod));
            panel.MessageContent = Message(board);
            panel.BatteryContent = Battery(board);
            panel.HintsContent = Hints(board);
            panel.ConnectingContent = Waiting(board);
            panel.FirmwareContent = Firmware(board, offering.Object, flashing.Object);
            // Only the names are fixed here. A sprite is loaded when GetResource first reads its
            // Lazy, and kept from then on.
            panel.ConnectionResources = new ConnectionResources(
                [.. Illustrations.Select(row => new ConnectionResource(row.Kinds, new Lazy<Sprite>(() => canvas.World.Sprite("Connection/" + row.Picture))))]);
        }).VisibleAtStart();
    }

    /// <summary>That button knows when an update may be left: once the image is in the hub, which may then take a minute to come back.</summary>
    private static RectTransform BlockerAroundBackButton(Transform frame)
    {
        // One area covers all that lies right of the corner, the other all that lies below it.
        // They overlap at the lower right, and only a square of this size at the top left stays
        // free for touches.
        const float corner = Sizes.Gap + Sizes.Button;
        var blocker = frame.Place("Flashing").Stretch();
        blocker.Area("Beside", Color.Clear).Stretch(left: corner);
        blocker.Area("Below", Color.Clear).Stretch(top: corner);
        return blocker;
    }

    /// <param name="below">Room on the paper under the line.</param>
    private static T View<T>(Transform board, string name, float below, Action<T, Image, Label> setUp) where T : AbstractConnectionDialogContent, new()
    {
        const float margin = Sizes.Wide + Sizes.Gap;
        var view = board.Place(name).Stretch();
        var picture = view.Picture("Picture", sprite: null).AlongTop(PictureHeight, top: margin, left: margin, right: margin);
        // Starts where the picture ends, so a change of PictureHeight moves both.
        var line = view.Text("Header", "", Letters.Heading.Centered.OfSize(32))
            .Stretch(left: 2 * margin, right: 2 * margin, top: margin + PictureHeight, bottom: margin + Sizes.Cut + below);
        return view.With<T>(made =>
        {
            made.VisibilityModifier = view.Fade(Motions.Quick);
            setUp(made, picture, line);
        });
    }

    private static ButtonBehaviour Dismiss(Component view) => view.ShellButton("Dismiss", Sign.Close, Paints.Grey).TopRight(right: Overhang, top: Overhang);

    /// <summary>
    /// The pivot is in the middle so that Pop, which starts from 0, lets the button grow out of its
    /// own centre.
    /// </summary>
    private static ButtonBehaviour CornerButton(Component view, string name, Sign sign, float size) =>
        view.ShellButton(name, sign).BottomRight(right: Overhang, bottom: Overhang, width: size, height: size).PivotAt(0.5f, 0.5f);

    private static UIGenericMessageContent Message(Transform board) => View<UIGenericMessageContent>(board, "Message", below: 0, (view, picture, line) =>
    {
        (view.VisualContentElement, view.HeaderTextElement) = (picture, line);
        view.DismissButton = Dismiss(view);
        view.HintsButton = CornerButton(view, "Help", Sign.Question, Sizes.Button);
        view.HintsVisibilityModifier = view.HintsButton.Pop(from: 0, Motions.Slow);
    });

    private static UIBatteryMessageContent Battery(Transform board) => View<UIBatteryMessageContent>(board, "Batteries", below: 0, (view, picture, line) =>
    {
        // Set once here, because SetContent of this view fills in only the text and ignores the
        // composition's picture.
        picture.Sprite = board.World.Sprite("Connection/Batteries");
        // Up to three pieces of advice share this line, so body letters replace the heading that
        // View chose.
        line.Style = Letters.Body.Centered.Style;
        (view.Text, view.DismissButton) = (line, Dismiss(view));
        (view.OldAndNewKey, view.TypesKey, view.BrandsKey) = ("Connection/Battery/oldAndNew", "Connection/Battery/types", "Connection/Battery/brands");
    });

    private static UIConnectionHintContent Hints(Transform board) => View<UIConnectionHintContent>(board, "Connection hints", below: Sizes.Wide, (view, picture, line) =>
    {
        (view.Hint, view.Header) = (picture, line);
        view.NextHintButton = CornerButton(view, "Next hint", Sign.Next, Sizes.LargeButton);
        view.NextHintButton.With<SingleStep>();
        view.HintButtonVisibilityModifier = view.NextHintButton.Pop(from: 0, Motions.Slow);
        foreach (var hint in Enum.GetValues<ConnectionHints.HintType>())
        {
            // Value 1 sits in the middle, 0 one step to the left and 2 one step to the right. The
            // values must match the order of the pages in UIConnectionHintContent, since the dot
            // is coloured by comparing them with the page index.
            var dot = view.Picture("Disc", width: 16).Bottom(bottom: 60, x: ((int)hint - 1) * Sizes.Wide);
            dot.Following(() => dot.Color = view.CurrentHintIndex == (int)hint ? Paints.Blue : Paints.Pale);
        }
    });

    private static UIConnectingContent Waiting(Transform board) => View<UIConnectingContent>(board, "Waiting", below: 0, (view, picture, line) =>
    {
        var frames = new Sprite?[WaitingFrames];
        // The curve climbs evenly from 0 to 20 in each round, so after 0.55 seconds it stands at
        // 10 and picture 10 is shown. Each picture is loaded when its turn first comes, and later
        // rounds take it from the array.
        var rolling = new Clip(EyeRollSeconds, isLooping: true).Move<Image>("Frame", Curve.Linear(0, 0, EyeRollSeconds, WaitingFrames), (image, at) =>
        {
            // The curve ends on 20 itself, one past the last picture. The remainder turns that
            // into 0, where the next round begins.
            var frame = (int)at % WaitingFrames;
            image.Sprite = frames[frame] ??= image.World.Sprite($"Connection/Waiting/{frame}");
        });
        view.HeaderTextElement = line;
        // The state must bear this name, since UIConnectingContent plays it by name when it is
        // shown.
        view.Animator = picture.Animated(new AnimatorPlan().State(UIConnectingContent.WaitingState, rolling));
    });

    private static UIFirmwareContent Firmware(Transform board, EngineObject offering, EngineObject flashing) =>
        View<UIFirmwareContent>(board, "Firmware", below: Sizes.LeastTap, (view, picture, line) =>
        {
            (view.VisualContent, view.TextElement) = (picture, line);
            (view.ConfirmBlocker, view.InProgressBlocker) = (offering, flashing);
            // Button and bar share the room under the line. SetContent shows one of them and hides
            // the other.
            view.ConfirmFlashButton = view.ShellButton("Update", Sign.Tick, Paints.Green).Large(width: 190).Bottom(bottom: -Sizes.Tight);
            view.ConfirmCaption = view.ConfirmFlashButton.Caption();

            var bar = view.ProgressBar("Progress", Paints.Purple).Bottom(bottom: 60, width: 520, height: 36);
            // The maximum is 100 because progress comes in as a percentage. It takes no touches,
            // so a child can't drag it.
            var (filling, slider) = (bar.Filling(), bar.With<Slider>(made => (made.MaxValue, made.Interactable) = (100, false)));
            view.ProgressBar = slider.Following(() => filling.FillAmount = slider.NormalizedValue);
        });
}
