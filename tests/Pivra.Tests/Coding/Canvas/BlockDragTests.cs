/*
 * Checks what the canvas does around the drag of a block: when drags open and close an
 * interaction, how many drop checks and saves they cause, and how a block held at the edge scrolls
 * the camera. TestDrag takes the place of fingers, so that a test decides when each drag begins,
 * moves and ends. The constructor adds a block and notes each change of interaction, and Steps
 * reads the counters.
 */
using System.Numerics;
using Modules.SnapSystem;
using Programming;

namespace Pivra.Tests.Coding.Canvas;

public sealed class BlockDragTests : CanvasTest
{
    private readonly List<string> changes = [];
    private readonly ISnapBlock block;

    public BlockDragTests()
    {
        block = AddBlock(0, 0);
        // No interaction shows as a blank: " > BlockDragInteraction" is a start from nothing,
        // "BlockDragInteraction > " an end with no successor.
        InteractionLifespan.RegisterOnLifespanChanged((old, next) => changes.Add($"{old?.GetType().Name} > {next?.GetType().Name}"));
    }

    private static (int Checks, int Saves) Steps => (UndoRedoListener.Instance.DropChecks, CanvasHandler.Instance.CurrentProject.CanvasSaves);

    [Fact]
    public void AllFingersMakeOneInteraction()
    {
        var (one, other) = (TestDrag.Begin(block), TestDrag.Begin(AddBlock(3, 0)));
        Assert.Equal((true, false), (SnapSystemFacade.Instance.IsBlockDraggingAllowed, SnapSystemFacade.Instance.IsSingleTappingAllowed));

        one.ForceEndProcess();
        // One finger is still dragging, so nothing may be checked or saved yet.
        Assert.Equal((0, 0), Steps);
        other.ForceEndProcess();

        Assert.Equal((1, 1), Steps);
        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > "], changes);
    }

    [Fact]
    public void EndedFromOutsideItIsOneStepToo()
    {
        TestDrag.Begin(block);
        TestDrag.Begin(AddBlock(3, 0));

        // Another interaction takes over while both drags are active, which has to end them
        // together as one step.
        InteractionLifespan.SetInteraction(new DuplicationInteraction(null, null));

        Assert.False(SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged);
        Assert.Equal((1, 1), Steps);
        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > DuplicationInteraction"], changes);
    }

    [Fact]
    public void ItStopsACameraThatIsStillMoving()
    {
        Camera.AnimateCameraTo(new Vector3(5, 0, 0), 12, 0.7f);
        World.StepSeconds(0.6);

        var drag = TestDrag.Begin(block);
        Assert.IsType<BlockDragInteraction>(InteractionLifespan.CurrentInteraction);
        Assert.False(Camera.IsAnimating);

        drag.ForceEndProcess();
        // The animation had 0.1 seconds left, so it would have reached zoom 12 by now if the drag
        // hadn't ended it.
        World.StepSeconds(0.75);
        Assert.Equal((1, 1), Steps);
        Assert.Equal(10, Camera.CurrentZoom);
    }

    /// <summary>
    /// The speeds are pixels per second. They grow towards the edge: 48 pixels from the right gives
    /// 375, the edge itself 750. In the corner both directions share that limit, as 636 and 397.5
    /// together make a speed of 750.
    /// </summary>
    [Theory]
    [InlineData(640, 400, 0, 0)]
    [InlineData(1180, 64, 0, 0)]
    [InlineData(1280, 400, 750, 0)]
    [InlineData(1232, 400, 375, 0)]
    [InlineData(640, 0, 0, -750)]
    [InlineData(0, 800, -636, 397.5)]
    public void HeldAtTheEdgeABlockMovesTheCanvasOn(float x, float y, float speedX, float speedY)
    {
        var drag = TestDrag.Begin(block);
        drag.MoveTo(new Vector2(x, y));
        World.Step(9);

        var pixels = Camera.CurrentPosition / Camera.PixelsToWorld;
        // Ten frames of a 60th of a second make a sixth of a second, so a speed of 750 moves the
        // canvas 125 pixels.
        Assert.Equal(speedX / 6, pixels.X, 0.1);
        Assert.Equal(speedY / 6, pixels.Y, 0.1);
        // The first move is the test's own. The other ten come from the scrolling, which refreshes
        // the drag because the canvas slides under a block held still.
        Assert.Equal(speedX == 0 && speedY == 0 ? 1 : 11, drag.Moves);

        drag.ForceEndProcess();
        World.Step();
        var place = Camera.CurrentPosition;
        World.Step(10);
        Assert.Equal(place, Camera.CurrentPosition);
    }

    [Fact]
    public void OverThePaletteTheCanvasRests()
    {
        // Creating the palette is enough, as its constructor makes it the current one. It covers
        // the lowest 160 of 800 pixels, so a block at height 10 is over it, where the canvas would
        // otherwise scroll.
        _ = new Palette();
        TestDrag.Begin(block).MoveTo(new Vector2(640, 10));
        World.Step(5);

        Assert.Equal(Vector3.Zero, Camera.CurrentPosition);
    }

    private sealed class Palette : PaletteManager
    {
        public Palette() => Instance = this;

        public override float PaletteHeightPct => 0.2f;
    }
}
