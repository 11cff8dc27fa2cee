/*
 * Builds a pager from a clipped window onto a strip of pages, with a foot of buttons and dots
 * below it. Pager wires these parts into one PagingComponent, to which Page then hands each new
 * page. Sizes are left open while building: FitPages, passed to Following, derives them from the
 * window and the strip's child count.
 */
using Cardboard;

namespace Halix;

public static class Pagers
{
    private const float FootHeight = Sizes.Button + Sizes.Gap;

    private static readonly Template Dot = new("Dot", home => home.Picture("DotOff").TakingHits().With<PageDot>());

    /// <summary>Pages as large as it is, over a row of buttons and dots. Its owner calls <c>Setup</c>, and then adds the pages.</summary>
    public static PagingComponent Pager(this Component parent, string name)
    {
        var root = parent.Place(name).Stretch();
        var window = root.Paper("Paper").Stretch(bottom: FootHeight).Area("Pages", Color.Clear).Inset(2).Clipping();
        // Width and cells are zero only until FitPages sets them.
        var strip = window.Place("Strip").AlongLeft(width: 0).Grid(cellWidth: 0, cellHeight: 0);
        window.With<ScrollRectWithEvents>(view =>
        {
            view.Content = strip;
            view.IsVertical = view.HasInertia = false;
            view.ScrollSensitivity = 0;
        });

        var foot = root.Place("Foot").AlongBottom(height: Sizes.Button);
        root.With<PageDotHandlerFactory>(factory => factory.PageDotTemplate = Dot);
        var pager = root.With<PagingComponent>(made =>
        {
            made.PreviousButton = foot.Button("Previous", Sign.Previous).Left().TurningPages().Sounding(EAudioClip.ButtonBack);
            made.NextButton = foot.Button("Next", Sign.Next).Right().TurningPages().Sounding(EAudioClip.ButtonForward);
            // Shares the right end of the foot with Next, so the two overlap if both are active.
            made.OkButton = foot.Button("Ok", Sign.Tick, Paints.Green).Right().Sounding();
            made.PageDotParent = foot.Place("Dots").Center(height: Sizes.LeastTap).Row(along: Align.Center);
            made.PageDotOnFocusSprite = parent.World.Sprite("DotOn");
            made.PageDotExitSprite = parent.World.Sprite("DotOff");
        });
        return pager.Following(() => FitPages(pager, window.RectTransform, strip));
    }

    /// <summary>An empty page after the others.</summary>
    public static RectTransform Page(this PagingComponent pager, string name)
    {
        var page = pager.Place(name);
        pager.AddContent(page);
        return page;
    }

    /// <summary>
    /// With a window 600 wide and three children, the strip becomes 1800 wide and each item 600. An
    /// empty strip still counts as one column, so it stays as wide as the window.
    /// </summary>
    private static void FitPages(PagingComponent pager, RectTransform window, RectTransform strip)
    {
        var pages = strip.GetComponent<GridLayout>()!;
        pages.CellSize = window.Size;
        pages.Columns = Math.Max(1, strip.Children.Count);
        strip.Width = pages.Columns * window.Width;
        pager.SetItemWidth(window.Width);
    }
}
