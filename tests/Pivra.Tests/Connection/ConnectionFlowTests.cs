/*
 * Takes the whole app with a simulated hub from the checklist through request, connection and
 * calibration to play, and disturbs it on the way with lost radio, pulled plugs, pauses and
 * covering windows. A test typically calls Enter, changes the hub or the phone, and then lets
 * Await, AwaitPlay or Whole.Until step time until a message or state appears. Said is the message
 * on show, empty if there is none, and Station is the step the flow has reached. Changes meant to
 * meet the flow at its start, such as switching the hub off, must come before Enter.
 */
using System.Numerics;
using Desktop;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Halix;
using Pivra.Connection;
using Programming;
using StandIns;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using static Halix.ConnectionLocalization;
using ParentalGateWindow = Kivo.Core.UI.ParentalGateWindow;
using Status = Halix.UIConnectionIndicator.Status;

namespace Pivra.Tests.Connection;

public sealed class ConnectionFlowTests : ConnectionTest
{
    [Fact]
    public void An_activity_asks_for_the_hub_calibrates_it_and_the_next_keeps_it()
    {
        // Off before Enter, so that the flow stops at its request instead of connecting straight
        // away.
        Hub.SwitchOff();
        Enter();
        var heard = new List<string>();
        Controller.onConnectionSucceeded += () => heard.Add("connected");
        Controller.onCalibrationCompleted += () => heard.Add("calibrated");
        Await(ConnectionHeadline);
        Assert.Equal((FlowState.Connection, Status.NotConnected, false), (Station, Corner.ConnectionIndicator.Shown, AreControlsOn));
        // The default activity offers no way to dismiss the request. Tests that dismiss it enter
        // FreePlay.
        Assert.False(Panel.MessageContent.DismissButton.Object.ActiveSelf);

        Hub.SwitchOn();
        Await(PleaseWait);
        Assert.Equal(Status.Connecting, Corner.ConnectionIndicator.Shown);
        AwaitPlay();
        Assert.Equal(["connected", "calibrated"], heard);
        Assert.Equal((Status.Connected, false), (Corner.ConnectionIndicator.Shown, IsScanning));

        // Subscribed before the second Enter, so that a disconnection between the two activities
        // would be recorded.
        Hubs.DeviceManager!.OnDeviceDisconnected += (_, _) => heard.Add("lost");
        Enter(needsDevices: true);
        Await(MotorMissing);
        // The motor alone completes the set, because the hub starts with its sensor in socket C.
        Hub.Plug(Socket.D, IoType.TachoMotor);
        AwaitPlay(seconds: 1);
        Assert.DoesNotContain("lost", heard);
    }

    /// <summary>A picture that is shown for the first time comes a frame late.</summary>
    [Fact]
    public void The_hub_is_never_missing_from_its_tag()
    {
        Hub.SwitchOff();
        Enter();
        var screen = new PixelTexture(World.Screen.Width, World.Screen.Height);
        // Added before the handler that checks, since handlers run in the order they were added
        // and the check must read the frame just drawn.
        World.Phases.Drawing += () => screen.Write(pixels => World.Display.Draw(pixels));
        var middle = World.PointOn("Hub indicator");
        var missing = new List<Status>();
        // The check starts once the first picture is there; before that, its late frame would
        // count as missing.
        Whole.Until(IsThere);
        World.Phases.Drawing += () =>
        {
            if (!IsThere())
                missing.Add(Corner.ConnectionIndicator.Shown);
        };

        // Switching on and then off leads the tag through its changes of status, and a gap at any
        // of them adds that status to the list.
        Hub.SwitchOn();
        AwaitPlay();
        Hub.SwitchOff();
        World.StepSeconds(0.5);

        Assert.Empty(missing);

        // It is darker than the paper behind it.
        bool IsThere() => screen[(int)middle.X, (int)middle.Y] is { A: 1, G: < 0.7f };
    }

