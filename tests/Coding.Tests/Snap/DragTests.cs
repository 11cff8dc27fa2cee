/*
 * Tests dragging on two levels. The first tests ask a DragProcess directly for its best snap
 * candidate, while the others send mouse or finger events through World and look at the outcome.
 * Seen and Ghost give positions in hundredths of a world unit, Strip shows what is really
 * connected, and Sounds tells in order how each drag began and ended.
 */
using System.Numerics;
using Engine.Input;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;

namespace Coding.Tests.Snap;

public sealed class DragTests : DragTest
{
    private readonly TestBlock start = TestBlock.Start("Start");
    private readonly TestBlock a = TestBlock.Step("A");
    private readonly TestBlock b = TestBlock.Step("B");
    private readonly TestBlock c = TestBlock.Step("C");
    private readonly TestBlock loop = TestBlock.Loop("Loop");

    /// <summary>
    /// Start's exit already meets A's entry at offset zero, so x and y are the distances
    /// themselves. Each axis has its own limit, 0.8 across and 0.7 up or down, both still included:
    /// (0.8, -0.7) snaps although it is more than 1 away in a straight line.
    /// </summary>
    [Theory]
    [InlineData(0.8f, -0.7f, true)]
    [InlineData(-0.8f, 0.7f, true)]
    [InlineData(0.81f, 0, false)]
    [InlineData(0, -0.71f, false)]
    public void Blocks_snap_within_the_limit_on_each_axis(float x, float y, bool snaps)
    {
        Show(-1.5f, 0, start);
        Show(0, 0, a);
        var drag = new DragProcess(SnapModelLogic.PickUp(a), Canvas.GetAllSnapBlocks(), Vector2.Zero);

        drag.ComputeBestCandidate(new Vector2(x, y));

        Assert.Equal(snaps ? start.Out : null, drag.CurrentlyValidatedCandidate?.MainPair.Placed);
    }

    [Fact]
    public void The_nearest_place_wins_and_among_equally_near_ones_the_first_block()
    {
        Show(-1.5f, 0.5f, b);
        Show(-1.5f, -0.5f, start);
        Show(0, 0, a);
        var drag = new DragProcess(SnapModelLogic.PickUp(a), Canvas.GetAllSnapBlocks(), Vector2.Zero);

        // At 0 both places are 0.5 away and B wins, having been shown first. At -0.1 it is 0.6
        // against 0.4, so Start wins. Back at 0 B wins again, which shows that the previous
        // candidate has no advantage.
        Assert.Equal([b.Out, start.Out, b.Out], new[] { 0, -0.1f, 0 }.Select(y =>
        {
            drag.ComputeBestCandidate(new Vector2(0, y));
            return drag.CurrentlyValidatedCandidate!.MainPair.Placed;
        }));
    }

    [Fact]
    public void A_preview_makes_room_and_takes_it_back()
    {
        Show(-4, 0, start, loop, b);
        Show(0, 2, a, c);
        Assert.Equal((-50, 0), Seen(b));

        World.PressMouse(Pixel(0, 2));
        World.MoveMouse(Pixel(-2, 0.3f));
        Assert.Equal(((-200, 30), (-50, 30)), (Seen(a), Seen(c)));
        Assert.Equal(((-225, 0), (-75, 0)), (Ghost(a), Ghost(c)));
        // The loop stretches by 150 to take in two steps, pushing B from -50 to 100.
        Assert.Equal((100, 0), Seen(b));
        // The preview moves only what is seen; the connections stay as they were until the
        // release.
        Assert.Equal("Start → Loop() → B", start.Strip());

        // One unit above the place is beyond the vertical limit of 0.7, so the ghosts go and B
        // moves back.
        World.MoveMouse(Pixel(-2, 1));
        Assert.Equal((null, (-50, 0)), (Ghost(a), Seen(b)));

        World.MoveMouse(Pixel(-2, 0.3f));
        World.ReleaseMouse(Pixel(-2, 0.3f));
        Assert.Equal("Start → Loop(A → C) → B", start.Strip());
        // The blocks land exactly where their ghosts were.
        Assert.Equal(((-225, 0), (-75, 0), (100, 0)), (Seen(a), Seen(c), Seen(b)));
        Assert.Null(Ghost(a));
        Assert.Equal(["Grab", "Snap"], Sounds);
    }

