using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Modules.Common.Features;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.OwnBlocks;

public sealed class DropZoneTests : OwnBlockTest
{
    private readonly List<string> heard = [];

    public DropZoneTests()
    {
        var facade = ZIBInterface.Instance!;
        facade.OnModelBlockDropZoneOpened += _ => heard.Add("opened");
        facade.OnModelBlockDropZoneClosed += () => heard.Add("closed");
        facade.OnBlocksDroppedInModelBlockDropZone += names => heard.Add(string.Join(' ', names));
    }

    [Theory]
    [InlineData("Start WaitForTime", "Start WaitForTime")]
    [InlineData("WaitForTime WaitForTime", "Start WaitForTime WaitForTime")]
    [InlineData("StartOnTrue WaitForTime", "StartOnTrue WaitForTime")]
    public void A_dropped_strip_moves_into_the_block_and_begins_with_a_start(string strip, string inside)
    {
        Open(strip);
        var names = string.Join(' ', Blocks.Select(block => block.Name()));
        MakeBlock();

        Drop(Blocks[0]);
        Tap(Ground);

        Assert.Equal(("", inside), (Strips, StripsOf(OwnBlock.canvas)));
        Assert.Equal(["opened", names, "closed"], heard);
    }

    [Fact]
    public void A_block_that_has_run_before_also_runs_what_is_dropped_into_it()
    {
        Open(Store(CanvasOf("WaitForTime", "Start Mine"), Composite("Mine", CanvasOf("Start"))));
        ExecutionManager.Instance.GlobalStart();
        World.Step(5);
        OpenZoneOf("Mine");
        Drop(BlockOf("WaitForTime"));

        ExecutionManager.Instance.GlobalStart();
        World.Step(5);

        Assert.NotNull(BlockOf("Mine").HighlightedBy);
    }

    [Fact]
    public void One_undo_takes_a_drop_back_while_the_window_is_open()
    {
        Open("WaitForTime PlaySound", "Start");
        MakeBlock();
        Drop(BlockOf("WaitForTime"));

        ZIBInterface.Instance!.Undo();
        World.StepSeconds(1);

        Assert.Equal("WaitForTime PlaySound | Start", Strips);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_older_step_inside_takes_a_dropped_strip_back(bool isRedo)
    {
        Open(Store(CanvasOf("WaitForTime", "Start"), Composite("Mine", CanvasOf("Start"))));
        Edit("Mine");
        Move(BlockOf("Start"), 100, 0);
        if (isRedo)
            UndoRedoListener.Instance.Undo();
        BackToMainCanvas();
        World.StepSeconds(1);
        OpenZoneOf("Mine");
        Drop(BlockOf("WaitForTime"));

        Tap(Window);

        Assert.Equal(("Start | Start WaitForTime", (0, 0)), (Strips, Steps));
    }

    [Fact]
    public void A_dropped_note_keeps_its_text()
    {
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.Release);
        var folder = Open(Store(CanvasOf("Start"), Composite("Mine", CanvasOf("Start"))));
        Handler.AddCommentBox();
        BlockOf<ICommentBlock>().SetComment("Turn left");
        OpenZoneOf("Mine");

        Drop(BlockOf<ICommentBlock>());
        Close();
        Open(folder);
        Assert.DoesNotContain(Blocks, block => block is ICommentBlock);
        Edit("Mine");

        Assert.Equal("Turn left", BlockOf<ICommentBlock>().CommentContent);

        static T BlockOf<T>() => Blocks.OfType<T>().Single();
    }

    [Fact]
    public void A_strip_lands_where_the_thumbnail_was_hit_and_is_seen_there()
    {
        var mine = Composite("Mine", new PCanvas { viewState = new PViewState { position = new Vector2(30, 10), scale = 5 } });
        Open(Store(CanvasOf("Start"), mine));
        OpenZoneOf("Mine");

        // The zone is 440 × 275 pixels, and shows 16 × 10 units.
        Drop(BlockOf("Start"), new Vector2(-110, 55));

        Assert.Equal(0, Vector2.Distance(new Vector2(26, 12), OwnBlock.canvas.positionedSequences[0].position), tolerance: 0.1);
        var thumbnail = (PixelTexture)Zone.DropZoneThumbnailImage.Sprite!.Texture;
        Assert.Equal((1, 0), (thumbnail[400, 520].A, thumbnail[900, 300].A));
    }

    /// <summary>It grows to the whole screen, and there the canvas takes its place.</summary>
    [Theory]
    [InlineData(1280)]
    [InlineData(600)]
    public void The_thumbnail_shows_what_the_screen_will(int width)
    {
        World.Screen = World.Screen with { Width = width };
        Open(Store(CanvasOf("PlaySound"), Composite("Mine", CanvasOf("Start"))));
        OpenZoneOf("Mine");
        var thumbnail = (PixelTexture)Zone.DropZoneThumbnailImage.Sprite!.Texture;
        var left = Enumerable.Range(0, width).First(x => Enumerable.Range(0, thumbnail.Height).Any(y => thumbnail[x, y].A > 0));

        Tap(Window);

        Assert.Equal(left, Pixel(BlockOf("Start").View!.GetWorldPosition()).X, 6.0);
    }

    [Theory]
    [InlineData(215, -135)]
    [InlineData(-215, 135)]
    public void A_strip_that_is_dropped_at_the_rim_is_seen_whole_and_clear_of_the_palette(float x, float y)
    {
        var mine = Composite("Mine", new PCanvas { viewState = new PViewState { position = new Vector2(30, 10), scale = 5 } });
        Open(Store(CanvasOf("WaitForTime PlaySound"), mine));
        OpenZoneOf("Mine");

        Drop(BlockOf("WaitForTime"), new Vector2(x, y));

        var strip = ProgrammingCanvasPropertyManager.Instance.CompositePreviewCanvasView.CalculateCanvasContentWorldBounds();
        Assert.All([strip.Min, strip.Max], corner => Assert.True(corner is { X: > 22 and < 38, Y: > 7.5f and < 14 }, $"{corner}"));
    }

