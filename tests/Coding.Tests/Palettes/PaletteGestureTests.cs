/*
 * Plays mouse, finger and wheel input on the strip and checks whether it takes a block out,
 * scrolls or does nothing. Positions are screen pixels with y growing upwards, mostly given
 * relative to a block's grip. The outcome is read from the blocks on the canvas, the strip's
 * scroll position, the undo steps and the current interaction, which must be null once a gesture
 * is over.
 */
using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Programming;

namespace Coding.Tests.Palettes;

/// <summary>The motors' tab is open, which is much wider than the screen.</summary>
public sealed class PaletteGestureTests : PaletteTest
{
    private const string Motor = "DrivebaseBothSpeedTank";

    /// <summary>
    /// The test framework makes a new instance for each case, so each starts with one Start block
    /// on the canvas. Counts of blocks below include it: 1 means that nothing was taken.
    /// </summary>
    public PaletteGestureTests()
    {
        OpenWith(ThreeTabs);
        Choose("B");
    }

    [Fact]
    public void A_block_is_under_the_pointer_at_once_and_snaps_and_dropped_back_it_is_gone()
    {
        var told = new List<string>();
        Manager.OnBlockDraggedOntoCanvas += told.Add;
        var pointer = PointOn(Motor) + new Vector2(0, 20);
        World.PressMouse(PointOn(Motor));
        World.MoveMouse(pointer);
        Assert.True(BlockOf(Motor).ViewEngineObject!.GetComponent<RectTransform>()!.ContainsScreenPoint(pointer, CameraManager.Instance.ProgrammingCamera));
        Assert.True(BlockOf(Motor).ViewEngineObject!.Transform.IsBelow(PaletteCanvas.Instance.Transform));
        var body = BlockOf(Motor).ViewEngineObject!.GetComponentInChildren<BlockViewBackgroundHandler>()!;
        // Equal scales mean that the block does not change its size as it leaves its slot.
        Assert.Equal(View(Motor).Transform.AccumulatedScale.X, body.Transform.AccumulatedScale.X, 1e-6);
        Assert.StartsWith(Motor, Assert.Single(told));

        // The drop is near the Start block, not on it, so the single strip expected below proves
        // the snapping.
        var besideStart = Grip(BlockOf("Start")) + new Vector2(260, -40);
        World.MoveMouse(besideStart);
        World.ReleaseMouse(besideStart);
        World.StepSeconds(0.5);
        Assert.Equal(("Start " + Motor, (1, 0)), (Strips, Steps));

        // Dropped on its own slot, the block disappears without adding an undo step.
        Take(Motor, PointOn(Motor));
        Assert.Equal((2, (1, 0), null), (Blocks.Count, Steps, InteractionLifespan.CurrentInteraction));
    }

    /// <summary>
    /// Among short drags the steeper ones take the block: 30 up against 25 sideways does, 25
    /// against 30 scrolls. The last case goes mostly sideways but ends above the palette, and that
    /// takes the block as well.
    /// </summary>
    [Theory]
    [InlineData(0, 15, true)]
    [InlineData(-25, 30, true)]
    [InlineData(-30, 25, false)]
    [InlineData(-300, 0, false)]
    [InlineData(-30, -40, false)]
    [InlineData(-400, 250, true)]
    public void Upwards_or_out_of_the_palette_takes_the_block_and_sideways_scrolls(float right, float up, bool takesOut)
    {
        var grip = PointOn(Motor);
        World.PressMouse(grip);
        // Both moves lie on one line from the grip, so the direction is the same in each.
        World.MoveMouse(grip + (new Vector2(right, up) * 0.9f));
        World.MoveMouse(grip + new Vector2(right, up));

        // The first block is the Start block that the project came with.
        Assert.Equal(takesOut ? [Motor] : [], Blocks.Skip(1).Select(block => block.Definition.TypeName));
        Assert.Equal(!takesOut, Strip.IsDragged && Strip.HorizontalNormalizedPosition > 1e-4);
    }

    [Fact]
    public void Where_all_blocks_fit_any_drag_takes_one_but_none_from_beside_them()
    {
        Choose("A");
        // This drag begins to the right of the three blocks, where the palette has nothing to
        // take.
        World.Drag(new Vector2(900, 60), new Vector2(900, 100), new Vector2(900, 400));
        Assert.Single(Blocks);
        Assert.Null(Strip.SetHorizontalNormalizedPosition(View("End").RectTransform));

        // Flicked out of the window between two frames.
        World.Drag(PointOn("End"), PointOn("End") with { Y = -300 });
        Assert.Equal((1, null), (Blocks.Count, InteractionLifespan.CurrentInteraction));

        // The same sideways pull would scroll in tab B; here there is nothing to scroll, so it
        // takes the block.
        World.PressMouse(PointOn("End"));
        World.MoveMouse(PointOn("End") + new Vector2(30, 0));
        Assert.Equal(2, Blocks.Count);
    }

