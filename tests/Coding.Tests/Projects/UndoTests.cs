/*
 * Drives the undo history through edits made much as a user makes them, by clicks, drags, fingers
 * and palette drops. A test opens a project, edits it with Do, Move or Touch, and then compares
 * three views of the result: Text is the whole saved canvas, Strips its sequences in short form,
 * and Steps the pair of undo and redo counts. The history is one shared instance, so every count
 * builds on all that has happened since the project was opened. Edits must be over and the world
 * stepped before these values are read, which Do takes care of at its end.
 */
using System.Numerics;
using Engine.Input;
using Engine.Input.Events;
using Engine.Ui;
using Modules.Common.Features;
using Modules.SnapSystem;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Projects;

public sealed class UndoTests : ProjectTest
{
    private static UndoRedoListener History => UndoRedoListener.Instance;

    /// <summary>The open canvas as it would be saved, the camera aside.</summary>
    private static string Text
    {
        get
        {
            // The saved JSON is parsed and written again, so two texts differ only where the
            // canvas data differ.
            var canvas = JsonParser.Parser.DeserializeJson<PCanvas>(Handler.GetCanvasAsJson())!;
            // A fresh view state replaces the saved one; otherwise a camera that moved between two
            // readings would make equal canvases look different.
            canvas.viewState = new PViewState();
            return JsonParser.Parser.SerializeToJson(canvas);
        }
    }

    /// <summary>
    /// The number is both the size of the history after the edit and the sign whether the canvas
    /// may differ. For "move" Steps goes (1, 0), (0, 1), (1, 0). With 0 it stays (0, 0), so Undo
    /// and Redo are also called on an empty history and must do nothing.
    /// </summary>
    [Theory]
    [InlineData("move", 1)]
    [InlineData("value", 1)]
    [InlineData("same value", 0)]
    [InlineData("copy by tap", 1)]
    [InlineData("copy by drag", 1)]
    [InlineData("copy nothing", 0)]
    [InlineData("comment", 1)]
    [InlineData("new block", 1)]
    [InlineData("new block thrown away", 0)]
    public void An_edit_is_one_step(string edit, int steps)
    {
        // Switched on before the canvas opens, for the case that adds a comment box.
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.Release);
        Open("Start WaitForTime PlaySound");
        var before = Text;

        Do(edit, BlockOf("WaitForTime"), new Vector2(90, -250));
        var after = Text;
        Assert.Equal((steps, 0), Steps);
        // Compares two conditions: without a step the text must be unchanged, and with a step it
        // must have changed.
        Assert.Equal(steps == 0, before == after);