    [Theory]
    [InlineData("Mine", "WaitForTime", true)]
    [InlineData("Mine", "WaitForTime Other", true)]
    [InlineData("Mine", "WaitForTime Mine", false)]
    [InlineData("Mine", "Parameter-N1", false)]
    [InlineData("Mine", "StripParameter-1", false)]
    [InlineData("/Library", "WaitForTime", false)]
    public void A_block_takes_neither_itself_nor_parameters_and_one_of_the_library_takes_nothing(string shown, string dragged, bool isTaken)
    {
        Open(Store(CanvasOf(), Composite("Mine", CanvasOf("Start")), Composite("Other", CanvasOf("Start"))));
        CompositeBlockDropHandler.SetupCanvas(Composite(shown, CanvasOf()));

        Assert.Equal(isTaken, Zone.WillAccept([.. dragged.Split(' ').Select(BlockModelFactory.CreateBlock)]));
    }

    [Fact]
    public void What_is_refused_turns_the_zone_red_and_stays_on_the_canvas()
    {
        Open(Store(CanvasOf("Start Mine"), Composite("Mine", CanvasOf("Start"))));
        OpenZoneOf("Mine");
        var window = World.PointOn(Window);

        World.PressMouse(Grip(BlockOf("Start")));
        World.MoveMouse(Grip(BlockOf("Start")) + new Vector2(0, -20));
        World.MoveMouse(window);
        Assert.Equal(Zone.CurrentDropZoneLayout.NotSupportedColor, Zone.DropZoneBackgroundImage.Color);

        World.ReleaseMouse(window);
        Assert.Equal(Zone.CurrentDropZoneLayout.NormalColor, Zone.DropZoneBackgroundImage.Color);
        Assert.Equal(("Start Mine", "Start"), (Strips, StripsOf(OwnBlock.canvas)));
    }

    [Theory]
    [InlineData("ground")]
    [InlineData("block")]
    [InlineData("strip")]
    [InlineData("tab")]
    [InlineData("palette hidden")]
    [InlineData("project closed")]
    public void A_new_block_that_gets_nothing_goes_with_its_zone(string closedBy)
    {
        var folder = Open("WaitForTime");
        MakeBlock();
        var typeName = OwnBlock.typeName!;

        Action close = closedBy switch
        {
            "ground" => () => Tap(Ground),
            "block" => () => Tap(Grip(Blocks[0])),
            "strip" => () => Tap("InputBlocker(Clone)"),
            "tab" => () => Tap("Tabs/flowcontrol"),
            "palette hidden" => () => BottomUIHandler.Instance!.SetViewState(BottomViewState.Hide, 0.3f, null),
            _ => Reopen,
        };
        close();
        World.StepSeconds(1);

        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.Null(EntryOf(typeName));
        Assert.False(Zone.Object.ActiveSelf || IsAnyLifted || IsShown("InputBlocker(Clone)"));
        Assert.Equal(["opened", "closed"], heard);
        Close();
        Assert.Empty(Load(folder).compositeBlockDefinitions);
    }

    [Fact]
    public void A_tap_on_the_open_tab_leaves_the_zone_and_its_lifted_entry()
    {
        Open(Store(CanvasOf("Start"), Composite("Mine", CanvasOf("Start"))));
        OpenZoneOf("Mine");

        Tap("Tabs/ModelBlock");

        Assert.True(Zone.Object.ActiveInHierarchy && IsAnyLifted);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_block_that_gets_nothing_goes_also_when_the_project_closes_inside_another(bool isZoneSinking)
    {
        var folder = Open(Store(CanvasOf("Start Mine"), Composite("Mine", CanvasOf("Start"))));
        Edit("Mine");
        MakeBlock();
        if (isZoneSinking)
            World.Click(Ground);

        Close();

        Assert.Single(Load(folder).compositeBlockDefinitions);
    }

    [Fact]
    public void A_project_that_closes_before_the_zone_has_risen_leaves_nothing_behind()
    {
        Open("Start");
        Tap("Tabs/ModelBlock");
        World.Tap("NewCompositeBlockButton(Clone)");

        Reopen();
        World.StepSeconds(1);

        Assert.Empty(Project.compositeBlockDefinitions);
        Assert.False(Zone.Object.ActiveSelf || IsAnyLifted);
    }

    [Fact]
    public void Drags_neither_close_the_zone_nor_lead_into_it()
    {
        Open("Start");
        MakeBlock();

        World.Drag(Ground, Ground + new Vector2(-60, 0));
        World.StepSeconds(1);
        Move(BlockOf("Start"), right: 300, up: 0);
        World.Drag(Window, by: new Vector2(40, 0));
        World.StepSeconds(1);

        Assert.Equal(["opened"], heard);
        Assert.Null(Handler.EditedBlockId);
    }

    [Fact]
    public void The_zone_stays_on_the_screen_and_points_at_its_entry()
    {
        Open(Store(CanvasOf(), Composite("Mine", CanvasOf("Start"))));

        OpenZoneOf("Mine");

        var corners = new Vector3[4];
        Zone.DropZoneBorderImage.RectTransform.GetWorldCorners(corners);
        Assert.InRange(Pixel(corners[0].AsVector2()).X, 0, 10);
        Assert.Equal(EntryOf("Mine")!.Transform.Position.X, Zone.TriangleRect.Position.X, tolerance: 0.01);
    }
}