    [Fact]
    public void Picking_up_closes_the_gap()
    {
        Show(-4, 0, start, loop, b);
        Show(-2, 2, a, c);
        World.Drag(Pixel(-2, 2), Pixel(-2, 0.1f));
        Assert.Equal((100, 0), Seen(b));

        // Grips C, seen at -75, and pulls it out alone. B returns to -50, as a loop with one step
        // is as wide as an empty one.
        World.Drag(Pixel(-0.75f, 0), Pixel(3, -2));
        Assert.Equal("Start → Loop(A) → B", start.Strip());
        Assert.Equal(((300, -200), (-50, 0)), (Seen(c), Seen(b)));
        Assert.Equal(["Grab", "Snap", "Grab", "Drop"], Sounds);
    }

    [Fact]
    public void A_tap_is_no_drag()
    {
        Show(0, 0, a);
        a.DragEnabled = false;
        // The same short drag counts as a tap while dragging is disabled, and below, once enabled,
        // moves the block by 30 without another tap.
        World.Drag(Pixel(0, 0), Pixel(0.3f, 0));
        Assert.Equal((1, (0, 0)), (a.Taps, Seen(a)));

        a.DragEnabled = true;
        World.Drag(Pixel(0, 0), Pixel(0.3f, 0));
        Assert.Equal((1, (30, 0)), (a.Taps, Seen(a)));
    }

    [Fact]
    public void What_is_deleted_in_the_hand_snaps_to_nothing()
    {
        Show(-4, 0, start);
        Show(0, 2, a, c);
        World.PressMouse(Pixel(0, 2));
        // Only 0.1 from Start's exit at -2.5, so there is a place to snap to when the blocks are
        // deleted.
        World.MoveMouse(Pixel(-2.4f, 0));

        Canvas.DeleteSnapBlock(a);
        Canvas.DeleteSnapBlock(c);
        // No release is sent: the drag has to end by itself once its blocks are gone.
        World.Step();

        Assert.Equal("Start", start.Strip());
        Assert.False(Canvas.AnyBlocksDragged);
    }

    [Fact]
    public void Fingers_dont_take_or_join_what_another_has_changed()
    {
        Show(-4, 0, start);
        Show(0, 2, a, c);
        Show(0, -2, b);
        Touch(InputRecord.FingerDown(1, Pixel(0, 2)));
        Touch(InputRecord.FingerMoved(1, Pixel(-2.4f, 0.4f)));
        Touch(InputRecord.FingerDown(2, Pixel(0, -2)));
        Touch(InputRecord.FingerMoved(2, Pixel(-2.4f, -0.1f)));
        Assert.Equal(2, Canvas.ActiveDragProcesses.Count);

        // B takes the place after Start, the one that finger 1 is also hovering at with A and C.
        Touch(InputRecord.FingerUp(2, Pixel(-2.4f, -0.1f)));
        Assert.Equal("Start → B", start.Strip());

        // Presses on C, which hangs 1.5 to the right of A and is thus already held by finger 1.
        // Finger 3 gets nothing, hence only two "Grab" sounds.
        Touch(InputRecord.FingerDown(3, Pixel(-0.9f, 0.4f)));
        Touch(InputRecord.FingerMoved(3, Pixel(3, 3)));
        Touch(InputRecord.FingerUp(1, Pixel(-2.4f, 0.4f)), InputRecord.FingerUp(3, Pixel(3, 3)));
        Assert.Equal(("Start → B", "A → C"), (start.Strip(), a.Strip()));
        Assert.Equal(["Grab", "Grab", "Snap", "Drop"], Sounds);
    }

    [Fact]
    public void A_second_finger_on_a_dragged_block_does_not_push_it_aside()
    {
        Show(0, 0, a);
        Touch(InputRecord.FingerDown(1, Pixel(-0.3f, 0)));
        Touch(InputRecord.FingerMoved(1, Pixel(-0.3f, 1)));
        // Touches the held block 0.7 to the right of the first finger. Had the block changed its
        // grip, it would not end at x 0.
        Touch(InputRecord.FingerDown(2, Pixel(0.4f, 1)), InputRecord.FingerUp(2, Pixel(0.4f, 1)));
        Touch(InputRecord.FingerMoved(1, Pixel(-0.3f, 2)));

        Assert.Equal((0, 200), Seen(a));
    }
}
