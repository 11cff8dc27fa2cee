using System.Numerics;
using Engine.Input;
using Engine.Ui;
using Halix;
using Modules.Common.Json;
using Programming.Persistence;
using Tutorial;

namespace Pivra.Tests.Activities;

public sealed class BriefingTests : GuidanceTest
{
    private List<UIDynamicBriefing> Bubbles => World.FindComponents<UIDynamicBriefing>();

    [Fact]
    public void Two_bubbles_change_places_and_the_last_one_grows()
    {
        Run(ProgramOf("Start WaitForTrue", "Start WaitForTrue"), While("WaitForTrue"));
        var (large, small) = (Bubbles.Single(bubble => bubble.IsExpanded), Bubbles.Single(bubble => !bubble.IsExpanded));

        World.Tap(small.Button);
        Settle();
        Assert.Equal((small.ExpandedSize, large.CollapsedSize), (small.PivotRectTransform.Size, large.PivotRectTransform.Size));

        small.Hide();
        World.StepSeconds(1);
        Assert.Equal((large, large.ExpandedSize), (Bubbles.Single(), large.PivotRectTransform.Size));

        Bridge.ToggleExecution(false);
        Settle();
        Assert.Empty(Bubbles);
    }

    [Fact]
    public void A_bubble_lies_at_its_block_from_the_show_block_to_the_hide_block()
    {
        var program = ProgramOf("Start WaitForTime WaitForTrue");
        Run(program, new DynamicBriefing { ExecuteBlock = At("Start"), BlockToShowAt = At("WaitForTime", EShowBlockState.Entered), BlockToHideAt = At("WaitForTime") });

        var bubble = Bubbles.Single();
        Assert.True(bubble.RectTransform.ContainsScreenPoint(Grip(BlockOf("Start")), The<DynamicBriefingController>().ProgrammingCamera));

        World.StepSeconds(2);
        Assert.Empty(Bubbles);
        Assert.Equal(Programming.Unrest.StripRunning, ZIBHub.ProjectHandle!.CurrentUnrest);
    }

    [Theory]
    [InlineData(1280)]
    [InlineData(600)]
    public void A_bubble_points_at_its_block_and_covers_nothing_of_it(int width)
    {
        World.Screen = World.Screen with { Width = width };
        Run(ProgramOf("Start WaitForTrue"), While("WaitForTrue"));
        Programming.CameraManager.Instance.ZoomTo(7);
        World.Step(2);

        var (bubble, block) = (TutorialHandUtility.GetScreenRect(Bubbles.Single().PivotRectTransform), TutorialHandUtility.GetScreenRect(BlockOf("WaitForTrue").View!.ContentView!.RectTransform));
        Assert.Equal(block.Center.X, bubble.Center.X, 2.0);
        Assert.InRange((bubble.YMin - block.YMax) / block.Height, 0.1, 0.5);
    }

    [Fact]
    public void Zooming_to_fit_leaves_room_for_a_bubble_under_the_tongues_and_for_values_over_the_palettes_tabs()
    {
        Run(ProgramOf("Start WaitForTrue", "Start WaitForTime"), While("WaitForTrue"));

        Bridge.CanvasZoomToFit();
        World.StepSeconds(1);

        var lowest = TutorialUtility.BlocksOnCanvas.SelectMany(block => block.View!.RootGameObject.GetComponentsInChildren<Label>()).Min(value => TutorialHandUtility.GetScreenRect(value.RectTransform).YMin);
        var tabs = TutorialHandUtility.GetScreenRect(Programming.PaletteManager.Instance.PaletteUIController.TabsRectTransform);
        Assert.InRange(TutorialHandUtility.GetScreenRect(Bubbles.Single().PivotRectTransform).YMax / World.Screen.Height, 0.7, 0.875);
        Assert.InRange(lowest / World.Screen.Height, tabs.YMax / World.Screen.Height, 0.4);
    }