    [Fact]
    public void A_second_finger_takes_nothing()
    {
        var (first, second) = (PointOn(Motor), PointOn("DrivebaseBothSpeedSteering"));
        Play(InputRecord.FingerDown(1, first), InputRecord.FingerMoved(1, first - new Vector2(30, 0)));
        // Alone, 40 pixels upwards would take a block out. The first finger is already scrolling,
        // so the second is ignored and the scroll goes on.
        Play(InputRecord.FingerDown(2, second), InputRecord.FingerMoved(2, second + new Vector2(0, 40)), InputRecord.FingerUp(2, second));

        Assert.Equal((1, true), (Blocks.Count, Strip.IsDragged));
    }

    [Fact]
    public void A_palette_that_changes_under_the_finger_can_be_used_afterwards()
    {
        var grip = PointOn(Motor);
        Play(InputRecord.FingerDown(1, grip), InputRecord.FingerMoved(1, grip - new Vector2(30, 0)));
        // The tab is refreshed while the finger still holds a block of it, so the release may
        // reach a view that is no longer there. The strip must not stay dragged after that.
        State.UpdateActiveTab();
        World.Step();
        Play(InputRecord.FingerUp(1, grip));

        Take(Motor, new Vector2(900, 400));
        Assert.Equal((2, false), (Blocks.Count, Strip.IsDragged));
    }

    [Fact]
    public void The_wheel_scrolls_without_zooming_and_the_tab_remembers_how_far()
    {
        var zoom = CameraManager.Instance.CurrentZoom;
        World.MoveMouse(PointOn(Motor));
        World.TurnWheel(-3);
        // Four seconds let the scrolling run out, so that the position noted next is final.
        World.StepSeconds(4);
        var position = Strip.HorizontalNormalizedPosition;
        // A position away from both ends is needed: at 0 or 1, a tab that forgot its place could
        // pass by chance.
        Assert.InRange(position, 0.1, 0.9);
        Assert.Equal(zoom, CameraManager.Instance.CurrentZoom);

        Choose("A");
        Choose("B");
        Assert.Equal(position, Strip.HorizontalNormalizedPosition, 1e-3);
    }

    [Theory]
    [InlineData(0, -1, true)]
    [InlineData(0, 1, false)]
    [InlineData(1, 0, true)]
    [InlineData(-1, 0, false)]
    public void Down_and_to_the_right_the_wheel_leads_on(float x, float y, bool leadsOn)
    {
        World.MoveMouse(PointOn(Motor));
        // From the middle there is room both ways, so a wrong direction cannot hide behind an end
        // of the strip.
        Strip.HorizontalNormalizedPosition = 0.5f;

        World.Input.Push(InputRecord.WheelTurned(new Vector2(x, y)));
        World.StepSeconds(0.1);

        Assert.Equal(leadsOn, Strip.HorizontalNormalizedPosition > 0.5f);
    }

    /// <summary>
    /// Coming from the start, the block enters at the right and its right edge is measured; coming
    /// from the end, its left edge stops 50 from the border.
    /// </summary>
    [Theory]
    [InlineData(0, 1998)]
    [InlineData(1, 50)]
    public void A_block_is_scrolled_into_view_with_a_margin(float position, float nearEdge)
    {
        var slot = View("DrivebasePortASpeedPosition").RectTransform;
        Strip.HorizontalNormalizedPosition = position;
        Strip.StartRoutine(Strip.SetHorizontalNormalizedPosition(slot)!);
        World.StepSeconds(0.3);

        var left = Strip.Content!.AnchoredPosition.X + slot.OffsetMin.X;
        Assert.Equal(nearEdge, position == 0 ? left + slot.Width : left, 0.1);
        // Null means that there is nothing to scroll, as the block is now in view.
        Assert.Null(Strip.SetHorizontalNormalizedPosition(slot));
    }

    [Fact]
    [MayLog("EngineLogListener")]
    public void A_tap_runs_the_action_once_a_frame_and_a_scroll_or_an_error_does_not_count()
    {
        var action = new Failing();
        var view = View(Motor);
        view.SpecialAction = action;
        var grip = PointOn(Motor);
        // Pressed and released over the strip, but with a sideways move between, which makes it a
        // scroll and no tap.
        World.Drag(grip, grip - new Vector2(20, 0), grip - new Vector2(30, 0));
        World.StepSeconds(4);
        Assert.Equal(0, action.Clicks);

        // The first call reaches the action and throws. The second, in the same frame, is
        // swallowed, or it would throw here. The tap comes in a later frame and makes the count 2;
        // its exception goes to the log, which is why the test may log and clears the errors.
        Assert.Throws<InvalidOperationException>(() => view.ExecuteSpecialAction(view));
        view.ExecuteSpecialAction(view);
        World.Tap(view);
        Assert.Equal((2, null), (action.Clicks, InteractionLifespan.CurrentInteraction));
        World.Log.ClearErrors();
    }

    private void Play(params ReadOnlySpan<InputRecord> records)
    {
        // A step after each record puts each into a frame of its own.
        foreach (var record in records)
        {
            World.Input.Push(record);
            World.Step();
        }
    }

    private sealed class Failing : PaletteSpecialAction
    {
        public int Clicks { get; private set; }

        /// <summary>
        /// The count goes up while the message is built, so a failed click is counted too.
        /// </summary>
        public override void OnClick(BlockPaletteView blockPaletteView) => throw new InvalidOperationException($"Click {++Clicks} fails.");
    }
}
