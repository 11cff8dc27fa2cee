/*
 * Drives the whole app from the lobby into an activity, and reads the outcome from the dialog, the
 * controls and the connection's managers. A test starts with Enter or EnterAndConnect, then mixes
 * Tap, Await and AwaitPlay with direct changes to the simulated hub. The properties look their
 * objects up anew at each use, so they can be read only once the app has created these.
 */
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Halix;
using KivoDeviceSDK;
using Programming;
using Programming.Persistence;
using StandIns.Hubs;

namespace Pivra.Tests.Connection;

/// <summary>Base of tests that take the whole app through its connection flow, and look at it as the child does.</summary>
public abstract class ConnectionTest(PlatformIdentity? platform = null) : WholeAppTest(platform)
{
    protected const int Lesson = 112;
    protected const int LessonWithInstructions = 211;

    /// <summary>Can be played without a hub.</summary>
    protected const int FreePlay = 291;

    protected static DeviceConnectionController Hubs => ZIBHub.DeviceConnectionController;

    protected static FlowState Station => StateManager.Instance.CurrentFlowState;

    protected static UIConnectionPanel Panel => UIManager.Instance.Get<UIConnectionPanel>()!;

    protected static DeviceConnectionPanel Corner => UIManager.Instance.Get<DeviceConnectionPanel>()!;

    protected static bool AreControlsOn => Corner.StartExecutionButton.isInteractableState && Corner.StopExecutionButton.isInteractableState;

    protected static bool IsScanning => Hubs.DeviceManager!.ScanState != DeviceManagerState.NotScanning;

    /// <summary>The line under the dialog's picture; empty without the dialog.</summary>
    protected static string Said => Panel.Dialog.IsVisible
        ? string.Join(" | ", Panel.Object.GetComponentsInChildren<Label>().Where(label => label.Object.Name == "Header").Select(label => label.Text))
        : "";

    protected SimulatedHub Hub => Whole.Hub;

    protected ConnectionFlowController Controller => World.FindComponent<ConnectionFlowController>()!;

    protected void Enter(int activityId = Lesson, bool needsDevices = false)
    {
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(activityId)!;
        Prefs.SetTutorialComplete(activity, true);
        // Overwrites both needs, also with false, so that the activity's own data doesn't decide
        // about them. Open gets only the ID, so this counts on the storage handing out the same
        // object again.
        foreach (var need in new[] { nameof(ActivityData.RequireMotor), nameof(ActivityData.RequireSensor) })
            typeof(ActivityData).GetProperty(need)!.SetValue(activity, needsDevices);
        Whole.Open(activityId, connects: false);
    }

    protected void EnterAndConnect()
    {
        Enter();
        AwaitPlay();
    }

    /// <summary>Gives the project a calibration that takes a second.</summary>
    protected void CalibrateSlowly()
    {
        ExecutionManager.Instance.SetupPreExecution(new PProgram(new PCanvas(), ["DrivebasePortABrake"], null, null));
        Controller.onCalibrate += () => Hub.State.Radio.Delay = 0.5;
        Controller.onCalibrationCompleted += () => Hub.State.Radio.Delay = 0;
    }

    protected void Await(string line, double seconds = 30)
    {
        // The wait may run out without success, so the assertion decides, and shows the line that
        // stood there instead.
        World.StepUntil(() => Said == line, seconds);
        Assert.Equal(line, Said);
    }

    /// <summary>Waits until the child can program with a hub that is ready and has its address.</summary>
    protected void AwaitPlay(double seconds = 30)
    {
        World.StepUntil(() => Station == FlowState.Activity && Said == "" && AreControlsOn, seconds);
        Assert.Equal((FlowState.Activity, "", true), (Station, Said, AreControlsOn));
        World.StepSeconds(0.5);
        Assert.Equal((true, true, false), (UIManager.Instance.InputEnabled, Corner.CanvasGroup!.IsInteractable, CameraManager.Instance.LockPan));
        // Exactly one hub may be connected, and it must be the very object that address 0 leads
        // to. A test with two connected hubs can't use this method.
        var hub = Assert.Single(Hubs.DeviceManager!.DevicesConnected(true));
        Assert.Same(hub, Hubs.DeviceConnection!.DeviceAddressLookup.GetKivoDeviceForAddress(0));
    }

    /// <summary>When what is coming in has come to rest.</summary>
    protected void Tap(string name)
    {
        World.StepSeconds(0.6);
        World.Tap(name);
        World.StepSeconds(0.1);
    }

    protected SimulatedHub BringHub(int number)
    {
        // The number ends the ID in two hexadecimal digits, so 10 gives 0A and the name "Hub 10".
        // Within a test each number may be used once, or two hubs would share an ID.
        var hub = new SimulatedHub(HubModel.Hub64, $"02:00:00:00:01:{number:X2}", $"Hub {number}");
        Whole.Plugin.Peripherals.Add(hub);
        return hub;
    }
}
