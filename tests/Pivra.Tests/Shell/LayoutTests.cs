/*
 * Checks how a grid places its tiles, moves them one after another when their order changes, and
 * how a drawer animates its height. Setup lays out the first tiles; Reorder then compares the
 * sibling order with what the grid knew.
 */
using System.Numerics;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class LayoutTests : ShellTest
{
    private readonly CGridLayout grid;

    public LayoutTests() => grid = OnCanvas(canvas => Square<CGridLayout>(canvas, setUp: made => made.CellSize = new Vector2(200, 100)));

    [Fact]
    public void A_grid_closes_a_gap_one_element_after_another()
    {
        var tiles = AddTiles(7);
        grid.Setup();
        // Columns start at 100, 350 and 600 and rows are 150 apart, so the seventh tile is alone
        // in the third row, at -300, and three rows make 450.
        Assert.Equal(new Vector2(100, -300), tiles[6].RectTransform.AnchoredPosition);
        Assert.Equal(450, grid.RectTransform.Height);

        World.Destroy(tiles[2].Object);
        grid.Reorder(immediate: false);
        World.StepSeconds(0.08);
        Assert.Equal(4, grid.AmountOfReordering);
        // Four tiles have to move, but after 0.08 s only the first two have left their places.
        // Tile 3 goes right to the end of the row above and tile 4 goes left, hence the opposite
        // tilts.
        Assert.Equal([tiles[3], tiles[4]], tiles.Where(tile => tile.RectTransform.AnchoredPosition != tile.CurrentPosition));
        Assert.True(tiles[3].Transform.LocalRotation.Z < 0 && tiles[4].Transform.LocalRotation.Z > 0);

        Assert.True(World.StepUntil(() => !grid.IsReordering, seconds: 1.3));
        Assert.Equal((new Vector2(600, 0), Quaternion.Identity), (tiles[3].RectTransform.AnchoredPosition, tiles[3].Transform.LocalRotation));
        Assert.Equal(300, grid.RectTransform.Height);
    }

    [Fact]
    public void A_new_element_is_in_its_cell_at_once_while_the_others_make_room_from_the_end()
    {
        var tiles = AddTiles(4);
        grid.Setup();

        var newcomer = AddTiles(1)[0];
        newcomer.Transform.SiblingIndex = 1;
        grid.Reorder(immediate: false);
        World.Step();

        // Index 1 is the second column, at 350. Tiles 1 to 3 must shift, and the last goes first
        // so that room opens from the end.
        Assert.Equal(new Vector2(350, 0), newcomer.RectTransform.AnchoredPosition);
        Assert.Equal([tiles[3]], tiles.Where(tile => tile.RectTransform.AnchoredPosition != tile.CurrentPosition));
    }

    [Fact]
    public void Several_new_elements_are_all_in_their_cells_at_once_and_a_move_that_is_cut_short_ends_in_its_own()
    {
        var old = AddTiles(1)[0];
        grid.Setup();
        var newcomers = AddTiles(2);
        old.Transform.SiblingIndex = 2;

        grid.Reorder(immediate: false);
        Assert.Equal([100, 350], newcomers.Select(tile => tile.RectTransform.AnchoredPosition.X));
        Assert.True(grid.IsReordering);

        // Switching the grid off ends the move at its goal, the third column, not where it was
        // interrupted.
        grid.Object.SetActive(false);
        Assert.Equal((false, 600), (grid.IsReordering, old.RectTransform.AnchoredPosition.X));
    }

    [Fact]
    public void A_height_expands_in_its_time_and_takes_no_other_order_meanwhile()
    {
        var drawer = Square<RectTransformAnimationController>(grid);

        drawer.Expand(immediate: false);
        World.StepSeconds(0.48);
        drawer.Collapse(immediate: true);
        // Halfway between 300 and 800 is 550; the immediate collapse was ignored because the
        // expansion was still running.
        Assert.Equal(550, drawer.RectTransform.Height, 15f);

        World.StepSeconds(0.6);
        Assert.Equal(800, drawer.RectTransform.Height);
        drawer.Collapse(immediate: true);
        Assert.Equal(300, drawer.RectTransform.Height);
    }

    private GridLayoutElement[] AddTiles(int count) =>
        [.. Enumerable.Range(0, count).Select(_ => Square<GridLayoutElement>(grid, setUp: tile => tile.TiltAngle = 10))];
}
