/*
 * Plays short tutorials in the activity scene and checks how the controller steps, pauses,
 * resumes, skips and ends. A test writes its actions with Begin, or with Prepare, Change and
 * Whole.Open where the activity has to be altered before it opens. Child() then follows what the
 * hand shows: PlayUntil stops at a step, Watch returns the gesture shown, Perform carries it out
 * and FinishTutorial plays to the end. Controller.CurrentStepIndex counts the actions from 0, and
 * pauses are brought about through the connection dialog, the hub or a missing plug.
 */
using System.Numerics;
using Desktop;
using Engine.Drawing;
using Engine.Input;
using Halix;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using Tovmark.Kivo.CoreSDK;
using Tutorial;
using static Halix.TutorialActionType;
using static Halix.TutorialUIElement;
using static Pivra.Tests.Tutorials.Script;

namespace Pivra.Tests.Tutorials;

public sealed class TutorialControllerTests : TutorialTest
{
    private const string Drive = "DrivebaseBothSpeedSteeringDuration";

    private static TutorialHand Hand => UIManager.Instance.Get<TutorialPanel>()!.TutorialHand;

    [Fact]
    public void The_first_activity_teaches_to_drag_snap_and_run_once()
    {
        // With the hub off and connects false the scene opens unconnected, and Start can't be
        // found in the palette yet.
        Whole.Hub.SwitchOff();
        var activity = Whole.Open(FirstActivity, connects: false);
        Assert.Null(TutorialUtility.FindBlockRectTransformInPalette("Start"));
        Whole.Connect();

        Child().FinishTutorial();
        Whole.Leave();
        // The second visit finds the finished program on the canvas and must not start the
        // tutorial over.
        Whole.Open(FirstActivity);

        Assert.True(Prefs.GetActivityCompleted(activity));
        Assert.Equal("Start /GettingStarted/Forward /GettingStarted/Honk", Program);
        AssertScreenIsGivenBack();
    }

    [Fact]
    public void The_hand_carries_its_block_to_the_ghost_again_and_again()
    {
        Begin(Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, Drive, "Start"));
        Child().PlayUntil(() => Controller.CurrentStepIndex == 1);
        var shown = Child().Watch()!;
        var ghost = Hand.ForeshadowingBlock.ConnectingBlock;

        // Two rounds prove that the animation repeats. In each the ghost has to be waiting while
        // the block is on its way, and connected once the hand lets go within 0.1 of the target.
        for (var round = 0; round < 2; round++)
        {
            Whole.Until(() => Hand.DragHand.IsCarrying);
            Assert.InRange(Vector2.Distance(Fingertip(), shown.From), 0, 2);
            Whole.Until(() => ghost.CurrentState == UIForeshadowingBlock.State.Waiting);
            Whole.Until(() => !Hand.DragHand.IsCarrying);
            Assert.InRange(Vector2.Distance(Fingertip(), shown.To!.Value), 0, 0.1);
            Assert.Equal(UIForeshadowingBlock.State.Connected, ghost.CurrentState);
        }

