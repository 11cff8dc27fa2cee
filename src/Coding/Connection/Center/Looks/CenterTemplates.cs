/*
 * Builds the screens for permission priming, auto-connect, the check before an upgrade and the
 * upgrade itself. Each build method gets a board with a paper from Sheet, on a canvas with its own
 * sorting order, then places pictures and texts and hands them to the view component. What depends
 * on a view's state is kept in step by Following or Showing. Board and CloseButton also serve the
 * template of the device overview.
 */
using Cardboard;
using Halix;
using Pivra;
using Programming;

namespace Modules.ConnectionCenter;

/// <summary>The four screens that tell one thing each. Their boards are alike, since a later one covers one that is still playing its end.</summary>
internal static class CenterTemplates
{
    /// <summary>
    /// Height of the text line at the foot of a sheet. The auto-connect scene keeps as much free
    /// below it, so a change moves both.
    /// </summary>
    private const float LineHeight = 84;

    public static void BuildPriming(EngineObject home)
    {
        // The highest of the four: the check and the upgrade lie at Dialog + 2, auto-connect at
        // Dialog + 1, and the device overview at Dialog itself.
        var (board, paper) = Sheet(home, CanvasOrder.Dialog + 3);
        var picture = paper.Picture("Connection/RadioOn").Top(top: 84, width: 400, height: 232);
        var view = home.AddComponent<PermissionPrimingView>(made =>
        {
            made.Headline = paper.Text("Headline", "", Letters.Heading.Centered.OfSize(32)).AlongTop(height: 64, top: Sizes.Wide, left: Sizes.Wide, right: Sizes.Wide);
            made.Text = paper.Text("Text", "", Letters.Body.Centered.OfSize(26)).Stretch(left: 48, right: 48, top: 310, bottom: 64);
            // The answers belong to the board and not to the paper, so that they can hang over its
            // lower edge.
            var answers = board.Place("Answers").AlongBottom(Sizes.LargeButton, bottom: -Sizes.Tight).Row(Sizes.Wide, along: Align.Center);
            made.LearnMoreButton = answers.Button("Learn more", Sign.Question).Saying("Center.Priming.LearnMore").Sounding();
            made.NextButton = answers.Button("Allow", Sign.Tick, Paints.Green).Saying("Center.Priming.Allow").Sounding();
            made.CloseButton = CloseButton(board);
        });

        // The long explanation takes the picture's room.
        paper.Following(() =>
        {
            // The button's being active tells which text is shown: while it is, the picture stays
            // and the text starts 310 below the top, as laid out above. Without it the text starts
            // at 100 and gains 210 in height.
            picture.Enabled = view.LearnMoreButton.Object.ActiveSelf;
            view.Text.RectTransform.OffsetMax = view.Text.RectTransform.OffsetMax with { Y = picture.Enabled ? -310 : -100 };
        });
    }

    public static void BuildAutoConnect(EngineObject home)
    {
        var (board, paper) = Sheet(home, CanvasOrder.Dialog + 1);
        var scene = paper.Place("Scene").Stretch(bottom: LineHeight);
        var advice = scene.Picture("Connection/Batteries").Right(right: Sizes.Tight, y: -30, width: 324, height: 188);
        // Holds the circle, the hub and the hand, so that the view can move them together. The
        // advice stays outside it, and the last step of this method reads the group's anchor.
        var group = scene.Place("Group").Stretch();
        // Two empty markers between which the circle can travel, 162 apart. The circle itself
        // starts at the low one.
        var (low, high) = (group.Place("Low").Center(y: -50), group.Place("High").Center(y: 112));
        var circle = group.Place("Circle").Center(y: -50, width: 116, height: 116);
        var rings = circle.Place("Rings").Stretch();

        var view = home.AddComponent<AutoConnectView>(made =>
        {
            (made.AnimatingObjects, made.Circle, made.ScaleableCircle, made.CircleLowPosition, made.CircleHighPosition) = (group, circle, rings, low, high);
            (made.ConnectingColor, made.ConnectedColor, made.FailedColor) = (Paints.Blue, Paints.Green, Paints.Red);
            // These pictures start with an alpha of 0 but have their colour already, so raising
            // the alpha is enough to show them.
            made.GreyCircle = Unseen(rings.Picture(CenterPictures.Ring).Stretch(), Paints.Pale);
            made.ColoredCircle = Unseen(rings.Picture(CenterPictures.Ring).Named("Progress").Stretch().FillingRound(), Paints.Blue);
            made.Status = Unseen(rings.Picture("Disc").Inset(20), Paints.Blue);
            made.Cross = Unseen(rings.Picture(Sign.Close).Named("Cross").Inset(36), Color.White);
            made.CheckMark = Unseen(rings.Picture(Sign.Tick).Inset(36), Color.White);
            made.DeviceImage = group.Picture("Hub", sprite: null).Center(y: -58, width: 290, height: 216);
            made.HandStartPosition = group.Place("Hand away").Center(x: 170, y: -84);
            made.HandEndPosition = group.Place("Hand on the button").Center(x: 28, y: -116);
            made.Hand = Unseen(group.Picture(CenterPictures.Hand).Center(width: 120, height: 120).HeldAt(0.08f, 0.92f), Color.White);
            made.CloseButton = CloseButton(board);
        });

        // A state without a text of its own empties the line, so no old message stays.
        Line(paper).Showing(() => view.CurrentState, state => state switch
        {
            State.Scan => TextLocaliser.GetLocalisedString("Center.Press"),
            State.Connecting => TextLocaliser.GetLocalisedString("Center.Connecting"),
            State.Connected => TextLocaliser.GetLocalisedString("Center.Connected"),
            State.Failed => TextLocaliser.GetLocalisedString("Center.Failed"),
            _ => "",
        });
        // The advice fades in as the group gives up the right side. With the group's right anchor
        // at 1 the alpha is 0, at 0.75 it is 0.5, and at 0.5 the advice is fully there.
        scene.Following(() => advice.Color = Color.White.WithAlpha(2 * (1 - group.AnchorMax.X)));

        static Image Unseen(Image image, Color color) => image.Tinted(color.WithAlpha(0));
    }

