/*
 * Drives the canvas camera with mouse, wheel, fingers and trackpad, and checks which interaction
 * holds the pointer meanwhile. InteractionLifespan.CurrentInteraction is the shared state: a
 * gesture puts itself there, may take the place of another that allows it, and leaves null behind
 * at its end. Most pans are checked by taking the world point under a pointer before the move and
 * finding it under the pointer's new place afterwards. Zoom values are absolute, starting from 4
 * unless a test calls ZoomTo.
 */
using System.Numerics;
using Engine.Input;
using Programming;

namespace Coding.Tests.Canvases;

public sealed class GestureTests : CanvasTest
{
    [Fact]
    public void The_canvas_follows_the_pointer_that_drags_its_ground()
    {
        // Taken before the press, since the drag changes what lies under every pixel.
        var held = PointUnder(Middle);
        World.PressMouse(Middle);
        World.MoveMouse(Middle + new Vector2(60, 30));
        World.MoveMouse(Middle + new Vector2(200, -80));

        Assert.IsType<PanningInteraction>(InteractionLifespan.CurrentInteraction);
        Assert.Equal(held, PointUnder(Middle + new Vector2(200, -80)), Near);

        World.ReleaseMouse(Middle + new Vector2(200, -80));
        Assert.Null(InteractionLifespan.CurrentInteraction);
        // No animation may be left after the release: the canvas stops where the pointer let go
        // and does not glide on.
        Assert.False(Camera.IsAnimating);
    }

    [Fact]
    public void The_wheel_zooms_within_the_limits()
    {
        World.MoveMouse(Middle);
        World.TurnWheel(-1);
        World.TurnWheel(-1);
        // Two notches ask for 4 + 2 = 6, but the camera goes there over time, so right after them
        // it is still below 5.
        Assert.InRange(Camera.CurrentZoom, 4, 5);
        World.StepSeconds(0.75);
        Assert.Equal(6, Camera.CurrentZoom);

        // Nine notches back from 6 would lead to -3. The zoom stops at its lower limit of 4, and
        // no remainder stays in the offset to be worked off later.
        World.TurnWheel(9);
        World.StepSeconds(0.75);
        Assert.Equal((4, 0), (Camera.CurrentZoom, Camera.TargetZoomOffset));
        Assert.Null(InteractionLifespan.CurrentInteraction);
    }

