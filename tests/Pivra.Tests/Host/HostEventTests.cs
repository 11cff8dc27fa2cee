/*
 * Plays a child's actions with a simulated mouse and checks which events the bridge's handlers
 * raise. A test enters a project, subscribes listeners that append short texts to heard, acts,
 * steps the world until animations are over and compares the whole list. An event that comes
 * twice, too early or not at all therefore fails the test. Calls by the app itself, such as
 * locking the camera or closing a dialog, are checked in the same way.
 */
using System.Numerics;
using Engine.Input;
using Engine.Sound.Devices;
using Halix;
using Programming;
using Programming.Persistence;

namespace Pivra.Tests.Host;

/// <summary>What the child does arrives at the app once, through the bridge's handlers.</summary>
public sealed class HostEventTests : BridgeTest
{
    /// <summary>
    /// Filled by the listeners of a test; its order is the order in which the events arrived.
    /// </summary>
    private readonly List<string> heard = [];

    private static CanvasInteractionEventHandler Canvas => ZIBHub.CanvasInteractionEventHandler;

    /// <summary>
    /// Follows one block from the palette to the canvas, then joins a second block to it and throws
    /// that one back onto the palette.
    /// </summary>
    [Fact]
    public void A_block_is_pulled_out_of_the_palette_snapped_on_and_thrown_back()
    {
        Enter(ProgramOf("WaitForTime"));
        var first = BlockOf("WaitForTime");
        Canvas.onBlockDraggedOntoCanvas += id => heard.Add("new " + id);
        Canvas.onBlockConnected += (left, right, connected, lane) => heard.Add($"{left} {(connected ? "takes" : "loses")} {right} {lane}");
        Canvas.onBlockDeleted += name => heard.Add("deleted " + name);
        var (entry, middle) = (World.PointOn("PaletteBlockStart"), World.Screen.Size / 2);

        // The first two points lie straight above the entry, so the block is pulled up out of the
        // palette before it goes to the middle of the screen.
        World.Drag(entry, entry + new Vector2(0, 60), entry + new Vector2(0, 200), middle);
        World.StepSeconds(1);
        var start = BlockOf("Start");
        // Dropped 110 to the right of the other block's grip, near enough to snap on behind it.
        World.Drag(Grip(first), Grip(start) + new Vector2(110, 0));
        World.StepSeconds(1);
        // The grip is looked up again because the block has moved. Dropping on the palette must
        // report the loss of the connection before the deletion.
        World.Drag(Grip(first), entry);
        World.StepSeconds(1);

        Assert.Equal([$"new {start.Name()}", $"{start.Name()} takes {first.Name()} -1", $"{start.Name()} loses {first.Name()} -1", $"deleted {first.Name()}"], heard);
    }

    /// <summary>
    /// The reporter sits in the first block parameter of WaitForTime, so both events must name
    /// index 0.
    /// </summary>
    [Fact]
    public void A_reporter_is_taken_out_and_put_back()
    {
        var program = ProgramOf("Start");
        program.mainCanvas.positionedSequences[0].PositionedObject.instructions.Add(new PInstruction("WaitForTime", [1f]) { blockParams = [new PDataBlock("GlobalVariableFetch")] });
        Enter(program);
        var (wait, value) = (BlockOf("WaitForTime"), BlockOf("GlobalVariableFetch"));
        Canvas.onReporterSnapping += (owner, reporter, connected, index) => heard.Add($"{owner} {index} {connected} {reporter}");
        // Kept before the drag, because it is also the place to which the reporter returns
        // afterwards.
        var plugged = World.PointOn(value.ViewEngineObject!.Transform);

        World.Drag(plugged, plugged + new Vector2(300, -100));
        World.StepSeconds(1);
        World.Drag(World.PointOn(value.ViewEngineObject.Transform), plugged);

        // Taking out passes no reporter name, so the first text ends in a space; putting back
        // names the reporter.
        Assert.Equal([$"{wait.Name()} 0 False ", $"{wait.Name()} 0 True {value.Name()}"], heard);
    }

