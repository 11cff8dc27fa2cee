using System.Numerics;
using Coding.Tests.Snap;
using Engine.Input;
using Engine.Input.Events;
using Engine.Ui;
using Modules.SnapSystem;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Canvases;

public sealed class BlockDragTests : CanvasTest
{
    private readonly List<string> changes = [];
    private readonly TestBlock block = TestBlock.Step("Block");
    private readonly TestBlock start = TestBlock.Start("Start");

    public BlockDragTests()
    {
        Show(0, 0, block);
        Show(-3, 2, start);
        InteractionLifespan.RegisterOnLifespanChanged((old, next) => changes.Add($"{old?.GetType().Name} > {next?.GetType().Name}"));
    }

    [Fact]
    public void A_drag_into_a_program_is_one_interaction()
    {
        var (first, loop, after, dragged) = (Instruction("Start"), Instruction("CountLoop"), Instruction("WaitForTime"), Instruction("WaitForTime"));
        Join(first, loop, after);
        Show(first, new Vector2(-6, -1));
        Show(dragged, new Vector2(3, -2));
        var (end, target) = (Point(dragged, "flow_in"), Point(loop, "inner_start_0"));

        var place = dragged.ViewEngineObject!.Transform.Position + new Vector3(0.75f, -0.2f, 0);
        var way = target.VisualPosition - end.VisualPosition + new Vector2(0.4f, -0.3f);
        World.Drag(Pixel(place.X, place.Y), Pixel(place.X + way.X, place.Y + way.Y));

        Assert.Equal(target, end.ConnectedTo);
        Assert.Equal(target.AttachPoint!.Position, end.AttachPoint!.Position, Near);
        Assert.Equal(Point(loop, "flow_out").AttachPoint!.Position, Point(after, "flow_in").AttachPoint!.Position, Near);
        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > "], changes);
    }

    [Theory]
    [InlineData(-0.7f, true)]
    [InlineData(0.7f, true)]
    [InlineData(-0.9f, false)]
    [InlineData(0.9f, false)]
    public void A_loop_closes_around_loose_blocks_where_its_lane_begins(float tooFarRight, bool closes)
    {
        var (first, loop) = (Instruction("WaitForTime"), Instruction("LoopForever"));
        Join(first, Instruction("PlaySound"));
        Show(first, new Vector2(0, 3));
        Show(loop, new Vector2(-4, -1));
        var lane = Point(loop, "inner_start_0");

        var grip = loop.ViewEngineObject!.Transform.Position.AsVector2() + new Vector2(0.2f, -0.9f);
        var place = grip + Point(first, "flow_in").VisualPosition - lane.VisualPosition + new Vector2(tooFarRight, 0);
        World.Drag(Pixel(grip.X, grip.Y), Pixel(place.X, place.Y));

        Assert.Equal(closes, lane.IsConnected);
    }

    [Fact]
    public void A_loose_block_under_the_dropped_one_is_drawn_on_top()
    {
        var (small, large) = (Instruction("WaitForTime"), Instruction("CountLoop"));
        Show(small, new Vector2(3, -2));
        Show(large, new Vector2(3, 2));
        var grip = large.ViewEngineObject!.Transform.Position + new Vector3(0.3f, -0.2f, 0);

        World.Drag(Pixel(grip.X, grip.Y), Pixel(grip.X, grip.Y - 4));
        Assert.Equal(3, large.ViewEngineObject.Transform.Position.X, 0.1);
        Assert.True(small.View!.RootGameObject.Transform.SiblingIndex > large.View!.RootGameObject.Transform.SiblingIndex);
    }

    [Fact]
    public void A_value_dropped_where_it_does_not_fit_is_drawn_on_top()
    {
        var (block, value) = (Instruction("WaitForTrue"), Value("PlusOperator"));
        Show(block, new Vector2(0, 2));
        Show(value, new Vector2(2, 0));
        var grip = value.ViewEngineObject!.Transform.Position + new Vector3(0.75f, -0.3f, 0);

        World.Drag(Pixel(grip.X, grip.Y), Pixel(grip.X - 2.99f, grip.Y + 0.46f));
        Assert.Equal(-0.99, value.ViewEngineObject.Transform.Position.X, 0.1);
        Assert.True(value.View!.RootGameObject.Transform.SiblingIndex > block.View!.RootGameObject.Transform.SiblingIndex);
    }

