using System.Numerics;
using KivoDeviceSDK;

namespace Halix;

/// <summary>The corner with the hub's indicator, which opens the list of hubs, and the controls that start and stop the program.</summary>
public sealed class DeviceConnectionPanel : UIPanel
{
    private IKivoDeviceManager? devices;
    private CodingComponentState codingComponentState;

    /// <summary>What keeps the list of hubs from being opened. What was told last holds.</summary>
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

    /// <summary>The child has chosen to play without a hub: the controls stay on, whatever hubs come and go.</summary>
    public bool IsOffline { get; set; }

    public void SetControlsEnabled(bool enabled)
    {
        StopExecutionButton.SetState(enabled);
        StartExecutionButton.SetState(enabled);
    }

    public void SetAdvConnectionDialogEnabled(bool enabled) => AdvConnectionButton.Interactable = enabled;

    public void ConnectionSettingsDialogClicked()
    {
        var (hubs, flow) = (ZIBHub.DeviceConnectionController, StateManager.Instance);
        if (codingComponentState != CodingComponentState.IdleOrIrrelevant || flow.CurrentFlowState is FlowState.Checklist or FlowState.Tutorial)
            return;

        if (!hubs.IsHardwareDialogOpen)
        {
            hubs.OpenHardwareConnectionDialog();
            return;
        }

        hubs.CloseHardwareConnectionDialog();
        if (flow.CurrentFlowState != FlowState.Activity)
            flow.Reset();
    }

    protected override void OnFirstUpdate()
    {
        ZIBHub.ExecutionEngineEventHandler.onCalibrationCallBack += OnCalibration;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogOpened += OnRecorderOpened;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogClosed += OnRecorderClosed;
        devices = ZIBHub.DeviceConnectionController.DeviceManager;
        devices?.OnDeviceStateUpdated += OnDeviceStateUpdated;
        devices?.OnDeviceFlashStateUpdated += OnFlashStateUpdated;

        StopExecutionButton.Init();
        StartExecutionButton.Init();
        ConnectionIndicator.Init();
        AdvConnectionButton.Clicked += ConnectionSettingsDialogClicked;
    }

    protected override void OnDestroyed()
    {
        ZIBHub.ExecutionEngineEventHandler.onCalibrationCallBack -= OnCalibration;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogOpened -= OnRecorderOpened;
        ZIBHub.AudioRecordingEventHandler.onAudioRecordingDialogClosed -= OnRecorderClosed;
        devices?.OnDeviceStateUpdated -= OnDeviceStateUpdated;
        devices?.OnDeviceFlashStateUpdated -= OnFlashStateUpdated;
    }

    private void OnCalibration(bool isRunning) => codingComponentState = isRunning ? CodingComponentState.Calibrating : CodingComponentState.IdleOrIrrelevant;

    private void OnRecorderOpened(IReadOnlyDictionary<string, Rect> buttons) => codingComponentState = CodingComponentState.RecordingSound;

    private void OnRecorderClosed() => codingComponentState = CodingComponentState.IdleOrIrrelevant;

    private void OnDeviceStateUpdated(IKivoDevice device, DeviceState oldState, DeviceState newState)
    {
        if (UIConnectionIndicator.IsOfOwnHub(oldState, newState))
            codingComponentState = newState is DeviceState.Connecting or DeviceState.Interrogating ? CodingComponentState.Connecting : CodingComponentState.IdleOrIrrelevant;
    }

    private void OnFlashStateUpdated(DeviceFlashState state) => codingComponentState = state switch
    {
        DeviceFlashState.Idle => CodingComponentState.IdleOrIrrelevant,
        >= DeviceFlashState.WaitingToConnectToBootLoader and <= DeviceFlashState.Flashing => CodingComponentState.FlashingFirmware,
        >= DeviceFlashState.FlashingCompleted and <= DeviceFlashState.ConnectingToNewlyFlashedDevice => CodingComponentState.Connecting,
        _ => codingComponentState,
    };
}