    /// <summary>
    /// Play must announce the program, its listening trigger, and both start and end of the waiting
    /// block; stopping must withdraw the first two.
    /// </summary>
    [Fact]
    public void A_run_tells_its_blocks_and_its_triggers()
    {
        Enter(ProgramOf("Start WaitForTime", "StartOnTrue"));
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += isRunning => heard.Add("program " + isRunning);
        ZIBHub.ExecutionEngineEventHandler.onTriggerStartedOrEndedListening += (_, isListening, _) => heard.Add("trigger " + isListening);
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += (_, _, started, block, _) =>
        {
            // Events come for other blocks as well, so only the waiting block's are kept.
            if (block == BlockOf("WaitForTime").ViewEngineObject)
                heard.Add("wait " + started);
        };

        Bridge.ToggleExecution(true);
        World.StepSeconds(2);
        // Sorted before comparing, because the order between program, trigger and block is not
        // part of the rule. "wait False" is the end of the block and only sorts first.
        Assert.Equal(["program True", "trigger True", "wait False", "wait True"], heard.Order());

        heard.Clear();
        Bridge.ToggleExecution(false);
        Assert.Equal(["program False", "trigger False"], heard.Order());
    }

    /// <summary>
    /// Holding a palette entry for three seconds must ask for help with that block instead of
    /// placing it.
    /// </summary>
    [Fact]
    public void A_long_press_asks_for_help_and_a_composite_block_has_its_own_canvas()
    {
        Enter(ProgramOf("Start"), compositeBlocks: Composite("wave", CanvasOf("Start WaitForTime")));
        Canvas.onHelpRequest += id => heard.Add("help " + id);
        Canvas.onCanvasChanged += block => heard.Add("canvas " + block);

        var entry = World.PointOn("PaletteBlockStart");
        World.PressMouse(entry);
        World.StepSeconds(3);
        World.ReleaseMouse(entry);
        Edit("wave");
        BackToMainCanvas();

        // Returning to the main canvas passes no block name, so only the bare "canvas " is left.
        Assert.Equal(["help Start", "canvas wave", "canvas "], heard);
    }

    /// <summary>
    /// The wheel is turned the same way under both settings, so only the lock can make the
    /// difference.
    /// </summary>
    [Fact]
    public void The_wheel_moves_the_camera_unless_the_app_has_locked_it()
    {
        Enter(ProgramOf("Start"));
        var zooms = new List<float>();
        Canvas.onCameraChanged += (_, zoom) => zooms.Add(zoom);
        // The mouse is put over the middle of the canvas before the wheel is turned.
        World.MoveMouse(World.Screen.Size / 2);

        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(true);
        World.TurnWheel(-1);
        World.StepSeconds(1);
        Assert.Empty(zooms);

        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(false);
        World.TurnWheel(-1);
        World.StepSeconds(1);
        // One turn may raise several changes, so the last is compared with the zoom at which the
        // camera came to rest.
        Assert.Equal(CameraManager.Instance.CurrentZoom, zooms[^1]);
    }

    /// <summary>
    /// The app may lock an open editor so that chosen items run its own actions. Once play has
    /// closed the editor it can't be locked any more.
    /// </summary>
    [Fact]
    public void An_editor_can_be_locked_while_it_is_open_and_play_closes_it()
    {
        Enter(ProgramOf("Start WaitForTime"));
        var infos = new List<IAdornerInfo>();
        Canvas.onAdornerOpened += infos.Add;
        Canvas.onAdornerClosed += infos.Add;
        // Maps an item's index to the action that runs in its place; here only item 5 has one.
        var allowed = new Dictionary<int, Action?> { [5] = () => heard.Add("clicked") };

        OpenEditor();
        var pad = Assert.Single(infos);
        Assert.True(Bridge.TryLockAdorner(pad, allowed));
        var fromTop = pad.AdornerItemScreenRects[5].Center;
        // The rectangles count from the top of the screen and the mouse from the bottom, so Y is
        // turned over: on a screen 768 high, 100 becomes 668.
        World.Click(fromTop with { Y = World.Screen.Height - fromTop.Y });
        Bridge.ToggleExecution(true);
        World.StepSeconds(0.5);

        // Opening and closing must pass the same info object, so that the app can match the two.
        Assert.Equal([pad, pad], infos);
        Assert.Equal(("Number", "clicked"), (pad.AdornerType, Assert.Single(heard)));
        Assert.False(Bridge.TryLockAdorner(pad, allowed));
    }

