/*
 * Writes a tutorial for a family of steps, lets a child play it and compares the program left on
 * the canvas with the one expected. The theories open the activity and end in Finish, which
 * demands the same result whether the child misbehaves or not. Listeners for runs and panel states
 * are added between Begin and Finish, when the scene is open and the child hasn't played yet. The
 * last two tests put a single disturbance in the way instead.
 */
using Desktop;
using Engine.Input;
using Halix;
using Programming;
using Tutorial;
using static Halix.TutorialActionType;
using static Halix.TutorialUIElement;
using static Pivra.Tests.Tutorials.Script;

namespace Pivra.Tests.Tutorials;

/// <summary>A tutorial for each family of steps, played after the hand by a child who behaves and by one who doesn't.</summary>
public sealed class TutorialPlayTests : TutorialTest
{
    private const string Drive = "DrivebaseBothSpeedSteeringDuration";
    private const string Light = "SetHubLightIndexColor";
    private const string Pause = "WaitForTime";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Blocks_are_placed_snapped_and_given_values(bool misbehaves)
    {
        // WaitForTime is connected to Start when CountLoop already follows it, so it slips in
        // between, and the light joins the drive inside the loop.
        Begin(
            Do(EmptyPalette),
            Do(AddToPalette, "Start"),
            Do(DragBlockToCanvas, "Start"),
            Do(DragAndConnect, "CountLoop", "Start"),
            Do(DragAndInsert, Drive, "CountLoop"),
            Do(DragAndConnect, Light, Drive),
            Do(DragAndConnect, Pause, "Start"),
            Do(DragAndConnect, "IfSwitch", "CountLoop"),
            Edit("CountLoop", item: 9),
            Edit(Drive, item: 6),
            Edit(Light, item: 3));

        Finish(misbehaves, $"Start {Pause} CountLoop[{Drive} {Light}] IfSwitch[][]");

        // An item isn't the value it gives: item 9 sets the loop to 2, and item 6 sets the drive's
        // parameter 1 to 5.
        Assert.Equal((2f, 5f), (ValueOf("CountLoop", 0), ValueOf(Drive, 1)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Strips_become_a_block_of_the_childs_own(bool misbehaves)
    {
        // MakeBlock takes strips 0 and 1 into a new block and enters it, so PlaySound lands inside
        // that block, before the exit. Strip 2 stays outside and later gets the block behind its
        // Start, and strip 4 is a loose copy.
        Begin(
            Do(EmptyPalette),
            Do(DragBlockToCanvas, "Start", strip: 2),
            Do(DragBlockToCanvas, Light, strip: 0),
            Do(DragAndConnect, Pause, Light, strip: 0),
            Do(DragBlockToCanvas, Drive, strip: 1),
            MakeBlock(enter: true, 0, 1),
            Do(DragBlockToCanvas, "PlaySound", strip: 3),
            Await(ModelBlockExit),
            Do(ModelBlockDragAndConnect, "", "Start", strip: 2),
            Do(ModelBlockDragToCanvas, "", strip: 4));

        Finish(misbehaves, "Own | Start Own");

        var own = TutorialUtility.BlocksOnCanvas.Select(block => block.Definition).OfType<ICompositeBlockDefinition>().First();
        // The strips taken in have a Start in front, while PlaySound, dragged inside, has none.
        // Sorting makes the order of the strips irrelevant.
        Assert.Equal(
            ["PlaySound", $"Start {Drive}", $"Start {Light} {Pause}"],
            own.SerializableBlockDefinition.canvas.positionedSequences.Select(strip => string.Join(' ', strip.PositionedObject.instructions.Select(block => block.operation))).Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_ready_made_block_is_entered_and_left(bool misbehaves)
    {
        Prepare(Do(EmptyPalette), Do(DragBlockToCanvas, "Start"), Do(EnterModelBlock, "/Lights/Blink"), Wait(0.5f), Await(ModelBlockExit), Do(DragAndConnect, "/Lights/Blink", "Start"));
        Change(nameof(Activity.ShowNewCompositeBlockButton), true);
        Whole.Open(FirstActivity);
        // The stop halfway proves that the block was really entered; the program at the end
        // wouldn't show it.
        Child(misbehaves).PlayUntil(() => TutorialUtility.IsModelBlockOpen);

        Finish(misbehaves, "Start /Lights/Blink");
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sound_is_recorded_and_snapped(bool misbehaves)
    {
        PlugInMicrophone();
        Begin(Do(EmptyPalette), Do(DragBlockToCanvas, "Start"), Do(AudioBlockCreation), Do(AudioDragAndConnect, "", "Start"));

        Finish(misbehaves, "Start Own");

        // Program writes Own for a block made from strips as well, so the category has to tell
        // that this one is a sound.
        Assert.Contains(TutorialUtility.BlocksOnCanvas, block => block.Definition.Category == Category.UserSound);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Programs_are_started_watched_and_stopped(bool misbehaves)
    {
        Begin(
            Do(EmptyPalette),
            Do(DragBlockToCanvas, "Start"),
            Do(DragAndConnect, Drive, "Start"),
            Do(ZoomToBlock, Drive),
            Do(ToggleStart, "Start"),
            Do(WaitForBlockExecuted, Drive),
            Do(ZoomToFit),
            Do(ToggleRegularUIBehaviour, GlobalPlay),
            Do(DragBlockToCanvas, "StartOnEdge", strip: 1),
            Do(ToggleRegularUIBehaviour, GlobalPlay),
            Do(ToggleTrigger, "StartOnEdge", strip: 1),
            Await(GlobalStop),
            Await(GlobalPlay),
            Do(WaitForExecution));
        var runs = 0;
        // Counts the starts of the drive block and leaves out its ends. One start comes from the
        // tap on Start and one from the play button after the stop, which makes 2.
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += (_, block, started, _, _) => runs += started && block.StartsWith(Drive, StringComparison.Ordinal) ? 1 : 0;

        Finish(misbehaves, $"Start {Drive} | StartOnEdge");

        Assert.Equal(2, runs);
        Assert.True(ZIBHub.ProjectHandle!.IsOnlyListening);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Hints_are_opened_and_closed(bool misbehaves)
    {
        Begin(
            Do(EmptyPalette),
            Await(Hints), Await(HintVideoInput), Await(HintsCloseButton),
            Do(ShowUI, Hints), Wait(1), Do(HideUI, Hints), Wait(1),
            Do(ShowUI, Hints), Await(HintsCloseButton),
            Do(DragBlockToCanvas, "Start"));
        var states = new List<DragDownPanel.EState>();
        UIManager.Instance.Get<UIHintsPanel>()!.DragPanel.onStateChanged += states.Add;

        Finish(misbehaves, "Start");

        // Three openings and closings: by the child, by ShowUI and HideUI, and by ShowUI with the
        // child closing. States beyond Up are filtered out.
        Assert.Equal("Down Up Down Up Down Up", string.Join(' ', states.Where(state => state <= DragDownPanel.EState.Up)));
    }

    [Fact]
    public void An_editor_that_the_child_opens_over_what_the_hand_points_at_goes_again()
    {
        Begin(Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, "WaitForTime", "Start"), Do(DragAndConnect, Drive, "WaitForTime"), Edit(Drive, item: 6));
        var child = Child();
        child.PlayUntil(() => Controller.CurrentStepIndex == 3);
        child.Watch();

        // Index 1 is WaitForTime, whose editor the step doesn't ask for; tapping its value opens
        // it while the hand points at the drive.
        World.Tap(TutorialUtility.FindBlockRectTransformOnCanvas(Controller.Tracked.CanvasBlocks[1])!.Object.GetComponentInChildren<LiteralInput>()!);
        World.StepSeconds(1);

        child.FinishTutorial();
    }

    [Fact]
    public void The_keyboard_types_nothing_into_a_locked_number_pad()
    {
        Begin(Do(DragBlockToCanvas, "CountLoop"), Edit("CountLoop", item: 10));

        // Strikes the 3 key before the child's gestures. The value expected below is the 3 that
        // item 10 gives by itself.
        new HandFollower(Whole) { Beforehand = _ => World.Strike(KeyCode.Digit3) }.FinishTutorial();
        ZIBHub.Instance.CloseActiveAdorner();
        World.StepSeconds(1);

        Assert.Equal(3, ValueOf("CountLoop", 0));
    }

    /// <summary>
    /// Throws unless exactly one block of the type is on the canvas.
    /// </summary>
    private static float ValueOf(string type, int parameter) =>
        Convert.ToSingle(TutorialUtility.BlocksOnCanvas.Single(block => block.Definition.TypeName == type).RootEngineObject!
            .GetComponentsInChildren<LiteralInput>().Single(value => value.Parameter.Position == parameter).GetValue());

    private void Finish(bool misbehaves, string program)
    {
        // The watch has to exist before the child plays, to catch palette flashes on the way.
        var palette = new PaletteWatch(World);
        Child(misbehaves).FinishTutorial();

        Assert.Empty(palette.Flashes);
        Assert.Empty(Skipped);
        Assert.Equal(program, Program);
        AssertScreenIsGivenBack();
    }
}