        History.Undo();
        Assert.Equal((before, (0, steps)), (Text, Steps));
        History.Redo();
        Assert.Equal((after, (steps, 0)), (Text, Steps));
    }

    /// <summary>
    /// The seed fixes the order of edits, blocks and distances, so a failing case can be repeated.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Any_edits_can_all_be_undone_and_all_be_redone(int seed)
    {
        // "move" stands here three times, which gives it three chances in seven.
        string[] edits = ["move", "move", "move", "value", "copy by tap", "copy by drag", "new block"];
        var random = new Random(seed);
        Open("Start WaitForTime WaitForTime", "Start WaitForTime");
        var first = Text;
        for (var i = 0; i < 15; i++)
        {
            // Searched again in each round, because copies, new blocks and moves change which
            // blocks exist and where they are.
            var waits = Blocks.FindAll(block => block.Definition.TypeName == "WaitForTime");
            var block = waits[random.Next(waits.Count)];
            // Centres the camera on the block so that the pointer can reach it wherever earlier
            // rounds have put it. The step that follows lets the new position take effect before
            // the edit.
            CameraManager.Instance.CameraWorldPosition = new Vector3(block.View!.GetWorldPosition(), 0);
            World.Step();
            Do(edits[random.Next(edits.Length)], block, new Vector2(random.Next(-300, 300), random.Next(-150, 250)));
        }

        var last = Text;
        // Fifteen edits give at most fifteen steps. The lower bound allows for a few that leave
        // none, yet fails if edits went largely unrecorded.
        Assert.InRange(Steps.Undo, 10, 15);
        while (History.HasUndoActions)
            History.Undo();
        Assert.Equal(first, Text);
        while (History.HasRedoActions)
            History.Redo();
        Assert.Equal(last, Text);
    }

    /// <summary>
    /// Starts from one undone step, Steps being (0, 1). A wrongly recorded edit would show as an
    /// undo step, and a wrongly cleared history as a lost redo step.
    /// </summary>
    [Theory]
    [InlineData("same value")]
    [InlineData("copy thrown away")]
    [InlineData("new block thrown away")]
    [InlineData("look into the library")]
    public void What_changes_nothing_leaves_the_steps_alone(string edit)
    {
        Open("Start WaitForTime", "GlobalVariableStore PlaySound");
        Move(BlockOf("PlaySound"), 60, -150);
        History.Undo();

        Do(edit, BlockOf("WaitForTime"), new Vector2(90, -250));

        // Do has already cleared the interaction, so null here shows that none was started again
        // in the time it waits afterwards.
        Assert.Equal(((0, 1), null), (Steps, InteractionLifespan.CurrentInteraction));
    }

    [Fact]
    public void An_undo_waits_until_the_camera_rests()
    {
        Open("Start WaitForTime");
        // With this interaction set, the click below copies the block instead of merely tapping
        // it.
        InteractionLifespan.SetInteraction(new DuplicationInteraction(null, null));
        World.Click(Grip(BlockOf("WaitForTime")));
        // Three steps are few enough to catch the camera still moving. The assertion below guards
        // that, since an undo with a resting camera would prove nothing here.
        World.Step(3);
        Assert.True(CameraManager.Instance.IsAnimating);

        History.Undo();
        // Leaves time for the camera to come to rest and for the waiting undo to run.
        World.StepSeconds(1);

        Assert.Equal(("Start WaitForTime", (0, 1)), (Strips, Steps));
    }

    [Fact]
    public void What_one_finger_brings_while_another_throws_something_away_is_a_step_and_is_saved()
    {
        var folder = Open("Start WaitForTime", "Start PlaySound");
        // Closing and opening from the folder makes the test start from stored data with an empty
        // history.
        Close();
        Open(folder);
        World.StepSeconds(1);
        var (entry, middle, old, bin) = (World.PointOn("PaletteBlockStart"), new Vector2(640, 500), Grip(BlockOf("PlaySound")), new Vector2(600, 60));

        Touch(InputRecord.FingerDown(1, entry), InputRecord.FingerMoved(1, entry + new Vector2(0, 200)), InputRecord.FingerMoved(1, middle));
        Touch(InputRecord.FingerDown(2, old), InputRecord.FingerMoved(2, old + new Vector2(60, 0)));
        // Finger 1 lets go while finger 2 still holds PlaySound, which then goes into the bin. The
        // new block and the deletion overlap and together count as one step.
        Touch(InputRecord.FingerUp(1, middle), InputRecord.FingerMoved(2, bin), InputRecord.FingerUp(2, bin));

        Assert.Equal(("Start WaitForTime | Start | Start", (1, 0)), (Strips, Steps));
        Close();
        // Three sequences were saved: the untouched strip, the Start left behind by PlaySound, and
        // the Start from the palette.
        Assert.Equal(3, Load(folder).program.mainCanvas.positionedSequences.Count);
    }

    [Fact]
    public void Each_canvas_has_its_own_steps_until_the_project_closes()
    {
        Open(Store(CanvasOf("Start WaitForTime"), Composite("Own", CanvasOf("Start PlaySound PlaySound"))));
        Move(BlockOf("WaitForTime"), 0, -250);
        Edit("Own");
        Assert.Equal((0, 0), Steps);
        // Takes the first PlaySound, and the second one comes along, as the strips below show.
        Move(BlockOf("PlaySound"), 0, -250);

        BackToMainCanvas();
        History.Undo();
        Assert.Equal(("Start WaitForTime", (0, 1)), (Strips, Steps));

        Edit("Own");
        // The step made in "Own" has outlasted the visit to the main canvas and the undo done
        // there.
        Assert.Equal(("Start | PlaySound PlaySound", (1, 0)), (Strips, Steps));
        History.Undo();
        Assert.Equal("Start PlaySound PlaySound", Strips);
        // A new edit after an undo discards what could be redone, so (0, 1) becomes (1, 0).
        Move(BlockOf("PlaySound"), 0, -250);
        Assert.Equal((1, 0), Steps);

        Close();
        Assert.Equal(((0, 0), false), (Steps, History.HasCanvasChanged));
    }

    [Fact]
    public void It_ends_a_run_and_leaves_the_camera_where_it_is()
    {
        Open("Start WaitForTime PlaySound");
        Move(BlockOf("PlaySound"), 0, -250);
        CameraManager.Instance.CameraWorldPosition = new Vector3(1, 1, 0);
        ExecutionManager.Instance.GlobalStart();
        World.Step(2);
        // Makes sure that a run is really going on; otherwise the check for null after the undo
        // would pass without meaning.
        Assert.NotNull(ExecutionEngine.Instance.CurrentExecution);

        History.Undo();
        World.Step();

        Assert.Null(ExecutionEngine.Instance.CurrentExecution);
        Assert.Equal(("Start WaitForTime PlaySound", new Vector3(1, 1, 0)), (Strips, CameraManager.Instance.CurrentPosition));
    }

    /// <summary>
    /// Both named loggers may write here, because the failed loading is provoked on purpose.
    /// </summary>
    [Fact]
    [MayLog("ProjectDeserializer", "UndoRedoListener")]
    public void A_step_that_cannot_be_loaded_leaves_the_canvas_and_the_other_steps_as_they_were()
    {
        Open(Store(CanvasOf("Start PlaySound", "Own"), Composite("Own", CanvasOf("Start"))));
        Move(BlockOf("Own"), 30, 0);
        // The event is created while "Own" is still on the canvas and added only after the block
        // is gone, so undoing it means bringing "Own" back.
        var step = new UndoEvent(UndoEvent.EventType.Instantiate);
        SnapSystemFacade.RealSnapBlockWorld.DeleteSnapBlock(BlockOf("Own"));
        History.AddUndoEvent(step);
        // Without its definition "Own" can no longer be loaded, which makes the newest step fail.
        Handler.DeleteCompositeBlockDefinition("Own");

        History.Undo();

        // Of the two steps the failed one is dropped and not offered for redo, while the earlier
        // move can still be undone.
        Assert.Equal(("Start PlaySound", (1, 0)), (Strips, Steps));
    }

    [Fact]
    public void Visitors_see_a_value_as_soon_as_it_is_changed()
    {
        var visitor = new Literals();
        // Registered before the project opens. The canvas holds a single block, so the last value
        // seen can only be that block's.
        Handler.AddBlockVisitor(visitor);
        Open("WaitForTime");
        var old = Convert.ToSingle(BlockOf("WaitForTime").FirstParameter.DefaultValueProvider.Value);

        Do("value", BlockOf("WaitForTime"), default);

        Assert.Equal(old + 1, Convert.ToSingle(visitor.Last));
    }

    /// <summary>
    /// Carries out one named edit, with way as the distance of a move or the offset of a drop. It
    /// ends by clearing the interaction and waiting, so that callers can read Text and Steps at
    /// once.
    /// </summary>
    private void Do(string edit, IBlock block, Vector2 way)
    {
        // This also covers "copy nothing", which has no case below: copying is begun and then
        // ended without a block being chosen.
        if (edit.StartsWith("copy"))
            InteractionLifespan.SetInteraction(new DuplicationInteraction(null, null));

        switch (edit)
        {
            case "move" or "copy by drag":
                Move(block, way.X, way.Y);
                break;
            case "copy by tap":
                World.Click(Grip(block));
                break;
            case "value" or "same value":
                var literal = block.ViewEngineObject!.GetComponentsInChildren<LiteralInput>()[0];
                // The click opens the value editor. "same value" stops here, so it opens and
                // closes the editor without setting anything.
                literal.OnPointerClick(new PointerEventData(null));
                if (edit == "value")
                    World.FindComponent<AdornerContainerView>()!.ValueProvider.SetValue(Convert.ToSingle(literal.GetValue()) + 1, null, updateRawValueContinuously: true);
                break;
            case "copy thrown away":
                World.Drag(Grip(block), Grip(block) + way, new Vector2(600, 60));
                break;
            case "look into the library":
                // Uses the literal of GlobalVariableStore and not the block passed in, so the open
                // canvas must contain such a block.
                World.Tap(World.FindComponents<LiteralInput>().First(input => input.Parameter == BlockOf("GlobalVariableStore").FirstParameter));
                World.StepSeconds(1);
                Assert.IsType<BigLibLifespan>(InteractionLifespan.CurrentInteraction);
                World.Strike(KeyCode.Escape);
                break;
            case "comment":
                Handler.AddCommentBox();
                break;
            case "new block" or "new block thrown away":
                TakeFromPalette(block.Definition, new Vector2(640, 500) + way, throwsAway: edit != "new block");
                break;
        }

        InteractionLifespan.SetInteraction(null);
        World.StepSeconds(0.8);
    }

    /// <summary>
    /// Each record gets a world step of its own, so one finger event is handled before the next
    /// arrives.
    /// </summary>
    private void Touch(params ReadOnlySpan<InputRecord> records)
    {
        foreach (var record in records)
        {
            World.Input.Push(record);
            World.Step();
        }
    }

    /// <summary>
    /// Starts a palette drag and ends it at the same pixel, without touching the palette itself.
    /// Something must lie under that pixel, since the first hit serves as both the current and the
    /// pressed one.
    /// </summary>
    private void TakeFromPalette(IBlockDefinition definition, Vector2 pixel, bool throwsAway)
    {
        var hits = new List<Hit>();
        World.Views.FindHits(pixel, hits);
        var pointer = new PointerEventData(World.Input.EventSystem) { Position = pixel, Hit = hits[0], PressHit = hits[0] };
        // Makes the whole background a bin, so the block is thrown away wherever on it the drag
        // ends.
        if (throwsAway)
            SnapSystemConfiguration.DropZones = [new DeletionDropZone([World.FindComponent<BackgroundHandler>()!.BackgroundImage.RectTransform])];

        InteractionLifespan.SetInteraction(new PaletteScrollView.PaletteViewInteraction(new PointerEventData(null), selected: null));
        InteractionLifespan.SetInteraction(new PaletteScrollView.PaletteViewInstantiation());
        BlockViewFactory.Instance.InitiateBlockDrag(pixel, definition, pointer);
        // Sent directly, as no real pointer is down that could be released. Dragged must have been
        // set by InitiateBlockDrag.
        EventKinds.EndDrag.Send(pointer.Dragged!, pointer);
    }

    private sealed class Literals : PBlockVisitor
    {
        public object? Last { get; private set; }

        /// <summary>
        /// Each visit overwrites the last one; a block without literalParams leaves null.
        /// </summary>
        public override void VisitBlock(PBlock block) => Last = block.literalParams?[0];
    }
}