    /// <summary>
    /// Typed input must reach the disk without the editor being closed first.
    /// </summary>
    [Fact]
    public void Closing_the_window_keeps_what_was_typed_into_an_open_editor()
    {
        // The focus is lost before the project opens, so after the typing only the quit is left to
        // cause the saving.
        World.RaiseFocus(false);
        Enter(ProgramOf("Start WaitForTime"));
        OpenEditor();
        World.Tap("Key 7");

        World.RaiseQuit();

        // Read back from the folder, not from memory. Instruction 0 is Start, so 1 is the block
        // with the changed time.
        var saved = ProjectUpgrade.LoadProgram(Activity.GetProjectFolder()).mainCanvas.positionedSequences[0].PositionedObject.instructions[1];
        Assert.Equal(7, Convert.ToSingle(saved.literalParams![0]));
    }

    /// <summary>
    /// Leaving the project with the chooser still open must close it with both closing states.
    /// </summary>
    [Fact]
    public void The_chooser_of_sounds_comes_and_goes()
    {
        Enter(ProgramOf("Start PlaySound"));
        ZIBHub.BigLibEventHandler.onBigLibStateChanged += state => heard.Add($"{state}");

        OpenEditor("PlaySound");
        Leave();
        World.StepSeconds(1);

        Assert.Equal(["Opening", "Opened", "Closing", "Closed"], heard);
    }

    [Fact]
    public void The_recorder_opens_records_and_is_closed_by_the_app()
    {
        // A tone of amplitude 0.2 and about 477 Hz (3000 / 2π), in place before the recorder
        // opens, so that there is something to record.
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(3000 * time) };
        Enter(ProgramOf("Start"));
        var recorder = ZIBHub.AudioRecordingEventHandler;
        recorder.onAudioRecordingDialogOpened += buttons => heard.Add("opened " + buttons.ContainsKey("Close"));
        recorder.onAudioRecordingDialogStartsRecording += () => heard.Add("started");
        recorder.onAudioRecordingDialogStopsRecording += byUser => heard.Add("stopped " + byUser);
        recorder.onAudioRecordingDialogClosed += () => heard.Add("closed");

        TapInTurn("Tabs/UserSounds", "NewSoundBlockButton(Clone)", "Controls/Record", "Controls/Stop");
        // The recording has already been stopped by a tap, so this must add only "closed".
        Bridge.CloseAudioRecorderDialog();
        World.StepSeconds(1);

        Assert.Equal(["opened True", "started", "stopped True", "closed"], heard);
    }

    [Fact]
    public void The_drop_zone_opens_takes_a_strip_and_is_closed_by_the_app()
    {
        Enter(ProgramOf("WaitForTime"));
        var wait = BlockOf("WaitForTime");
        // The centre comes as a share of the screen, so both coordinates must lie between 0 and 1.
        Canvas.onModelBlockDropzoneOpened += center => heard.Add("opened " + (center is { X: > 0 and < 1, Y: > 0 and < 1 }));
        Canvas.onBlocksDroppedInModelBlockDropZone += ids => heard.Add("took " + string.Join(' ', ids));
        Canvas.onModelBlockDropzoneClosed += () => heard.Add("closed");

        TapInTurn("Tabs/ModelBlock", "NewCompositeBlockButton(Clone)");
        World.Drag(Grip(wait), World.PointOn("CompositeBlockDropZone/Border"));
        World.StepSeconds(1);
        // Closing without "immediate" takes time, so "closed" is awaited for a second.
        Facade.PaletteHandler.CloseCompositeBlockDropZonePreview(immediate: false);
        World.StepSeconds(1);

        Assert.Equal(["opened True", "took " + wait.Name(), "closed"], heard);
    }

    /// <summary>
    /// Each tap is followed by 1.5 seconds, as the next name may belong to something the last tap
    /// opened. Between Record and Stop this is also the length of the recording.
    /// </summary>
    private void TapInTurn(params string[] names)
    {
        foreach (var name in names)
        {
            World.Tap(name);
            World.StepSeconds(1.5);
        }
    }

    private void OpenEditor(string typeName = "WaitForTime")
    {
        // Finds the input field by the parameter it edits. Single throws if no field or more than
        // one shows it.
        World.Tap(World.FindComponents<LiteralInput>().Single(input => input.Parameter == BlockOf(typeName).FirstParameter));
        World.StepSeconds(1);
    }
}
