/*
 * Builds the drawer of videos at the left edge: a tongue with the tab button, and a board whose
 * paper holds the list, the spinner and the failure notice in one place. The panel component
 * receives these parts and shows one of the three by its state. Two slides move it: the drawer's
 * opens and closes the board, the frame's moves the whole, tongue included. The neighbouring
 * drawer lends its group and its overlay button, so it must exist first and lie below a canvas.
 */
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>A board behind the left edge of the screen, of which only a tongue shows.</summary>
internal static class PrePurchasePanelBuilder
{
    private const float Width = 460;
    private const float TongueWidth = Sizes.Button + 2 * Sizes.Gap;

    /// <summary>How far boards reach under their neighbour, or out of the screen, so that no corner shows.</summary>
    private const float Tucked = 24;

    /// <summary>
    /// The tile sits on the top object, because CreateMovieButton looks for the VideoButton there
    /// and not among the children.
    /// </summary>
    private static readonly Template Video = new("Video", home => home.VideoTile());

    public static UIPrePurchasePanel Build(SideDrawer neighbour)
    {
        var frame = neighbour.Group.Place("Videos").AlongLeft(Width);
        var scaled = frame.Place("Scaled").Left(width: Width, height: Canvases.LeastRoom.Y);
        scaled.With<SidePanelScaler>(made => made.CanvasRect = frame.Object.GetComponentInParent<Canvas>()!.RectTransform);
        var drawer = scaled.Place("Drawer").Stretch();
        // Sticks out past the drawer by TongueWidth, so it stays on screen when the drawer has
        // slid its full Width to the left.
        var tongue = drawer.Board("Tongue").TopRight(right: -TongueWidth, top: 112, width: TongueWidth + Tucked, height: TongueWidth + Sizes.Cut + 4);
        var tab = tongue.ShellButton("Videos tab", Sign.Play, Paints.Red).TopRight(right: Sizes.Gap, top: Sizes.Gap);
        // The room adds Tucked to its left margin again, so its content starts Sizes.Wide from the
        // drawer's edge although the board begins further left.
        var room = drawer.Board("Board").Stretch(left: -Tucked, top: Sizes.Gap, bottom: Sizes.Gap)
            .Place("Room").Stretch(left: Sizes.Wide + Tucked, right: Sizes.Wide, top: 40, bottom: Sizes.Wide + Sizes.Cut);
        room.TapedHeading("").Saying("Videos.Title");
        var paper = room.Paper("Paper").Stretch(top: 40);

        var list = paper.List("List", Sizes.Gap, Border.All(Sizes.Gap)).Inset(2);
        var spinner = paper.Spinner(size: 96).Center();
        var failure = paper.Place("Failure").Stretch().Column(spacing: 20, Border.All(Sizes.Wide), Align.Center, Align.Center);
        failure.Picture("Menu/NoVideos");
        failure.Text("Message", "", Letters.Body.Centered).Saying("Videos.Failed");
        var reload = failure.Button("Reload", Sign.Refresh).Saying("Common.TryAgain").Sounding();

        var sliding = drawer.Slide(fromX: -Width);
        // Forwards is the way that opens, so this puts the drawer at the closed start.
        sliding.Reset(isReverse: false);
        var panel = frame.Panel<UIPrePurchasePanel>(made =>
        {
            (made.TabButton, made.Icon, made.CloseSprite, made.OverlayButton) = (tab, tab.Image!, frame.World.Sprite(Sign.Close), neighbour.Panel.OverlayButton);
            (made.ReloadContentButton, made.ReloadContentContainer, made.SpinnerContainer) = (reload, failure, spinner.RectTransform);
            (made.MovieButtonsContainer, made.ContentScrollRect, made.VideoButtonLayoutGroup) = (list.RectTransform, list, list.Content!.GetComponent<LayoutGroup>()!);
            (made.ButtonTemplate, made.ExpandCollapseModifiers) = (Video, [sliding]);
        }).VisibleAtStart().ShownBy(frame.Slide(fromX: -2 * TongueWidth));
        neighbour.Group.Panels.Add(panel);
        return panel;
    }
}