    [Fact]
    public void All_fingers_make_one_interaction()
    {
        Touch(InputRecord.FingerDown(1, Pixel(0, 0)));
        Touch(InputRecord.FingerMoved(1, Pixel(0, -2)));
        Touch(InputRecord.FingerDown(2, Pixel(-3, 2)));
        Touch(InputRecord.FingerMoved(2, Pixel(3, 2)));
        Assert.Equal((true, false), (SnapSystemFacade.Instance.IsBlockDraggingAllowed, SnapSystemFacade.Instance.IsSingleTappingAllowed));

        Touch(InputRecord.FingerUp(1, Pixel(0, -2)));
        Assert.Single(changes);
        Touch(InputRecord.FingerUp(2, Pixel(3, 2)));

        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > "], changes);
    }

    [Fact]
    public void Ended_from_outside_it_is_one_interaction_and_no_tap()
    {
        World.PressMouse(Pixel(0, 0));
        World.MoveMouse(Pixel(-1.4f, 1.8f));
        InteractionLifespan.SetInteraction(null);
        Assert.Equal("Start → Block", start.Strip());

        World.MoveMouse(Pixel(-1.4f, 2));
        World.ReleaseMouse(Pixel(-1.4f, 2));
        Assert.Equal(0, block.Taps);
        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > "], changes);
    }

    [Fact]
    public void A_block_that_is_deleted_under_the_pointer_is_not_picked_up()
    {
        var deleted = Instruction("WaitForTime");
        Show(deleted, new Vector2(3, -2));
        World.PressMouse(Pixel(3.75f, -2.2f));
        SnapBlockManager.Instance.DeleteSnapBlock(deleted);
        World.MoveMouse(Pixel(2, -1));
        World.ReleaseMouse(Pixel(2, -1));
        Assert.Empty(changes);

        World.Drag(Pixel(0, 0), Pixel(-1.4f, 1.8f));
        Assert.Equal("Start → Block", start.Strip());
    }

    /// <summary>A drag from the palette begins before the pointer has moved over the canvas.</summary>
    [Fact]
    public void It_can_be_ended_before_its_first_move()
    {
        var hits = new List<Hit>();
        World.Views.FindHits(Middle, hits);
        var pointer = new PointerEventData(World.Input.EventSystem) { Position = Middle, Hit = hits[0], PressHit = hits[0] };
        EventKinds.PotentialDrag.Send(block.View!.RootGameObject, pointer);
        EventKinds.BeginDrag.Send(block.View.RootGameObject, pointer);

        InteractionLifespan.SetInteraction(new DuplicationInteraction(null, null));

        Assert.False(SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged);
        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > DuplicationInteraction"], changes);
    }

    [Fact]
    public void A_block_comes_out_of_the_palette_under_the_pointer()
    {
        var inPalette = CanvasHandler.Instance.CurrentCanvasTransform.AddChild<Image>("WaitForTime");
        inPalette.Object.Layer = LayerManager.RenderLayer;
        inPalette.Transform.Position = new Vector3(4, -1.5f, 0);
        inPalette.Object.AddComponent<EventTrigger>().Add(EventKinds.BeginDrag, data => BlockViewFactory.Instance.InitiateBlockDrag(
            ((PointerEventData)data).Position, Instruction("WaitForTime").Definition, (PointerEventData)data));

        World.PressMouse(Pixel(4, -1.5f));
        World.MoveMouse(Pixel(3, 0));
        World.Step(20);
        var made = (IBlock)SnapBlockManager.Instance.GetAllSnapBlocks().Last();
        var area = made.ViewEngineObject!.GetComponent<RectTransform>()!;
        Assert.Equal(new Vector3(3, 0, 0), area.PointToWorld(new Vector3(area.Rect.Center, 0)), Near);

        World.ReleaseMouse(Pixel(-1.4f, 1.8f));
        Assert.Equal([" > BlockDragInteraction", "BlockDragInteraction > "], changes);
    }

