/*
 * Checks the controls around the code canvas against a simulated hub: when a control can be used,
 * how its light follows a run, and when the back button waves, hides or refuses to leave. A test
 * adds its component with AddControl or AddBackButton, brings about a change through a program, a
 * hub or the canvas state, and steps the world where the reaction takes time. Where leaving
 * matters, EmptyScenes records the scene changes instead of loading anything.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Input.Events;
using Engine.Ui;
using Halix;
using KivoDeviceSDK;
using Pivra.Tests.Host;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Updates;

namespace Pivra.Tests.Shell;

public sealed class CodeCanvasControlTests : BridgeTest
{
    [Fact]
    public void A_control_works_while_some_hub_is_ready_whatever_other_hubs_do_but_not_during_a_calibration()
    {
        var control = AddControl();
        Enter(ProgramOf("Start"));
        Assert.False(control.isInteractableState);

        ConnectHub();
        // Only the appearance of this hub among the devices is awaited and nothing connects it, so
        // the first hub alone has to keep the control on.
        Plugin.Peripherals.Add(new SimulatedHub(HubModel.Hub64, "02:00:00:00:00:02"));
        Assert.True(World.StepUntil(() => KivoDeviceManager.Instance!.Devices.Length == 2));
        Assert.Same(control.OnSprite, control.VisualApperance.Sprite);

        ZIBHub.ExecutionEngineController.Calibrate(null);
        // No step lies between the call and this check: the calibration has to switch the control
        // off at once, and its end switches it on again by itself.
        Assert.False(control.isInteractableState);
        Assert.True(World.StepUntil(() => control.isInteractableState));

        DisconnectHub();
        Assert.False(control.isInteractableState);
    }

    [Fact]
    public void In_offline_mode_no_hub_switches_a_control_off()
    {
        var control = AddControl();
        Prefs.SetOfflineMode(true);
        Enter(ProgramOf("Start"));
        Assert.True(control.isInteractableState);

        ConnectHub();
        DisconnectHub();
        Assert.True(control.isInteractableState);
    }

    [Fact]
    public void A_controls_light_follows_a_run()
    {
        var control = AddControl();
        var project = Enter(ProgramOf("Start WaitForTime"));
        ConnectHub();

        project.StartExecution();
        Assert.True(World.StepUntil(() => control.Light.HasFlag(Unrest.StripRunning)));
        project.StopExecution();
        Assert.True(World.StepUntil(() => !control.Light.HasFlag(Unrest.StripRunning)));
    }

    [Fact]
    public void The_back_button_waves_when_the_screen_was_left_alone_after_a_run_until_it_is_touched()
    {
        var wave = AddBackButton().IndicatorModifiers[0];
        var project = Enter(ProgramOf("Start WaitForTime"), new ActivityData { BackButtonIndicator = true, BackbuttonIndicatorDelay = 2 });
        ConnectHub();
        // These three seconds are longer than the delay of 2 but lie before the run, so they
        // mustn't count towards it.
        World.StepSeconds(3);
        project.StartExecution();
        World.StepSeconds(0.5);
        project.StopExecution();

        // The delay runs from the stop: 1.9 seconds are still too short, and 1.9 + 0.2 = 2.1 are
        // past it.
        World.StepSeconds(1.9);
        Assert.False(wave.IsAnimating);
        World.StepSeconds(0.2);
        Assert.True(wave.IsAnimating);

        // A touch anywhere ends the waving and starts the delay anew, so 1.9 seconds later the
        // button still rests.
        World.Click(Vector2.One);
        World.StepSeconds(1.9);
        Assert.False(wave.IsAnimating);
    }

    [Fact]
    public void The_back_button_hides_inside_a_block_however_soon_that_is_left_and_leads_to_the_lobby_once()
    {
        var scenes = new EmptyScenes(World);
        var actions = new List<FlowAction>();
        World.CreateObject("Flow").AddComponent<StateManager>().onStateAction += (_, action) => actions.Add(action);
        var back = AddBackButton();

        ZIBInterface.Instance!.CanvasChangedState("block");
        // The block is left before a single step has passed, so a hiding that was already under
        // way mustn't win in the five steps that follow.
        ZIBInterface.Instance.CanvasChangedState(null);
        World.Step(5);
        Assert.True(back.IsVisible);

        ZIBInterface.Instance.CanvasChangedState("block");
        World.Step(2);
        // Hiding leaves the object itself active; only IsVisible changes.
        Assert.Equal((false, true), (back.IsVisible, back.Object.ActiveSelf));

        back.Button.OnClicked();
        // The second click comes while the first is still leading away, and mustn't start another
        // change of scene.
        back.Button.OnClicked();
        Assert.Equal([EScene.Lobby], scenes.Started);
        Assert.Contains(FlowAction.Abort, actions);
    }

    [Fact]
    public void The_back_button_keeps_the_child_on_the_canvas_while_a_hub_is_flashed()
    {
        var scenes = new EmptyScenes(World);
        World.CreateObject("Flow").AddComponent<StateManager>();
        var back = AddBackButton();
        var devices = ZIBHub.DeviceConnectionController.DeviceManager!;
        var image = File.ReadAllBytes(FirmwareImage.Shipped.LocalPath);
        ConnectHub();

        // SystemType holds two numbers: the bits from the sixth upwards give the system type and
        // the lower five the second number. For example, 0x41 splits into 2 and 1.
        devices.FlashFirmware(Hub.Id, FlashCompletionAction.AdvertiseNewImage, image, (DeviceSystemType)(Hub.Model.SystemType >> 5), Hub.Model.SystemType & 0x1F);
        Assert.True(World.StepUntil(() => devices.FlashState == DeviceFlashState.Flashing, seconds: 30));
        back.Button.OnClicked();
        Assert.Empty(scenes.Started);

        Assert.True(World.StepUntil(() => devices.FlashState == DeviceFlashState.Idle, seconds: 60));
        back.Button.OnClicked();
        // A single entry also proves that the refused click wasn't kept and carried out later.
        Assert.Single(scenes.Started);
    }

    private Control AddControl()
    {
        var control = World.CreateObject("Play").AddComponent<Control>();
        control.VisualApperance = control.Object.AddComponent<Image>();
        control.OnSprite = new Sprite(new PixelTexture(1, 1));
        control.Init();
        return control;
    }

    private CCBackButton AddBackButton()
    {
        var back = World.CreateObject("Back").AddComponent<CCBackButton>(made => made.IsVisible = true);
        back.Button = back.Object.AddComponent<ButtonBehaviour>();
        back.IndicatorModifiers = [back.Object.AddComponent<UIRotationModifier>(wave => wave.IsLoopable = true)];
        // Setup follows once the button and its wave are in place, and two steps then let the
        // component settle before a test uses it.
        back.Setup();
        World.Step(2);
        return back;
    }

    private sealed class Control : BaseControl
    {
        public Unrest Light { get; private set; }

        public override void OnPointerClick(PointerEventData eventData)
        {
        }

        /// <summary>
        /// Copies the state that the base class keeps in lastUnrest, so tests can read it from
        /// outside.
        /// </summary>
        public override void UpdateLight() => Light = lastUnrest;
    }
}
