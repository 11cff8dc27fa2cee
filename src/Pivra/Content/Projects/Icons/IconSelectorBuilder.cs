/*
 * Assembles the sheet on which a project's icon is picked: a clear area around it that takes taps,
 * a scrolling grid of icons and a Done button. Build wires the grid, its controller and the panel
 * together, and hands BuildButton to the controller as the template of a cell. Taps outside and on
 * Done both end in the local Close, which hides the selector with its animation.
 */
using Cardboard;
using Pivra;

namespace Halix;

/// <summary>A sheet of stickers.</summary>
internal static class IconSelectorBuilder
{
    private const float Cell = 80;
    private const int Columns = 4;

    public static UIProjectIconSelector Build(Component parent)
    {
        var root = parent.Place("IconSelector").Stretch();
        var outside = root.Area("Outside", Color.Clear).With<ButtonBehaviour>();
        // Four cells and 40 make a width of 360, seven rows and 64 a height of 624. The list's
        // insets take 60 of that height, so seven rows of 80 fit into the remaining 564 and
        // further ones scroll.
        var sheet = root.Place("Sheet").Right(right: 32, y: -36, width: Columns * Cell + 40, height: 7 * Cell + 64);
        var paper = sheet.Paper("Paper").Stretch();
        var list = paper.Scroller<ScrollView>("Icons").Stretch(top: 36, bottom: 24);
        var icons = list.Content!.Grid(Cell, Cell, columns: Columns).HugHeight();
        paper.TapedHeading("").Saying("Projects.PickIcon");
        var done = paper.ShellButton("Done", Sign.Tick, Paints.Green).BottomRight(right: -20, bottom: -28);

        var controller = icons.With<FreeplayIconController>(made => (made.ToggleGroup, made.ButtonTemplate) = (icons.With<ToggleGroup>(), BuildButton));
        var selector = root.Panel<UIProjectIconSelector>(made => (made.IconController, made.Sheet) = (controller, sheet)).ShownBy(paper.Fade(), paper.Pop());
        outside.OnClick(Close);
        done.OnClick(Close);
        return selector;

        void Close() => selector.Hide(immediate: false);
    }

    private static UIProjectIconButton BuildButton(Component grid)
    {
        var cell = grid.Place("Icon").Sized(Cell, Cell).Pressable(shrinksBy: 0.12f);
        // Hidden at first; UIProjectIconButton switches it along with the toggle.
        var mark = cell.Patch("Selected", Paints.Yellow).Inactive();
        var picture = cell.Picture("Picture", sprite: null).Inset(2);
        var toggle = cell.With<Toggle>().Sounding();
        return cell.With<UIProjectIconButton>(button => (button.IconToggle, button.IconImage, button.SelectedContent) = (toggle, picture, mark.Object));
    }
}