    [Fact]
    public void The_motor_is_asked_for_before_the_sensor_and_again_after_whatever_covers_the_request()
    {
        // Now both are missing, as nothing is plugged into socket D yet.
        Hub.Unplug(Socket.C);
        Enter(needsDevices: true);
        Await(MotorMissing);

        Hub.State.IsOverheating = true;
        Await(OverHeating);
        Tap("Message/Dismiss");
        Await(MotorMissing);
        Hub.State.IsOverheating = false;
        World.StepSeconds(0.5);
        Hub.State.IsOverheating = true;
        // The alert ends while the message is still changing, so the request has to survive a
        // change that is overtaken by the next.
        Whole.Until(() => Panel.IsRunningContentChange);
        Hub.State.IsOverheating = false;
        Await(MotorMissing);

        Hub.Plug(Socket.D, IoType.TachoMotor);
        Await(SensorMissing);
        // Entering again with the motor in place must go straight to the sensor.
        Enter(needsDevices: true);
        Await(SensorMissing);
        Tap("Hub indicator");
        Assert.Equal("", Said);
        Tap("Board/Close");
        Await(SensorMissing);

        Hub.Plug(Socket.C, IoType.VisionSensor);
        AwaitPlay();
    }

    [Theory]
    [InlineData("a plug")]
    [InlineData("another window")]
    public void A_calibration_that_is_cut_short_starts_again(string by)
    {
        Enter();
        // Slowed down so that the test can step in while the calibration is still running.
        CalibrateSlowly();
        var starts = 0;
        // Counts only the calls that report a start. The first calibration makes it 1 and the
        // restart 2; a third would mean a needless repeat.
        ZIBHub.ExecutionEngineEventHandler.onCalibrationCallBack += isRunning => starts += isRunning ? 1 : 0;
        Whole.Until(() => Controller.IsCalibrating);
        if (by == "a plug")
            Hub.Unplug(Socket.C);
        else
            World.RaiseFocus(false);

        AwaitPlay();
        Assert.Equal(2, starts);
    }

    [Fact]
    public void While_a_hub_is_readied_neither_a_tap_nor_a_key_uncovers_the_way_back()
    {
        Enter(FreePlay);
        CalibrateSlowly();
        Await(PleaseWait);
        World.StepSeconds(0.3);
        // A click and the Enter key are tried first, because either might take away what covers
        // the screen.
        World.Click(new Vector2(60, 400));
        World.Strike(KeyCode.Enter);
        World.Step();

        // Tap throws when something lies over its target and names it in the message, which shows
        // that the blocker is still up.
        Assert.Contains("InputBlocker", Assert.Throws<InvalidOperationException>(() => World.Tap("Way back/Back")).Message);
        AwaitPlay();
    }

    [Fact]
    public void A_control_comes_up_again_when_the_hub_is_lost_under_the_finger()
    {
        Enter(FreePlay);
        AwaitPlay();
        var (play, at) = (Corner.StartExecutionButton, World.PointOn(Corner.StartExecutionButton));
        World.PressMouse(at);
        World.StepSeconds(0.3);
        // Proves that the button was really down; otherwise the zero at the end would say nothing.
        Assert.NotEqual(0, play.BtnPress.CurrentTime);

        Hub.State.Radio.IsOutOfReach = true;
        Whole.Until(() => !play.isInteractableState);
        World.ReleaseMouse(at);
        World.StepSeconds(0.5);
        // The button was disabled while held, so it must come up without being interactable at the
        // release.
        Assert.Equal(0, play.BtnPress.CurrentTime);
    }

    [Theory]
    [InlineData("connecting")]
    [InlineData("being read out")]
    [InlineData("offered an update")]
    [InlineData("asked for the motor")]
    [InlineData("calibrating")]
    [InlineData("playing")]
    public void A_hub_that_is_lost_is_mourned_for_two_seconds_and_found_again(string stage)
    {
        // Installed before Enter, so that the flow finds the old firmware when it reads out the
        // hub.
        if (stage == "offered an update")
            Hub.InstallOldFirmware();
        Enter(needsDevices: stage == "asked for the motor");
        CalibrateSlowly();
        // Stops at the named stage. "playing" is the default case, and slowed calibration gives
        // "calibrating" time to be seen.
        Whole.Until(() => stage switch
        {
            "connecting" => Hubs.IsConnectedOrConnecting,
            "being read out" => Hub.IsConnected,
            "offered an update" => Said == NewFirmware,
            "asked for the motor" => Said == MotorMissing,
            "calibrating" => Controller.IsCalibrating,
            _ => Station == FlowState.Activity,
        });

        Hub.State.Radio.IsOutOfReach = true;
        Await(ConnectionFailed);
        // The failure must still show after two seconds and give way within one more, so it lasts
        // between two and three.
        World.StepSeconds(2);
        Assert.Equal((ConnectionFailed, Status.Failed, false), (Said, Corner.ConnectionIndicator.Shown, AreControlsOn));
        Await(ConnectionHeadline, seconds: 1);
        Assert.True(Corner.CanvasGroup!.IsInteractable);

        // Clears what the different stages left in the way, old firmware or a missing motor,
        // before the hub is in reach again, so one ending serves all of them.
        Hub.State.Firmware = Hub.Model.Firmware;
        Hub.Plug(Socket.D, IoType.TachoMotor);
        Hub.State.Radio.IsOutOfReach = false;
        AwaitPlay();
    }