    [Theory]
    [InlineData("LessThanOperator", "", "hand-near")]
    [InlineData("GreaterThanOperator", "show-red", "show-red")]
    [InlineData("GreaterThanOperator", "", null)]
    [InlineData(null, "", null)]
    public void The_reporter_in_the_block_chooses_the_picture(string? reporter, string own, string? shown)
    {
        var program = ProgramOf("Start WaitForTrue");
        if (reporter is not null)
            program.mainCanvas!.positionedSequences![0].PositionedObject!.instructions![1].blockParams = [new PDataBlock(reporter, [1f, 1f])];

        Run(program, While("WaitForTrue", own, conditionals: new ConditionalReporterBlock { BlockType = "LessThan", ImageId = "hand-near" }));

        Assert.Equal(shown, Bubbles.SingleOrDefault()?.ExpandedImage.Sprite!.Name);
    }

    [Fact]
    public void A_trigger_has_one_bubble_while_it_listens()
    {
        const string Text = """{ "_blockType": 1, "_executeBlock": { "blockName": "StartOnTrue" }, "_conditionalReporterBlocks": null }""";
        Run(ProgramOf("StartOnTrue"), Read(), Read());
        Assert.Single(Bubbles);

        Bridge.ToggleExecution(false);
        Settle();
        Assert.Empty(Bubbles);

        static DynamicBriefing Read() => PivraJsonParser.Parser.DeserializeJson<DynamicBriefing>(Text)!;
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_bubble_goes_with_its_block_and_with_the_reporter_in_that(bool isOnlyReporter)
    {
        var program = ProgramOf("StartOnTrue");
        program.mainCanvas!.positionedSequences![0].PositionedObject!.instructions![0].blockParams = [new PDataBlock("LessThanOperator", [1f, 1f])];
        Begin(new ActivityData { Id = 211, Model = ModelType.Cat, DynamicBriefings = [new() { Type = DynamicBriefing.BlockType.Trigger, ExecuteBlock = At("StartOnTrue") }] }, program);
        The<DynamicBriefingController>().ShowAtTriggers();
        Settle();
        Assert.Single(Bubbles);

        var plugged = World.PointOn(BlockOf("LessThanOperator").ViewEngineObject!.Transform);
        if (isOnlyReporter)
            World.Drag(plugged, plugged + new Vector2(300, -100));
        else
            World.Drag(Grip(BlockOf("StartOnTrue")), World.PointOn("PaletteBlockStart"));
        World.StepSeconds(1.5);

        Assert.Empty(Bubbles);
    }

    [Fact]
    public void A_briefing_for_a_widget_stands_above_that()
    {
        Run(ProgramOf("Start ShowJoystick WaitForTrue"), While("WaitForTrue", widget: EWidgetElement.Joystick));

        var tip = The<DynamicBriefingController>().ProgrammingCamera!.WorldToScreen(World.FindComponents<UIWidgetBriefing>().Single().Transform.Position);
        var offset = tip.AsVector2() - World.PointOn("JoystickBoard");
        Assert.InRange(offset.X, -10, 10);
        Assert.InRange(offset.Y, 100, 160);
        Assert.Empty(Bubbles);
    }

    [Theory]
    [InlineData(EWidgetElement.None)]
    [InlineData(EWidgetElement.Joystick)]
    public void However_quickly_a_loop_goes_round_it_has_one_bubble(EWidgetElement widget)
    {
        var program = ProgramOf("Start LoopForever");
        program.mainCanvas!.positionedSequences![0].PositionedObject!.instructions![1].innerSequences = [new PSequence { instructions = [new PInstruction("ShowJoystick", null)] }];

        Run(program, While("ShowJoystick", widget: widget));

        Assert.Single(World.FindComponents<UIBriefing>());
    }

    private static ShowBlock At(string block, EShowBlockState state = EShowBlockState.Exited) => new() { blockName = block, state = state };

    private static DynamicBriefing While(string block, string picture = "hand-near", EWidgetElement widget = EWidgetElement.None, params ConditionalReporterBlock[] conditionals) => new()
    {
        ImageId = picture,
        ExecuteBlock = At(block),
        BlockToShowAt = At(block, EShowBlockState.Entered),
        BlockToHideAt = At(block),
        AppearBehaviour = new AppearBehaviour { WidgetBehaviour = widget },
        ConditionalReporterBlocks = conditionals,
    };

    private void Run(PProgram program, params DynamicBriefing[] briefings)
    {
        Begin(new ActivityData { Id = 211, Model = ModelType.Cat, DynamicBriefings = briefings }, program);
        Bridge.ToggleExecution(true);
        Settle();
    }
}
