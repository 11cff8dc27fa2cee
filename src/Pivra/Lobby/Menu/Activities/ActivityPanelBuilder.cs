/*
 * Builds the row of activity tiles: a root as large as its parent, in it a line with twine and two
 * pins, and in that the padded row that takes the tiles. The panel sits on the root but switches
 * only the line, so hiding the row leaves the panel's own object active.
 */
using Cardboard;

namespace Halix;

public static class ActivityPanelBuilder
{
    /// <summary>A line across all of its parent, on which the tiles hang.</summary>
    public static UIActivityPanel Build(Component parent)
    {
        var root = parent.Place("Activities").Stretch();
        var shown = root.Place("Line").Across(height: ActivityTileBuilder.Height, y: 14);
        shown.Tiled("Menu/Twine").AlongTop(height: 12, top: -14, left: 12, right: 12);
        shown.Picture("Menu/Pin").TopLeft(left: 2, top: -26);
        shown.Picture("Menu/Pin").TopRight(right: 2, top: -26);
        var row = shown.Place("Row").Stretch(left: 40, right: 40).Row(spacing: 40, along: Align.Center, across: Align.Start);

        return root.With<UIActivityPanel>(panel =>
        {
            (panel.ActivityButtonTemplate, panel.GreyscaleMaterial) = (ActivityTileBuilder.Tile, Greying.Grey());
            (panel.ActivitiesRootObject, panel.Content, panel.LayoutGroup) = (shown.Object, row, row.GetComponent<LayoutGroup>()!);
        });
    }
}