    [Fact]
    public void A_hub_that_has_been_calling_all_along_is_taken_when_the_first_fails()
    {
        Enter();
        Whole.Until(() => Hubs.IsConnectedOrConnecting);
        // Brought in once the first attempt is under way, so the flow can't choose it from the
        // start.
        var other = BringHub(1);
        Hub.State.Radio.IsOutOfReach = true;

        Await(ConnectionHeadline);
        AwaitPlay();
        Assert.True(other.IsConnected);
    }

    [Fact]
    public void Offline_a_pause_while_a_hub_from_the_list_connects_doesnt_leave_the_child_waiting()
    {
        Hub.SwitchOff();
        Enter(FreePlay);
        Await(ConnectionHeadline);
        Tap("Message/Dismiss");
        Hub.SwitchOn();
        Tap("Hub indicator");
        World.StepSeconds(1);
        World.Tap(World.FindComponent<HardwareDeviceView>()!);
        // The pause comes as soon as the link stands, before the tag shows the hub as connected,
        // so the readying has to be finished or repeated after it.
        Whole.Until(() => Hub.IsConnected);

        World.RaisePaused(true);
        World.StepSeconds(1);
        World.RaisePaused(false);
        Whole.Until(() => Corner.ConnectionIndicator.Shown == Status.Connected);
        AwaitPlay();
    }

    [Fact]
    public void The_canvas_stands_still_until_the_hub_is_ready_also_when_the_list_closes_before()
    {
        Hub.SwitchOff();
        Enter();
        Await(ConnectionHeadline);
        Tap("Hub indicator");
        Hub.SwitchOn();
        Whole.Until(() => World.FindComponent<HardwareDeviceView>() is not null);
        World.StepSeconds(0.5);
        World.Tap(World.FindComponent<HardwareDeviceView>()!);

        Await(PleaseWait);
        // The list has closed, yet that must neither unlock panning nor let a single tap start a
        // program before the hub is ready.
        Assert.Equal((false, true, false), (Hubs.IsHardwareDialogOpen, CameraManager.Instance.LockPan, ExecutionEngine.AllowExecuteOnSingleTap));
        AwaitPlay();
        Assert.True(ExecutionEngine.AllowExecuteOnSingleTap);
    }

    [Fact]
    public void The_request_for_a_lost_hub_doesnt_peep_out_behind_the_recorder_but_waits_for_its_end()
    {
        OpenRecorder();
        Hub.SwitchOff();
        Await(ConnectionHeadline);
        // The request exists but lies behind the recorder, so the tap can't reach it until the
        // recorder is closed.
        Assert.Throws<InvalidOperationException>(() => World.Tap("Message/Dismiss"));

        Tap("AudioRecordingDialog(Clone)/Board/Close");
        Tap("Message/Dismiss");
        Assert.Equal("", Said);
    }

    [Fact]
    public void An_open_recorder_still_guards_the_palette_when_a_lost_hub_is_back()
    {
        OpenRecorder();
        Hub.SwitchOff();
        Await(ConnectionHeadline);
        Hub.SwitchOn();
        AwaitPlay();

        // When the request goes because the hub is back, it must leave the blocker that the
        // recorder still needs.
        Assert.Contains("InputBlocker", Assert.Throws<InvalidOperationException>(() => World.Tap("Tabs/UserSounds")).Message);
    }