    public static void BuildCheck(EngineObject home)
    {
        var (_, paper) = Sheet(home, CanvasOrder.Dialog + 2);
        // The two pictures are 310 wide and centred at -180 and 180, so they end at -25 and 25.
        // The arrow sits in that gap; widening them would cover it.
        paper.Picture(Sign.Next).Center(y: 0, width: 56, height: 56).Tinted(Paints.Green);
        home.AddComponent<PreFirmwareUpgradeCheckView>(made =>
        {
            made.NotReadyImage = paper.Picture("Now", sprite: null).Center(x: -180, y: 50, width: 310, height: 310);
            made.ReadyImage = paper.Picture("Wanted", sprite: null).Center(x: 180, y: 50, width: 310, height: 310);
            made.DescriptionText = Line(paper).Saying("Center.Unplug");
        });
    }

    public static void BuildUpgrade(EngineObject home)
    {
        var (_, paper) = Sheet(home, CanvasOrder.Dialog + 2);
        var dial = paper.Picture("Disc").Center(x: 180, y: 36, width: 220, height: 220).Tinted(Paints.Board);
        var lettering = Letters.Title.OfSize(60).OneLine;
        Line(paper).Saying("Center.Upgrading");
        home.AddComponent<FirmwareUpgradeView>(made =>
        {
            made.HubImage = paper.Picture("Hub", sprite: null).Center(x: -135, y: 36, width: 340, height: 254);
            // The percentage is lettered twice in the same place: here on the bare dial, and in
            // white inside the masked progress disc. As the disc fills, the white copy shows on
            // the purple part. Both need the same text and style, and this one must be made first
            // to lie beneath the disc.
            made.Text = dial.Text("Percent", "", lettering);
            made.ProgressImage = dial.Picture("Disc").Named("Progress").Stretch().Tinted(Paints.Purple).FillingRound();
            made.MaskedText = made.ProgressImage.With<Mask>().Text("Percent", "", lettering.In(Color.White));
        });
    }

    /// <summary>A board that springs up over a shade, on a canvas of its own.</summary>
    public static RectTransform Board(Canvas canvas, float width, float height)
    {
        var root = canvas.Place("Dialog").Stretch();
        root.With<CanvasGroup>();
        // The pop motion finds its target by Dialogs.BoardPath, so the board made below must bear
        // that same name directly under the root.
        root.Animated(Plans.Appearing(Motions.Usual, Motions.Fade(), Motions.Pop(Dialogs.BoardPath)));
        // Made before the board, so that it lies behind it.
        root.Shade();
        return root.Board(Dialogs.BoardPath).Center(y: -8, width: width, height: height);
    }

    public static Button CloseButton(RectTransform board) => board.Button("Close", Sign.Close, Paints.Grey).TopRight(right: -20, top: -20).Sounding();

    /// <summary>
    /// Returns the board as well as the paper, since the close button and the answers sit at the
    /// board's edge, outside the paper. The caller picks the order that decides which sheet covers
    /// which.
    /// </summary>
    private static (RectTransform Board, RectTransform Paper) Sheet(EngineObject home, int order)
    {
        var board = Board(home.Canvas(order), width: 740, height: 572);
        var paper = board.Paper("Paper").Stretch(left: Sizes.Wide, right: Sizes.Wide, top: Sizes.Wide, bottom: Sizes.Wide + Sizes.Cut);
        paper.Tape(width: 120, height: 32);
        return (board, paper);
    }

    /// <summary>
    /// Starts empty: the caller fixes its text with Saying or lets it follow a state with Showing.
    /// </summary>
    private static Label Line(RectTransform paper) =>
        paper.Text("Line", "", Letters.Heading.Centered.OfSize(32)).AlongBottom(LineHeight, bottom: Sizes.Gap, left: Sizes.Wide, right: Sizes.Wide);
}
