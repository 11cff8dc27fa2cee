/*
 * Ties the hub's tag to the list of hubs, and lets other code switch the tag and the start and
 * stop controls on or off. A click toggles the list, unless codingComponentState finds something
 * that must not be interrupted. That state is worked out afresh on each read from two sources: the
 * task due in the ConnectionFlowController, and a flag that the sound recorder's events set.
 * OnFirstUpdate finds the controller, subscribes and initialises the controls; OnDestroyed undoes
 * the recorder's subscriptions.
 */
using System.Numerics;

namespace Halix;

/// <summary>The corner with the hub's indicator, which opens the list of hubs, and the controls that start and stop the program.</summary>
public sealed class DeviceConnectionPanel : UIPanel
{
    private ConnectionFlowController? connection;
    private bool isRecorderOpen;

    /// <summary>What keeps the list of hubs from being opened.</summary>
    public enum CodingComponentState
    {
        IdleOrIrrelevant = 0,
        FlashingFirmware = 1,
        Connecting = 2,
        Calibrating = 3,
        RecordingSound = 4,
    }

    [Authored]
    public Button AdvConnectionButton { get; set; } = null!;

    [Authored]
    public StopControl StopExecutionButton { get; set; } = null!;

    [Authored]
    public StartControl StartExecutionButton { get; set; } = null!;

    [Authored]
    public UIConnectionIndicator ConnectionIndicator { get; set; } = null!;

    /// <summary>Where the tutorial's hand presses the stop control, in pixels.</summary>
    public Vector2 GlobalStopScreenPos => StopExecutionButton.Transform.Position.AsVector2();

    /// <summary>The child has chosen to play without a hub: the controls stay on, whatever hubs come and go around it.</summary>
    public bool IsOffline => connection is { IsInOfflineMode: true };

    /// <summary>
    /// An open recorder outranks whatever the hub needs. Scanning, a firmware offer and a missing
    /// plug fall to the last case, so the list can still be opened then; so does a controller that
    /// is not yet found.
    /// </summary>
    private CodingComponentState codingComponentState => isRecorderOpen ? CodingComponentState.RecordingSound : connection?.Due.Task switch
    {
        ConnectionTask.Update => CodingComponentState.FlashingFirmware,
        ConnectionTask.Wait => CodingComponentState.Connecting,
        ConnectionTask.Calibrate => CodingComponentState.Calibrating,
        _ => CodingComponentState.IdleOrIrrelevant,
    };

    public void SetControlsEnabled(bool enabled)
    {
        StopExecutionButton.SetState(enabled);
        StartExecutionButton.SetState(enabled);
    }

    public void SetAdvConnectionDialogEnabled(bool enabled) => AdvConnectionButton.Interactable = enabled;

    public void ConnectionSettingsDialogClicked()
    {
        var (hubs, flow) = (ZIBHub.DeviceConnectionController, StateManager.Instance);
        // A click is dropped here whether it would open or close the list: while a hub is being
        // connected or read out, Due gives Wait even with the list open, and the tag can't close
        // it.
        if (codingComponentState != CodingComponentState.IdleOrIrrelevant || flow.CurrentFlowState is FlowState.Checklist or FlowState.Tutorial)
            return;

        if (!hubs.IsHardwareDialogOpen)
        {
            hubs.OpenHardwareConnectionDialog();
            return;
        }

        hubs.CloseHardwareConnectionDialog();
        // An activity goes on after the list closes; in any other state that gets this far the
        // flow is reset.
        if (flow.CurrentFlowState != FlowState.Activity)
            flow.Reset();
    }

    protected override void OnFirstUpdate()
    {
        connection = World.FindComponent<ConnectionFlowController>();
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogOpened += OnRecorderOpened;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogClosed += OnRecorderClosed;
        StopExecutionButton.Init();
        StartExecutionButton.Init();
        ConnectionIndicator.Init();
        AdvConnectionButton.Clicked += ConnectionSettingsDialogClicked;
    }

    protected override void OnDestroyed()
    {
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogOpened -= OnRecorderOpened;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogClosed -= OnRecorderClosed;
    }

    private void OnRecorderOpened(IReadOnlyDictionary<string, Rect> buttons) => isRecorderOpen = true;

    private void OnRecorderClosed() => isRecorderOpen = false;
}