    [Theory]
    [InlineData("the list of hubs")]
    [InlineData("the instructions")]
    public void A_sensor_that_is_pulled_out_behind_something_is_asked_for_afterwards(string cover)
    {
        Enter(LessonWithInstructions, needsDevices: true);
        Hub.Plug(Socket.D, IoType.TachoMotor);
        AwaitPlay();
        var instructions = UIManager.Instance.Get<UIBuildingInstructionsPanel>()!.DragPanel;
        if (cover == "the instructions")
            instructions.Show(immediately: true);
        else
            Tap("Hub indicator");
        World.StepSeconds(1);
        Hub.Unplug(Socket.C);
        World.StepSeconds(1);
        // Nothing is asked while the cover is there; the request has to follow within a second of
        // its going.
        Assert.Equal("", Said);

        if (cover == "the instructions")
            instructions.Hide(immediately: true);
        else
            Tap("Board/Close");
        Await(SensorMissing, seconds: 1);
        Hub.Plug(Socket.C, IoType.VisionSensor);
        AwaitPlay();
    }

    [Fact]
    public void Without_Bluetooth_the_request_comes_back_after_the_list_so_that_it_can_be_dismissed()
    {
        Whole.Phone.SwitchedOn.Remove(PhoneFeature.Bluetooth);
        Enter(FreePlay);
        World.StepSeconds(1);
        // Closed with Bluetooth still off, so the flow goes on to a request that no hub can answer
        // and that can only be dismissed.
        World.FindComponent<CheckList>()!.CloseCheckList();
        Await(ConnectionHeadline);

        Tap("Hub indicator");
        Tap("Board/Close");
        Await(ConnectionHeadline, seconds: 1);
    }

    [Fact]
    public void Other_childrens_hubs_come_and_go_unnoticed()
    {
        EnterAndConnect();
        var classroom = Enumerable.Range(1, 20).Select(BringHub).ToList();
        var changes = 0;
        Hubs.DeviceManager!.OnDeviceStateUpdated += (_, _, _) => changes++;
        Hubs.StartScanning();

        for (var round = 0; round < 40; round++)
        {
            // 7 and 20 have no common factor, so twenty rounds reach each hub once: 0, 7, 14, 1
            // and so on. The first twenty take the hubs out of reach and the next twenty bring
            // them back.
            var radio = classroom[round * 7 % 20].State.Radio;
            radio.IsOutOfReach = !radio.IsOutOfReach;
            Assert.False(World.StepUntil(() => !AreControlsOn || Said != "" || Corner.ConnectionIndicator.Shown != Status.Connected, seconds: 0.2));
        }

        // Proves that the manager did notice the traffic; without it the quiet above would mean
        // nothing.
        Assert.True(changes > 40);
        Assert.Equal([Hub], classroom.Append(Hub).Where(hub => hub.IsConnected));
    }

    [Fact]
    public void An_idle_hub_is_switched_off_but_not_while_a_program_runs()
    {
        EnterAndConnect();
        // 0.05 minutes are 3 seconds. The program runs for 5, longer than that, and the count
        // starts when it ends: the hub is still on after 2.8 seconds and off within one more.
        Controller.SetTimeOut(newTimeOutDurationInMinutes: 0.05f);
        ZIBHub.ExecutionEngineEventHandler.ExecutionCallback(ExecutionType.Program, true);
        World.StepSeconds(5);
        ZIBHub.ExecutionEngineEventHandler.ExecutionCallback(ExecutionType.Program, false);
        World.StepSeconds(2.8);
        Assert.True(Hub.IsOn);

        Await(ConnectionHeadline, seconds: 1);
        Assert.Equal((false, Status.NotConnected), (Hub.IsOn, Corner.ConnectionIndicator.Shown));

        Hub.SwitchOn();
        Whole.Until(() => Hub.IsConnected);
        // The limit also holds for the hub after it has connected again.
        Whole.Until(() => !Hub.IsOn, seconds: 6);
    }

    [Fact]
    public void The_short_idle_time_holds_only_while_the_instructions_are_down()
    {
        Enter(LessonWithInstructions);
        AwaitPlay();
        // The setting is in minutes, so it is turned into seconds, with 2 more as a margin.
        var shortTime = DataStorage.Config!.BuildingInstructionsConnectionsTimeOut * 60 + 2;
        var instructions = UIManager.Instance.Get<UIBuildingInstructionsPanel>()!.DragPanel;
        // With the instructions up, the same stretch of time must not switch the hub off.
        Assert.False(World.StepUntil(() => !Hub.IsOn, shortTime));

        instructions.Show(immediately: true);
        World.StepSeconds(shortTime);
        // Behind the instructions the app neither scans nor asks; the request waits until they are
        // hidden.
        Assert.Equal((false, false, ""), (Hub.IsOn, IsScanning, Said));

        instructions.Hide(immediately: true);
        Await(ConnectionHeadline, seconds: 1);
    }

