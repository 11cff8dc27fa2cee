using System.Numerics;
using Engine.Input.Events;
using Engine.Ui;
using Modules.SnapSystem;
using Programming;
using Programming.Block.Views;
using Programming.Persistence;

namespace Coding.Tests.Views;

public sealed class BlockViewFactoryTests : ViewTest
{
    [Fact]
    public void A_stored_program_comes_onto_the_canvas_where_it_was()
    {
        var sum = new PDataBlock("PlusOperator");
        sum.AddParameter(new PDataBlock("MicrophoneLevel"));
        var loop = new PInstruction("CountLoop", [3f]) { innerSequences = [Sequence(new PInstruction("WaitForTime", [2f]))] };
        loop.AddParameter(sum);
        var strip = Sequence(new PInstruction("Start", null), loop);
        var program = new PCanvas([new(strip, new Vector2(1, 2))], [new(new PDataBlock("MicrophoneLevel"), new Vector2(-3, 0))], null);

        Assert.Null(ProjectDeserializer.InstanceForVisibleCanvas.LoadBlockViews(program, Canvas));

        Assert.Equal(
            [
                "CountLoop <2.72, 2.2>", "MicrophoneLevel <-3, 0>", "MicrophoneLevel <2.79, 0.15>",
                "PlusOperator <2.76, 0.46>", "Start <1, 2>", "WaitForTime <6.28, 2>",
            ],
            Canvas.SnapBlockWorld.GetAllSnapBlocks().Cast<IBlock>()
                .Select(block => $"{block.Definition.TypeName} {block.View!.GetWorldPosition():0.##}")
                .Order(StringComparer.Ordinal));
    }

    [Fact]
    [MayLog("ProjectDeserializer")]
    public void A_program_with_unknown_blocks_is_refused()
    {
        var program = new PCanvas([new(Sequence(new PInstruction("Fly", null)), default)], null, null);
        Assert.Equal("Error when loading program", ProjectDeserializer.InstanceForVisibleCanvas.LoadBlockViews(program, Canvas));
    }

    [Fact]
    public void A_block_from_the_palette_hangs_from_the_pointer_and_grows_to_its_size()
    {
        CameraManager.Instance.ToggleCamera(true);
        CameraManager.Instance.CameraWorldPosition = Vector3.Zero;
        World.Step(2);
        CameraManager.Instance.ZoomTo(CameraManager.MaxZoom);
        var hits = new List<Hit>();
        var pixel = new Vector2(900, 500);
        World.Views.FindHits(pixel, hits);
        var pointer = new PointerEventData(World.Input.EventSystem) { Position = pixel, Hit = hits[0], PressHit = hits[0] };

        var name = BlockViewFactory.Instance.InitiateBlockDrag(pixel, BlockModelFactory.DefinitionManager.GetBlockDefinition("WaitForTime")!, pointer);

        var block = (IBlock)Assert.Single(Canvas.SnapBlockWorld.GetAllSnapBlocks());
        var (view, picture) = (ViewOf(block), ViewOf(block).BlockViewBackgroundHandler.Object);
        Assert.Equal((name, true), (block.Name(), SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged));
        var middle = view.RectTransform.PointToWorld(new Vector3(view.RectTransform.Rect.Center, 0));
        var screenPoint = CameraManager.Instance.ProgrammingCamera.WorldToScreen(middle);
        Assert.Equal(pixel, new Vector2(screenPoint.X, screenPoint.Y), (one, other) => Vector2.Distance(one, other) < 0.1f);

        Assert.False(picture.ActiveSelf);
        World.StepSeconds(0.3);
        Assert.True(picture.ActiveSelf);
    }

    [Fact]
    public void The_live_value_of_a_new_block_stands_above_it()
    {
        var sensor = Value("MicrophoneLevel");
        BlockViewFactory.Instance.CreateRegularDataBlockView(sensor, Canvas.SnapBlockWorld);

        Assert.Equal(Point(sensor, BlockModelFactory.OutputSnapPointName).AttachPoint!.Position, ((OutputDisplay)sensor.OutputDisplay!).Transform.Position);
    }

    [Theory]
    [InlineData("CountLoop")]
    [InlineData("IfSwitch")]
    public void What_grows_in_its_place_is_laid_out_like_it(string typeName)
    {
        var block = Instruction(typeName);
        var view = Show(block);
        var body = view.BlockViewBackgroundHandler;
        view.StartSizeAnimation(view.Transform.Parent!);

        view.UpdateSizeForSnapPoint(Point(block, "parameter_0"), new SnapPointDimension(100, 100, 85), connected: true, onlyVisual: false);

        var copy = view.Object.GetComponentInChildren<BlockViewBackgroundHandler>()!;
        Assert.NotSame(body, copy);
        Assert.Equal(SizesOf(body), SizesOf(copy));
    }

    [Fact]
    public void A_tap_on_the_value_of_a_block_that_still_grows_opens_nothing()
    {
        var view = Show(Instruction("WaitForTime"));
        view.StartSizeAnimation(view.Transform.Parent!);

        view.Object.GetComponentInChildren<LiteralInput>()!.OnPointerClick(new PointerEventData(World.Input.EventSystem));

        Assert.Null(InteractionLifespan.CurrentInteraction);
    }

    private static IEnumerable<Vector2> SizesOf(BlockViewBackgroundHandler body) => body.AllBackgroundImages.Select(image => image.RectTransform.Size);

    private static PSequence Sequence(params PInstruction[] instructions) => new() { instructions = [.. instructions] };
}
