using Cardboard;

namespace Halix;

public static class SideDrawers
{
    /// <summary>Where what is in a room begins, under its <see cref="Heading"/>.</summary>
    public const float BelowHeading = 52;

    private const float TongueWidth = Sizes.Button + 2 * Sizes.Gap;

    /// <summary>How far boards reach under their neighbour, or out of the screen, so that no corner shows.</summary>
    private const float Tucked = 24;

    /// <summary>A board behind the right edge of the screen, of which only a tongue with two tabs shows until one is tapped.</summary>
    public static SideDrawer SideDrawer(this Component canvas, string name, Sign primary, Sign secondary, float width = 480)
    {
        var root = canvas.Place(name).Stretch();
        var shade = root.Shade().With<Button>();
        var dimming = shade.Fade();
        dimming.BlockRaycastWhenVisible = true;

        var frame = root.Place("Panel").AlongRight(width);
        var drawer = frame.Place("Drawer").Stretch();
        var tongue = drawer.Board("Tabs").TopLeft(left: -TongueWidth, top: 40, width: TongueWidth + Tucked)
            .Column(Sizes.Gap, Border.All(Sizes.Gap) with { Bottom = Sizes.Gap + Sizes.Cut + 4 }, across: Align.Start).HugHeight();
        var upperTab = tongue.Button("Primary", primary);
        var lowerTab = tongue.Button("Secondary", secondary, Paints.Purple);
        var board = drawer.Board("Board").Stretch(right: -Tucked, top: Sizes.Gap, bottom: Sizes.Gap);
        var (upperRoom, lowerRoom) = (board.Room("PrimaryContent"), board.Room("SecondaryContent"));

        var sliding = drawer.Slide(fromX: width);
        sliding.Reset(isReverse: false);
        var panel = frame.Panel<UIRightSidePanel>(made =>
        {
            (made.PrimaryTab, made.PrimaryTabIcon) = (upperTab, upperTab.Face().Sign!);
            (made.SecondaryTab, made.SecondaryTabIcon) = (lowerTab, lowerTab.Face().Sign!);
            (made.PrimaryDefaultTarget, made.SecondaryDefaultTarget) = (upperRoom.Object, lowerRoom.Object);
            made.OverlayButton = shade;
            made.ShowHideModifier = sliding;
            made.CloseIcon = canvas.World.Sprite(Sign.Close);
        }).VisibleAtStart().ShownBy(frame.Slide(fromX: TongueWidth + Tucked));

        var group = root.Panel<UISidePanels>(made => (made.Panels, made.BackgroundOverlay) = ([panel], dimming)).VisibleAtStart();
        return new SideDrawer(group, panel, upperRoom, lowerRoom);
    }

    /// <summary>A further room on its board, for <see cref="UIRightSidePanel.SwitchPanel"/>.</summary>
    public static RectTransform Room(this SideDrawer drawer, string name) => ((RectTransform)drawer.Primary.Parent!).Room(name);

    public static Label Heading(RectTransform room) => room.Place("Top").AlongTop(height: 0, top: 12).OutOfLine().TapedHeading("");

    private static RectTransform Room(this RectTransform board, string name) =>
        board.Place(name).Stretch(left: Sizes.Wide, right: Sizes.Wide + Tucked, top: Sizes.Wide, bottom: Sizes.Wide + Sizes.Cut).Inactive();
}