    [Fact]
    public void A_dismissed_request_stays_away_and_the_controls_stay_on()
    {
        Hub.SwitchOff();
        Enter(FreePlay);
        Await(ConnectionHeadline);
        Tap("Message/Dismiss");
        World.StepSeconds(3);
        Assert.Equal((FlowState.Activity, "", false, true), (Station, Said, IsScanning, AreControlsOn));
        // Dismissing the request means going offline, so programs may now run without a hub.
        Assert.False(ZIBHub.ZIBInterface!.ExecutionRequiresHubConnection);

        Hub.SwitchOn();
        Tap("Hub indicator");
        World.StepSeconds(2);
        Tap("Board/Close");
        World.StepSeconds(1);
        // Looking at the list without choosing a hub leaves the child offline, even though one is
        // calling.
        Assert.Equal((false, "", true), (Hub.IsConnected, Said, AreControlsOn));
    }

    [Fact]
    public void A_notice_goes_with_its_alert_and_closing_it_isnt_going_offline()
    {
        EnterAndConnect();
        Hub.State.Battery = 1;
        // A battery level of 1 alone brings up no message.
        Assert.False(World.StepUntil(() => Said != "", seconds: 1));

        Hub.State.IsOverheating = true;
        Await(OverHeating);
        Hub.State.IsOverheating = false;
        AwaitPlay(seconds: 1);

        Hub.State.IsOverheating = true;
        Await(OverHeating);
        // Dismissed while the hub is still hot, so the notice must neither return nor, as the last
        // line checks, count as going offline.
        Tap("Message/Dismiss");
        AwaitPlay(seconds: 1);
        Hub.State.IsOverheating = false;
        Assert.False(World.StepUntil(() => Said != "", seconds: 1));
        Assert.True(ZIBHub.ZIBInterface!.ExecutionRequiresHubConnection);
    }

    [Fact]
    public void A_pause_lets_go_of_the_hub_and_quitting_switches_it_off()
    {
        EnterAndConnect();
        World.RaisePaused(true);
        World.StepSeconds(3);
        // The hub stays on but is free for others, and the app doesn't look for it while paused.
        Assert.Equal((true, false, false), (Hub.IsOn, Hub.IsConnected, IsScanning));

        World.RaisePaused(false);
        Await(PleaseWait);
        AwaitPlay();

        World.RaiseQuit();
        World.StepSeconds(0.5);
        Assert.False(Hub.IsOn);
    }

    [Fact]
    public void A_pause_in_the_middle_of_a_lesson_stops_the_motors_and_keeps_the_hub()
    {
        Whole.Open(Lesson);
        var child = new HandFollower(Whole);
        // Plays until a motor turns, so that there is something for the pause to stop.
        child.PlayUntil(() => Hub.State.Motors.Values.Any(motor => motor.Speed != 0));
        Assert.Equal(FlowState.Tutorial, Station);

        World.RaisePaused(true);
        World.StepSeconds(0.2);
        // Just 0.2 seconds into the pause the motors already rest while the link still stands.
        Assert.Equal((true, true), (Hub.IsConnected, Hub.State.Motors.Values.All(motor => motor.Speed == 0)));
        World.RaisePaused(false);
        child.FinishTutorial();
    }

    [Theory]
    [InlineData("is left alone", false)]
    [InlineData("is minimised", true)]
    [InlineData("is closed", false)]
    public void In_the_lobby_the_hub_is_let_go_or_switched_off_when_the_app(string happening, bool staysOn)
    {
        EnterAndConnect();
        Tap("Way back/Back");
        Whole.Until(() => Whole.IsAt(EScene.Lobby));
        Assert.True(Hub.IsConnected);

        if (happening == "is minimised")
            World.RaisePaused(true);
        else if (happening == "is closed")
            World.RaiseQuit();
        // Left alone, the hub has to outlast the lobby's limit, given in minutes; the other two
        // cases show within a second.
        World.StepSeconds(happening == "is left alone" ? (DataStorage.Config!.ConnectionTimeOut * 60) + 2 : 1);
        Assert.Equal((false, staysOn), (Hub.IsConnected, Hub.IsOn));
    }