    [Fact]
    public void The_wheel_can_be_turned_while_the_canvas_is_dragged()
    {
        World.PressMouse(Middle);
        World.MoveMouse(Middle + new Vector2(100, 0));
        World.TurnWheel(-1);
        // Read after the wheel has turned, so that only the movement back by 100 pixels is
        // measured. The scale changes while the zoom is under way, hence the wider tolerance.
        var before = Camera.CurrentPosition.X;
        World.MoveMouse(Middle);
        Assert.Equal(100 * Camera.PixelsToWorld, Camera.CurrentPosition.X - before, 0.01);

        World.ReleaseMouse(Middle);
        World.StepSeconds(0.75);
        Assert.Equal((5, 0, Vector3.Zero), (Camera.CurrentZoom, Camera.TargetZoomOffset, Camera.TargetPositionOffset));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void Two_fingers_zoom_and_the_last_one_pans(int last)
    {
        Camera.ZoomTo(8);
        Touch(InputRecord.FingerDown(1, new Vector2(540, 400)), InputRecord.FingerDown(2, new Vector2(740, 400)));
        for (var spread = 110; spread <= 150; spread += 10)
            Touch(InputRecord.FingerMoved(1, Middle - new Vector2(spread, 0)), InputRecord.FingerMoved(2, Middle + new Vector2(spread, 0)));
        Assert.IsType<ZoomInteraction>(InteractionLifespan.CurrentInteraction);
        // The zoom follows the squares of the finger distances at the start and now, 200 and 300
        // pixels: 50000 / 640000 * 28 is about 2.19, which leaves about 5.81. The steps in between
        // do not add up to anything else.
        Assert.Equal(8 - ((300f * 300 - 200 * 200) / (800 * 800) * 28), Camera.CurrentZoom, 1e-3);

        Vector2[] places = [Middle - new Vector2(150, 0), Middle + new Vector2(150, 0)];
        // With last = 1, finger 2 goes up at places[1] and finger 1 stays at places[0]; with last
        // = 2 it is the other way round.
        Touch(InputRecord.FingerUp(3 - last, places[2 - last]));
        Assert.IsType<PanningInteraction>(InteractionLifespan.CurrentInteraction);
        // Taken only after the other finger is gone, because the pan has to start from the canvas
        // as the pinch left it.
        var held = PointUnder(places[last - 1]);
        Touch(InputRecord.FingerMoved(last, new Vector2(300, 300)));
        Assert.Equal(held, PointUnder(new Vector2(300, 300)), Near);

        Touch(InputRecord.FingerUp(last, new Vector2(300, 300)));
        World.Step();
        Assert.Null(InteractionLifespan.CurrentInteraction);
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(600)]
    public void What_lies_between_the_fingers_stays_at_their_height(int width)
    {
        // The width has to change first, as both the zoom and the point under the fingers are
        // worked out for the current screen.
        World.Screen = World.Screen with { Width = width };
        Camera.ZoomTo(8);
        var (middle, aside) = (new Vector2(width / 2, 650), new Vector2(100, 0));
        var held = PointUnder(middle);
        Touch(InputRecord.FingerDown(1, middle - aside), InputRecord.FingerDown(2, middle + aside));
        // Both fingers move outwards by the same 50 pixels, so their midpoint stays where it was.
        // It lies at height 650, well off the screen's middle, and a zoom around the screen's
        // middle would therefore lose the held point.
        Touch(InputRecord.FingerMoved(1, middle - (aside * 1.5f)), InputRecord.FingerMoved(2, middle + (aside * 1.5f)));

        Assert.InRange(Camera.CurrentZoom, 7, 7.9f);
        Assert.Equal(held, PointUnder(middle), Near);
    }

    /// <summary>A trackpad tells how much its fingers spread, and not where they are.</summary>
    [Theory]
    [InlineData(640)]
    [InlineData(3)]
    public void A_trackpad_zooms_too(float x)
    {
        Camera.ZoomTo(8);
        // The second case puts the pointer three pixels from the left edge, where there is hardly
        // any room beside it; the zoom must come out in the same range.
        World.MoveMouse(new Vector2(x, 400));
        Touch(InputRecord.TrackpadPinched(1.2f));
        Touch(InputRecord.TrackpadPinched(1.2f));
        World.Step();
        Assert.InRange(Camera.CurrentZoom, 6, 7);
    }

    /// <summary>The fingers that stand for a trackpad's lie on the screen, where they could take hold of blocks.</summary>
    [Fact]
    public void A_trackpad_leaves_the_mouse_alone_with_what_it_drags()
    {
        var (held, beside) = (AddBlock(0, 0), AddBlock(1, 1));
        World.MoveMouse(Pixel(0, 0));
        Touch(InputRecord.TrackpadPinched(1.2f));
        World.PressMouse(Pixel(0, 0));
        World.MoveMouse(Pixel(0, 1));
        Touch(InputRecord.TrackpadPinched(1.2f));
        Touch(InputRecord.TrackpadPinched(1.2f));
        World.Step();

        // The held block has followed the mouse from (0, 0) to (0, 1) in spite of the pinches, and
        // its neighbour at (1, 1) has not been moved by them.
        Assert.Equal((new Vector2(0, 1), Vector2.One), (held.View!.GetWorldPosition(), beside.View!.GetWorldPosition()));
    }

    [Fact]
    public void A_pinch_takes_over_from_a_pan()
    {
        Touch(InputRecord.FingerDown(1, Middle));
        Touch(InputRecord.FingerMoved(1, Middle + new Vector2(40, 0)));
        Assert.IsType<PanningInteraction>(InteractionLifespan.CurrentInteraction);

        // The second finger only has to touch, far away in the corner, to turn the pan into a
        // zoom; it needs no movement.
        Touch(InputRecord.FingerDown(2, Vector2.Zero));
        Assert.IsType<ZoomInteraction>(InteractionLifespan.CurrentInteraction);

        // Both fingers go up in one batch, so no pan by a remaining finger may be left over.
        Touch(InputRecord.FingerUp(1, Middle), InputRecord.FingerUp(2, Vector2.Zero));
        World.Step();
        Assert.Null(InteractionLifespan.CurrentInteraction);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_what_may_be_interrupted_gives_way(bool interruptable)
    {
        var current = new Busy(interruptable);
        InteractionLifespan.SetInteraction(current);

        World.Drag(Middle, Middle + new Vector2(100, 0));
        // When interruptable, the drag has replaced the busy interaction and has itself ended by
        // now, so the current one is merely required to be another, null included. Otherwise the
        // same object must still be there, and neither drag nor wheel may move the camera.
        Assert.Equal(interruptable, InteractionLifespan.CurrentInteraction != current);
        Assert.Equal(interruptable ? -1 : 0, Camera.CurrentPosition.X, 1e-3);

        World.TurnWheel(-1);
        Assert.Equal(interruptable, Camera.IsAnimating);
    }

    [Fact]
    public void A_tap_on_the_ground_ends_what_may_be_interrupted()
    {
        InteractionLifespan.SetInteraction(new Busy(interruptable: true));

        World.Click(Middle);
        Assert.Null(InteractionLifespan.CurrentInteraction);
    }

    /// <summary>
    /// Passed to Assert.Equal as its comparison, because points that went through the camera's
    /// arithmetic match only within rounding.
    /// </summary>
    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 1e-3;

    /// <summary>
    /// Does nothing at its beginning or end and never finishes by itself, so whatever changes in a
    /// test comes from how others treat its Interruptable.
    /// </summary>
    private sealed class Busy(bool interruptable) : InteractionLifespan
    {
        public override bool Interruptable => interruptable;

        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }
    }
}
