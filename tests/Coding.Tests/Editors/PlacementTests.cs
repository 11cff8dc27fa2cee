/*
 * Checks where an editor appears relative to its value, and when the view has to move to make
 * room. Pixels given to Aim count from the lower left, while Board counts from the upper left.
 * Most tests end in AssertOnScreenBesideLiteral, which demands that the board is wholly on screen,
 * that its tip meets the literal and that it does not cover it. The last one shows an editor at a
 * fixed point with no literal.
 */
using System.Numerics;
using Engine.Input;
using Engine.Platform;
using Programming;

namespace Coding.Tests.Editors;

public sealed class PlacementTests : EditorTest
{
    /// <summary>
    /// Low y values are near the bottom edge. At (640, 300) there is too little room below, so the
    /// editor goes to the right, and at (30, 500) it does so because of the left edge. At (1250,
    /// 40) neither side has room and the view must move.
    /// </summary>
    [Theory]
    [InlineData(640, 560, AdornerPosition.Bottom, false)]
    [InlineData(640, 300, AdornerPosition.Right, false)]
    [InlineData(640, 760, AdornerPosition.Bottom, false)]
    [InlineData(30, 500, AdornerPosition.Right, false)]
    [InlineData(1250, 560, AdornerPosition.Bottom, true)]
    [InlineData(640, 40, AdornerPosition.Right, true)]
    [InlineData(1250, 40, AdornerPosition.Right, true)]
    [InlineData(110, 770, AdornerPosition.Bottom, true)]
    public void It_opens_where_there_is_room_and_moves_the_view_only_if_it_must(float x, float y, AdornerPosition side, bool moves)
    {
        var block = BlockWith(ValueFlavourType.Rotation);
        Put(block);
        Aim(block.Parameters[0], new Vector2(x, y));
        // Aim places the block and comes first, so a later difference can only stem from opening
        // the editor. That is why EditValue, which does both in one go, is not used.
        var before = CameraManager.Instance.CurrentPosition;

        Literal.OnPointerClick(new(null));
        World.StepSeconds(1);

        AssertOnScreenBesideLiteral();
        Assert.Equal((side == AdornerPosition.Bottom, moves), (Container.TopTriangleTransform.Object.ActiveSelf, CameraManager.Instance.CurrentPosition != before));
    }

    [Fact]
    public void A_block_wider_than_the_screen_does_not_take_its_editor_out_of_sight()
    {
        var (loop, inside) = (Instruction("CountLoop"), Enumerable.Range(0, 20).Select(_ => Instruction("WaitForTime")).ToArray<IBlock>());
        // The twenty blocks are joined into one strip first, so snapping the first of them into
        // the loop's lane brings the rest along and stretches the loop.
        Join(inside);
        Snap(inside[0], loop, BlockModelFactory.GetInnerStartSnapPointName(0));

        EditValue(loop, at: new Vector2(1200, 300));

        AssertOnScreenBesideLiteral();
    }

    [Fact]
    public void A_view_that_still_glides_stops_for_it()
    {
        var block = BlockWith(ValueFlavourType.Percentage);
        Put(block);
        Aim(block.Parameters[0]);
        World.MoveMouse(new Vector2(200, 500));
        World.TurnWheel(-2);
        // Five frames after the wheel turn the view is still moving, and the editor is opened in
        // the midst of that.
        World.Step(5);

        Literal.OnPointerClick(new(null));
        World.StepSeconds(1);

        AssertOnScreenBesideLiteral();
    }

    [Fact]
    public void It_stays_beside_its_value_through_a_switch_and_a_new_window_size()
    {
        EditValue(BlockWith(ValueFlavourType.Percentage), at: new Vector2(900, 330));
        // Board is measured anew on each read, so the height is kept here to compare after
        // switching there and back.
        var sliderHeight = Board.Height;
        Switch();
        AssertOnScreenBesideLiteral();
        Switch();
        AssertOnScreenBesideLiteral();
        Assert.Equal(sliderHeight, Board.Height, 0.01f);

        // The value was aimed at x = 900, which is beyond the new width of 800.
        World.Screen = new Screen(800, 700, 96);
        World.StepSeconds(1);
        AssertOnScreenBesideLiteral();
    }

    [Fact]
    public void At_a_fixed_place_it_shrinks_to_the_room_below_and_its_tip_stays()
    {
        var view = AdornerViewFactory.Instance.CreateAdornerView(
            null, null, "Red", ParameterValueType.String, ValueFlavour.Plain, [AdornerViewFactory.AdornerViewType.ColorCategory], usePaging: false);

        view.ShowAllAdorners(null, [new AdornerPanInformation(new Vector2(1240, 200), AdornerPosition.Bottom)]);
        Settle();

        // The point lies 200 pixels above the lower edge, so the scaled height must come to
        // exactly that. Sideways the board is pushed back inside the right edge while its tip
        // stays at 1240.
        Assert.Equal(200, view.RectTransform.Height * view.Transform.AccumulatedScale.Y, 0.01f);
        Assert.Equal(1240, view.TopTriangleTransform.Position.X, 0.01f);
        Assert.InRange(Board.XMax, 1270, 1280);
    }
}