    [Fact]
    public void Leaving_ends_the_scan_for_good()
    {
        Hub.SwitchOff();
        Enter();
        Await(ConnectionHeadline);
        Tap("Way back/Back");
        // Switched on while the scene is still changing, so a scan that outlived the activity
        // would find and connect it.
        Hub.SwitchOn();

        Whole.Until(() => Whole.IsAt(EScene.Lobby));
        World.StepSeconds(2);
        Assert.Equal((false, false), (IsScanning, Hub.IsConnected));
    }

    [Fact]
    public void The_third_tap_or_double_click_on_the_hints_opens_the_gate_and_cancelling_that_asks_for_the_hub_again()
    {
        Hub.SwitchOff();
        Enter();
        Await(ConnectionHeadline);
        Tap("Message/Help");
        foreach (var hint in HintsContent)
        {
            Await(hint, seconds: 1);
            Assert.Null(World.FindComponent<ParentalGateWindow>());
            // Keeps this pair of clicks apart from the one before. The two clicks below, 0.1
            // seconds apart, must turn one page, or the next hint would be skipped.
            World.StepSeconds(0.6);
            var next = World.PointOn("Next hint");
            World.Click(next);
            World.StepSeconds(0.1);
            World.Click(next);
        }

        World.StepSeconds(1);
        World.Tap(World.FindComponent<ParentalGateWindow>()!.BackButton);
        Await(ConnectionHeadline);
        Hub.SwitchOn();
        AwaitPlay();
    }

    [Theory]
    [InlineData(FlowState.Checklist)]
    [InlineData(FlowState.Connection)]
    public void Open_hints_go_up_when_the_flow_starts_again_since_they_would_hide_the_way_back(FlowState waitsAt)
    {
        EnterAndConnect();
        Tap("Hints/Blind/Content/Tongue/Handle");
        World.StepSeconds(1);
        var hints = UIManager.Instance.Get<UIHintsPanel>()!.DragPanel;
        Assert.Equal(DragDownPanel.EState.Down, hints.State);

        Hub.SwitchOff();
        Await(ConnectionHeadline);
        if (waitsAt == FlowState.Checklist)
            Whole.Phone.SwitchedOn.Remove(PhoneFeature.Bluetooth);
        // The checklist has to read the phone again before the reset, so that the restarted flow
        // knows that Bluetooth is gone.
        World.FindComponent<CheckList>()!.RequestStatus();
        StateManager.Instance.Reset();
        World.StepSeconds(2);

        Assert.Equal((waitsAt, DragDownPanel.EState.Up), (Station, hints.State));
    }

    [Fact]
    public void Inside_a_block_the_flow_does_not_wait_for_instructions_that_are_hidden_there()
    {
        Enter(821);
        AwaitPlay();
        // Marks the activity as not yet entered, so that the restarted flow has reason to show its
        // instructions.
        Prefs.SetHasEnteredActivity(ZIBHub.Instance.CurrentActivityData!, false);
        Tap("Tabs/compositeblock");
        World.StepSeconds(1);
        World.Click(World.PointOn(World.FindComponents<BlockPaletteView>().First(entry => entry.Definition is ICompositeBlockDefinition)));
        Tap("CompositeBlockDropZone/Border");
        World.StepSeconds(2);
        // Makes sure that the block is open, as the reset below is meant to happen inside it.
        Assert.NotEqual("", CanvasHandler.Instance.EditedBlockId);

        StateManager.Instance.Reset();

        AwaitPlay();
    }

    /// <summary>
    /// Leaves the recorder open over a running activity. The microphone is replaced first, so that
    /// the recorder finds it when it opens.
    /// </summary>
    private void OpenRecorder()
    {
        World.Sound.Microphone.Device = new Engine.Sound.Devices.FedMicrophone();
        Enter(FreePlay);
        AwaitPlay();
        Tap("Tabs/UserSounds");
        Tap("NewSoundBlockButton(Clone)");
    }
}