    [Fact]
    public void It_stops_a_camera_that_is_still_moving()
    {
        Camera.AnimateCameraTo(new Vector3(5, 0, 0), 12, 0.7f);
        World.StepSeconds(0.6);

        World.PressMouse(Pixel(0, 0));
        World.MoveMouse(Pixel(0, -2));
        Assert.IsType<BlockDragInteraction>(InteractionLifespan.CurrentInteraction);
        Assert.False(Camera.IsAnimating);

        World.ReleaseMouse(Pixel(0, -2));
        World.StepSeconds(0.75);
        Assert.Equal(10, Camera.CurrentZoom);
    }

    [Theory]
    [InlineData(640, 700, 0, 0)]
    [InlineData(1180, 736, 0, 0)]
    [InlineData(1280, 400, 750, 0)]
    [InlineData(1232, 400, 375, 0)]
    [InlineData(640, 800, 0, 750)]
    [InlineData(640, 890, 0, 0)]
    [InlineData(1400, 400, 0, 0)]
    [InlineData(0, 800, -636, 397.5)]
    public void Held_at_the_edge_a_block_moves_the_canvas_on(float x, float y, float speedX, float speedY)
    {
        World.PressMouse(Middle);
        World.MoveMouse(new Vector2(x, y));
        var before = Camera.CurrentPosition;
        World.Step(10);

        var pixels = (Camera.CurrentPosition - before) / Camera.PixelsToWorld;
        Assert.Equal(speedX / 6, pixels.X, 0.1);
        Assert.Equal(speedY / 6, pixels.Y, 0.1);
        Assert.Equal(PointUnder(Vector2.Clamp(new Vector2(x, y), Vector2.Zero, World.Screen.Size)), block.View!.GetWorldPosition(), (a, b) => Vector2.Distance(a, b) < 1e-3);

        World.ReleaseMouse(Middle);
        World.Step();
        var place = Camera.CurrentPosition;
        World.Step(10);
        Assert.Equal(place, Camera.CurrentPosition);
    }

    /// <summary>Also beside the palette, which throws away what is dropped on it.</summary>
    [Theory]
    [InlineData(1400, 500)]
    [InlineData(1400, 20)]
    [InlineData(-40, 20)]
    [InlineData(700, 900)]
    public void Let_go_beyond_the_edge_blocks_come_back_into_view(float x, float y)
    {
        var (first, second) = (Instruction("CountLoop"), Instruction("WaitForTime"));
        Join(first, second);
        Show(first, new Vector2(0, -1));
        var place = first.ViewEngineObject!.Transform.Position + new Vector3(0.2f, -0.2f, 0);

        World.Drag(Pixel(place.X, place.Y), new Vector2(x, y));
        World.StepSeconds(0.75);

        var bounds = Camera.CalculateWorldBounds(first);
        Assert.Equal(Point(first, "flow_out"), Point(second, "flow_in").ConnectedTo);
        Assert.InRange(bounds.Min.X, Camera.ScreenMin.X, Camera.ScreenMax.X - bounds.Size.X);
        Assert.InRange(bounds.Min.Y, Camera.ScreenMin.Y + (Camera.ScreenSize.Y * PaletteManager.Instance.PaletteHeightPct), Camera.ScreenMax.Y - bounds.Size.Y);
    }

    /// <summary>A test fails when it leaves errors.</summary>
    [Fact]
    public void The_app_may_end_with_a_block_in_the_hand()
    {
        ToolbarButtonHandler.Instance!.ZoomToFitButton.SetActive(false);
        World.PressMouse(Pixel(0, 0));
        World.MoveMouse(new Vector2(1400, 400));

        Assert.True(SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged);
    }

    [Fact]
    public void Over_the_palette_the_canvas_rests()
    {
        World.PressMouse(Middle);
        World.MoveMouse(new Vector2(640, 10));
        World.Step(5);

        Assert.Equal(Vector3.Zero, Camera.CurrentPosition);
    }

    private static void Show(IBlock first, Vector2 position) =>
        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(first, position, CanvasHandler.Instance.CurrentProgrammingCanvasView);

    private static bool Near(Vector3 one, Vector3 other) => Vector3.Distance(one, other) < 1e-3;
}