        static Vector2 Fingertip() => TutorialHandUtility.GetScreenPoint(Hand.DragHand.Transform, Vector2.Zero);
    }

    [Fact]
    public void A_pause_between_two_steps_holds_the_next_back_and_starts_it_once()
    {
        // Action 1 toggles the play button once and action 3 waits 60 seconds, so the last assert
        // can still find step 3 running after 5 seconds and the toggle unchanged.
        Begin(Wait(0.5f), Do(ToggleRegularUIBehaviour, GlobalPlay), Do(DragBlockToCanvas, "Start"), Wait(60));
        var play = UIManager.Instance.Get<DeviceConnectionPanel>()!.StartExecutionButton;
        var child = Child();
        child.PlayUntil(() => Controller.CurrentStepIndex == 2);
        var drag = child.Watch()!;

        // The release is heard after the step has ended, and before the frame does.
        Controller.OnScreenClickWasReleased += ZIBHub.DeviceConnectionController.OpenHardwareConnectionDialog;
        child.Perform(drag);
        Controller.OnScreenClickWasReleased -= ZIBHub.DeviceConnectionController.OpenHardwareConnectionDialog;
        World.StepSeconds(1);
        // The drag is done, but the open dialog keeps the index at 2 instead of letting step 3
        // start.
        Assert.Equal((2, false), (Controller.CurrentStepIndex, Controller.IsRunning));

        ZIBHub.DeviceConnectionController.CloseHardwareConnectionDialog();
        World.StepSeconds(5);
        Assert.Equal((3, true, true), (Controller.CurrentStepIndex, Controller.IsRunning, play.BlockRegularUIBehaviour));
    }

    [Fact]
    public void Each_step_goes_on_after_a_pause_in_its_first_frame()
    {
        Begin(
            Wait(1), Do(DragBlockToCanvas, "StartOnEdge", strip: 1), Do(DragBlockToCanvas, "Start"), Do(ToggleRegularUIBehaviour, GlobalPlay), Do(ZoomToBlock, "Start"), Do(DragAndConnect, Drive, "Start"),
            Do(ZoomToFit), Do(ShowUI, Hints), Wait(1), Do(HideUI, Hints), Do(ToggleStart, "Start"), Do(WaitForBlockExecuted, Drive), Await(GlobalPlay), Do(WaitForExecution));

        for (var action = 0; action < Activity.Tutorial!.Actions.Length; action++)
        {
            // The condition would also accept a later step, but the assert below wants the exact
            // index, so a step that ends before the dialog can pause it fails the test.
            Child().PlayUntil(() => Controller.CurrentStepIndex >= action);
            ZIBHub.DeviceConnectionController.OpenHardwareConnectionDialog();
            World.StepSeconds(0.5);
            Assert.Equal((action, false, false), (Controller.CurrentStepIndex, Controller.IsRunning, Hand.IsVisible));
            ZIBHub.DeviceConnectionController.CloseHardwareConnectionDialog();
            Whole.Until(() => Controller.IsRunning);
            Assert.True(CameraManager.Instance.LockPan);
        }

        Child().FinishTutorial();
        Assert.Empty(Skipped);
        // The toggle at action 3 was paused too; had it been run twice, the block would be off
        // again.
        Assert.True(UIManager.Instance.Get<DeviceConnectionPanel>()!.StartExecutionButton.BlockRegularUIBehaviour);
    }

    [Fact]
    public void The_instructions_and_a_lost_hub_pause_it_and_leave_the_canvas_locked()
    {
        Begin(Do(DragBlockToCanvas, "Start"));
        var blind = UIManager.Instance.Get<UIBuildingInstructionsPanel>()!.DragPanel;
        var ranWhileDown = new List<bool>();
        // Notes IsRunning when an animation ends with the panel down and adds nothing for other
        // ends. The single false expected below means that it came down once and that the tutorial
        // was paused by then.
        blind.onAnimationFinished += () => ranWhileDown.AddRange(blind.State == DragDownPanel.EState.Down ? [Controller.IsRunning] : []);
        var rascal = new Rascal(Whole);

        foreach (var prank in new[] { rascal.PullInstructionsDown, rascal.SwitchHubOff })
        {
            prank();
            World.StepSeconds(2);
            Assert.Equal((true, true, false), (Hand.IsVisible, CameraManager.Instance.LockPan, ExecutionEngine.AllowExecuteOnSingleTap));
        }

        Assert.Equal([false], ranWhileDown);
    }

    [Fact]
    public void It_goes_on_after_a_pause_although_another_device_has_completed_it_meanwhile()
    {
        Begin(Do(DragBlockToCanvas, "Start"));
        // The flag is set in the middle of the run. The pause that follows makes the controller
        // resume with the tutorial already marked complete, and it still has to come to an end and
        // give the screen back.
        Prefs.SetTutorialComplete(Activity, true);

        ZIBHub.DeviceConnectionController.OpenHardwareConnectionDialog();
        World.StepSeconds(1);
        ZIBHub.DeviceConnectionController.CloseHardwareConnectionDialog();
        World.StepSeconds(1);
        Child().PlayUntil(() => !Controller.IsInProgress);

        AssertScreenIsGivenBack();
    }

    [Fact]
    public void It_rests_for_as_long_as_a_plug_is_asked_for()
    {
        Prepare(Do(DragBlockToCanvas, "Start"));
        Change(nameof(Activity.RequireSensor), true);
        Whole.Open(FirstActivity);
        Whole.Hub.Unplug(Socket.C);
        Whole.Until(() => !Controller.IsRunning);

        // Closing the dialog ends a pause that the dialog has made, but not this one: the socket
        // is still empty, so the tutorial rests until a sensor is plugged in.
        ZIBHub.DeviceConnectionController.OpenHardwareConnectionDialog();
        World.StepSeconds(1);
        ZIBHub.DeviceConnectionController.CloseHardwareConnectionDialog();
        World.StepSeconds(2);
        Assert.Equal((false, false), (Controller.IsRunning, Hand.IsVisible));

        Whole.Hub.Plug(Socket.C, IoType.VisionSensor);
        Child().FinishTutorial();
    }

    [Fact]
    [MayLog("VideoController")]
    public void The_wait_for_a_video_ends_when_the_player_does()
    {
        Prepare(Await(Hints), Await(HintVideoInput));
        Change(nameof(Activity.Hints), new[] { new Hint("", "", "broken") });
        var video = new VideoItemRepresentation(new PromotedItem { Id = "broken" }, new VideoItem { Video = new() { Id = "broken" } });
        PivraVideoLoader.Instance.Videos.Add(new(video, new Sprite(new PixelTexture(16, 9, "Thumbnail"))));
        Whole.Open(FirstActivity);
        Child().PlayUntil(() => Controller.CurrentStepIndex == 1);

        // The state of a video with another id must not end the wait for this one, which does end
        // although the player reports an error.
        VideoController.SetState("another", VideoController.EPlayState.Playing);
        World.StepSeconds(1);
        Assert.True(Controller.IsRunning);

        Child().FinishTutorial();
        Assert.NotEmpty(VideoController.Error);
    }

    [Fact]
    public void A_hints_promoted_video_comes_with_the_scene_and_the_wait_lasts_as_long_as_it_plays()
    {
        Prepare(Await(Hints), Await(HintVideoInput));
        Change(nameof(Activity.Hints), new[] { new Hint("", "", "{polar-haul}") });
        Whole.Open(FirstActivity);
        Child().PlayUntil(() => World.FindComponent<Engine.Movies.MoviePlayer>() is not null);

        // Counted from the moment the player appears, the wait has to last more than 3 seconds and
        // end within 7.
        World.StepSeconds(3);
        Assert.True(Controller.IsRunning);
        Whole.Until(() => !Controller.IsRunning, seconds: 4);
        Assert.Empty(VideoController.Error);
    }

    [Fact]
    public void While_the_child_reads_a_hint_again_the_hand_shows_how_to_put_it_away()
    {
        Prepare(Await(Hints), Await(HintsCloseButton), Do(DragBlockToCanvas, "Start"));
        Change(nameof(Activity.Hints), new[] { new Hint("", "", "") });
        Whole.Open(FirstActivity);
        var child = Child();
        child.PlayUntil(() => Controller.CurrentStepIndex == 2);
        var hints = UIManager.Instance.Get<UIHintsPanel>()!;
        World.StepSeconds(1);

        for (var time = 0; time < 2; time++)
        {
            World.Tap(hints.DragTab);
            Whole.Until(() => hints.DragPanel.State == DragDownPanel.EState.Down);
            // What the hand shows here is how to close the panel and not the drag of step 2, which
            // is left for FinishTutorial.
            child.Perform(child.Watch()!);
            Whole.Until(() => hints.DragPanel.State == DragDownPanel.EState.Up);
            World.StepSeconds(1);
        }

        child.FinishTutorial();
        Assert.Equal("Start", Program);
    }

    [Fact]
    public void Without_a_hub_the_screen_is_given_back_and_the_tutorial_starts_afresh_later()
    {
        Begin(Do(EmptyPalette), Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, Drive, "Start"));
        Child().PlayUntil(() => Controller.CurrentStepIndex == 2);

        Whole.Hub.SwitchOff();
        Whole.Until(() => !Controller.IsRunning);
        World.FindComponent<ConnectionFlowController>()!.EnterOfflineMode();
        World.StepSeconds(1);
        AssertScreenIsGivenBack();
        Assert.False(Prefs.GetTutorialComplete(Activity));

        // Reset starts the flow again at the end of the frame, so the step has to come before
        // Connect.
        StateManager.Instance.Reset();
        World.Step();
        Whole.Connect();
        Child().FinishTutorial();
        // The first Start stays from the run that was broken off; the fresh run drags its own and
        // connects the drive to that one.
        Assert.Equal($"Start | Start {Drive}", Program);
    }

    [Fact]
    [MayLog("unknown TutorialActionType: 99")]
    public void What_no_child_could_do_is_skipped()
    {
        // Numbers 0, 7 and 13 are missing from the skipped ones: 0 is logged as an unknown type, 7
        // places the Start and 13 can be done. Action 5 is skipped since Start isn't on the canvas
        // before 7.
        Begin(
            Do((TutorialActionType)99), Do(DragAndConnect), Await(Settings), Do(ShowUI, GlobalStop),
            Do(AudioBlockCreation), Do(ToggleStart, "Start"), Do(DragBlockToCanvas, "NoSuchBlock"),
            Do(DragBlockToCanvas, "Start"),
            Do(AudioDragAndConnect, "", "Start"), Do(ModelBlockDragToCanvas, ""), Do(DragAndInsert, Drive, "Start"), Do(DragAndConnect, "Start", "End"), Edit("Start", 0),
            Do(AddToPalette, "Start"));

        Child().FinishTutorial();

        Assert.Equal("1 2 3 4 5 6 8 9 10 11 12", string.Join(' ', Skipped.Select(line => line.Split(' ')[1])));
        Assert.Equal("Start", Program);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Leaving_completes_it_only_where_that_is_the_last_action(bool isLast)
    {
        // Even a wait of 0 seconds after the back button makes that not the last action, and
        // leaving then doesn't complete the tutorial.
        Begin([Await(BackButton), .. isLast ? [] : new[] { Wait(0) }]);
        World.StepSeconds(1);
        Assert.False(Prefs.GetTutorialComplete(Activity));

        World.Tap(UIManager.Instance.Get<CCBackButton>()!.Button);
        Whole.Until(() => Whole.IsAt(EScene.Lobby));

        Assert.Equal(isLast, Prefs.GetTutorialComplete(Activity));
    }

    [Fact]
    public void Until_the_child_leaves_a_tap_runs_the_program_again()
    {
        Begin(Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, Drive, "Start"), Do(ToggleStart, "Start"), Do(WaitForExecution), Await(BackButton));
        var child = Child();
        child.PlayUntil(() => Controller.CurrentStepIndex == 4);
        World.StepSeconds(1);

        // The last gesture followed is the tap that started the program, as the wait for its run
        // asks for no other.
        child.Perform(child.Followed[^1]);

        Assert.True(World.StepUntil(() => ZIBHub.ProjectHandle!.CurrentUnrest.HasFlag(Unrest.StripRunning), seconds: 1));
    }

    [Fact]
    public void A_wait_for_a_run_that_has_ended_asks_for_another()
    {
        // The 4 seconds let the first run end, so the wait for the block comes too late for it and
        // the hand has to ask for a new tap. A gesture without To is a tap, which makes two.
        Begin(Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, Drive, "Start"), Do(ToggleStart, "Start"), Wait(4), Do(WaitForBlockExecuted, Drive));
        var child = Child();

        child.FinishTutorial();

        Assert.Equal(2, child.Followed.Count(gesture => gesture.To is null));
    }

    [Fact]
    public void A_wait_for_a_block_asks_for_its_own_strip_even_while_another_listens()
    {
        Begin(
            Do(DragBlockToCanvas, "StartOnEdge"), Do(DragAndConnect, Drive, "StartOnEdge"),
            Do(DragBlockToCanvas, "StartOnTrue", strip: 1), Do(DragAndConnect, "PlaySound", "StartOnTrue", strip: 1),
            Do(WaitForBlockExecuted, Drive), Do(WaitForBlockExecuted, "PlaySound", strip: 1));

        new HandFollower(Whole) { WithoutHand = ChangeConditions }.FinishTutorial();

        static void ChangeConditions()
        {
            // Flips the condition of both triggers, false to true and back at the next call, so
            // that they can fire while the hand shows nothing.
            foreach (var trigger in TutorialUtility.BlocksOnCanvas.Where(block => block.Definition.TypeName.StartsWith("StartOn", StringComparison.Ordinal)))
                trigger.Parameters[0].DefaultValueProvider.SetValue(!(bool)trigger.Parameters[0].DefaultValueProvider.Value!);
        }
    }

    [Fact]
    public void Where_an_endless_program_holds_a_step_up_the_hand_leads_to_stop()
    {
        Begin(
            Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, "ShowSlider", "Start"), Do(DragAndConnect, "LoopForever", "ShowSlider"),
            Do(DragBlockToCanvas, "Start", strip: 1), Do(ToggleStart, "Start", strip: 1), Do(WaitForExecution));
        var child = Child();
        // The endless program is started once before a drag and once before a tap on Start, and
        // FinishTutorial has to get past it. Reaching the end is the whole check.
        foreach (var action in new[] { 3, 4 })
        {
            child.PlayUntil(() => Controller.CurrentStepIndex == action);
            ZIBHub.Instance.ToggleExecution(true);
            World.StepSeconds(1);
        }

        child.FinishTutorial();
    }

    [Fact]
    public void Where_a_child_has_made_a_program_very_long_the_hand_leads_to_stop()
    {
        Begin(Do(DragBlockToCanvas, "Start"), Do(DragAndConnect, "WaitForTime", "Start"), Do(ToggleStart, "Start"), Do(WaitForExecution));
        var child = Child();
        child.PlayUntil(() => Controller.CurrentStepIndex == 2);

        // Blocks are tracked in the order they were placed, so index 1 is WaitForTime. It must be
        // on the canvas already, hence the change at step 2.
        TutorialUtility.FindBlock(Controller.Tracked.CanvasBlocks[1])!.Parameters[0].DefaultValueProvider.SetValue(999f);

        child.FinishTutorial();
    }

    [Fact]
    public void A_wait_for_a_run_outlasts_a_trigger_that_only_listens()
    {
        Begin(Do(DragBlockToCanvas, "StartOnEdge"), Do(ToggleTrigger, "StartOnEdge"), Do(WaitForExecution));
        Child().PlayUntil(() => Controller.CurrentStepIndex == 2);
        // A trigger that is armed but hasn't fired doesn't count as a run, so the wait goes on
        // without a hand. Flipping the condition below fires it.
        World.StepSeconds(3);
        Assert.Equal((true, false), (Controller.IsRunning, Hand.IsVisible));

        var condition = TutorialUtility.BlocksOnCanvas.Single().Parameters[0].DefaultValueProvider;
        new HandFollower(Whole) { WithoutHand = () => condition.SetValue(!(bool)condition.Value!) }.FinishTutorial();

        Assert.True(ZIBHub.ProjectHandle!.IsOnlyListening);
    }

    [Fact]
    public void A_block_does_not_snap_in_front_of_its_target()
    {
        Begin(Do(DragBlockToCanvas, "WaitForTime"), Do(DragAndConnect, "PlaySound", "WaitForTime"));
        var child = Child();
        child.PlayUntil(() => Controller.CurrentStepIndex == 1);
        var drag = child.Watch()!;
        var target = TutorialHandUtility.GetScreenRect(TutorialUtility.FindBlockRectTransformOnCanvas(Controller.Tracked.CanvasBlocks[0])!);

        // Let go two target widths to the left, the block stays a strip of its own; the hand then
        // shows the way once more.
        child.Perform(drag with { To = drag.To - new Vector2(2 * target.Width, 0) });
        Assert.Equal("PlaySound | WaitForTime", Program);

        child.FinishTutorial();
        Assert.Equal("WaitForTime PlaySound", Program);
    }

    [Fact]
    public void Every_instruction_snaps_where_the_hand_lets_go()
    {
        Whole.ToLobby();
        // Takes one built-in block for each pair of shape and parameter count. The definitions are
        // read here, before Begin, so the lobby has to be reached first.
        var shapes = BlockDefinitionManager.Instance.BlockDefinitionMetadataViews.Select(view => view.BlockDefinition)
            .OfType<IInstructionBlockDefinition>().Where(block => block.Shape != BlockShape.Start && BlockDefinitionManager.Instance.GetBuiltinBlockDefinition(block.TypeName) is not null)
            .DistinctBy(block => (block.Shape, block.ParameterDefinitions.Count)).ToList();
        // Each shape gets a Start on its own strip number, which makes two drags; three shapes
        // would make six gestures, and a missed snap that had to be repeated would add to the
        // count.
        Begin([.. shapes.SelectMany((block, strip) => new[] { Do(DragBlockToCanvas, "Start", strip), Do(DragAndConnect, block.TypeName, "Start", strip) })]);
        var child = Child();

        child.FinishTutorial();

        Assert.Empty(Skipped);
        Assert.Equal(2 * shapes.Count, child.Followed.Count);
    }

    /// <summary>
    /// A path that lacks its leading slash gets one. In these rows the paths aren't atomic and the
    /// plain names are.
    /// </summary>
    [Theory]
    [InlineData("GenericSensorData", "GenericSensorData", true)]
    [InlineData("Generic/Blink", "/Generic/Blink", false)]
    [InlineData("/GettingStarted/Honk", "/GettingStarted/Honk", false)]
    [InlineData("Start", "Start", true)]
    public void Library_blocks_are_known_by_their_names(string type, string usable, bool isAtomic)
    {
        Whole.Open(FirstActivity);

        Assert.Equal((usable, isAtomic), (Controller.GetUsableBlockTypeName(type, out var atomic), atomic));
    }
}
