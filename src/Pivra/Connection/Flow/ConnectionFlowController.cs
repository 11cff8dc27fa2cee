using Kivo.Logger;
using KivoDeviceSDK;

namespace Halix;

/// <summary>
/// The station of an activity that brings a hub from switched off to calibrated, and then watches over it while the
/// child programs. It draws nothing: the <see cref="UIConnectionPanel"/> shows what its events tell.
/// </summary>
public sealed partial class ConnectionFlowController : BaseFlowState
{
    private static readonly ILog Logger = LogManager.GetLogger<ConnectionFlowController>();

    private IKivoDeviceManager? deviceManager;
    private DragDownPanel? instructions;

    /// <summary>From a run to the next abort.</summary>
    private bool isInCharge;

    private InputHold? hold;

    public event Action? onScanning;

    public event Action? onConnecting;

    public event Action? onConnectionSucceeded;

    /// <summary>Tells also whether new firmware was being flashed.</summary>
    public event Action<DeviceDisconnectReason, bool>? onConnectionLost;

    public event Action? onAbort;

    /// <summary>The flow waits until the callback is called.</summary>
    public event Action<ConfirmFlashFirmware>? onNewFirmwareFound;

    /// <summary>Before <see cref="IsFlashingFirmware"/> becomes true.</summary>
    public event Action? onFirmwareFlashStarted;

    public event FirmwareProgressUpdated? onFirmwareProgressUpdated;

    /// <summary>After <see cref="IsFlashingFirmware"/> has become false.</summary>
    public event FirmwareProgressCompleted? onFirmwareFlashFinished;

    public event Action? onCalibrate;

    /// <summary>With either result.</summary>
    public event Action? onCalibrationCompleted;

    public event Action<IOType>? onRequiredServiceMissing;

    /// <summary>Tells also whether the alert has risen or fallen. Never for a low battery.</summary>
    public event Action<HubAlertType, bool>? onHubAlert;

    public event Action? onHardwareDialogOpened;

    /// <summary>For a later station that has been waiting for a lost hub.</summary>
    public event Action? onOfflineModeEntered;

    public override FlowState FlowState => FlowState.Connection;

    /// <summary>The child has chosen to play without a hub, and hasn't connected one since.</summary>
    public bool IsInOfflineMode { get; private set; }

    public bool IsExecuting => ZIBHub.ExecutionEngineEventHandler.IsExecuting;

    private static DeviceConnectionController Hubs => ZIBHub.DeviceConnectionController;

    private static ActivityData? Activity => ZIBHub.Instance?.CurrentActivityData;

    private static bool AreInstructionsOpen => BuildingInstructionsController.IsBuildingInstructionPanelOpen();

    /// <summary>Lets the activity go on without a hub, until it runs again or the child connects one after all.</summary>
    public void EnterOfflineMode()
    {
        IsInOfflineMode = true;
        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(false);
        ZIBHub.CanvasInteractionController.SetExecutionRequiresHubConnection(false);
        UIManager.Instance.Get<DeviceConnectionPanel>()?.SetControlsEnabled(true);
        GiveInputBack();
        RequestMoveToNextFlowState();
        onOfflineModeEntered?.Invoke();
        AskSoon();
    }

    /// <inheritdoc cref="HubKeeper.SetTimeOut(bool)"/>
    public void SetTimeOut(bool useBuildingInstructionDelay) => ZIBHub.HubKeeper.SetTimeOut(useBuildingInstructionDelay);

    /// <inheritdoc cref="HubKeeper.SetTimeOut(float)"/>
    public void SetTimeOut(float newTimeOutDurationInMinutes) => ZIBHub.HubKeeper.SetTimeOut(newTimeOutDurationInMinutes);

    public void ResetTimeOutTimer() => ZIBHub.HubKeeper.ResetTimeOutTimer();

    protected override void Setup()
    {
        instructions?.onStateChanged -= OnInstructionsMoved;
        instructions = UIManager.Instance.Get<UIBuildingInstructionsPanel>()?.DragPanel;
        instructions?.onStateChanged += OnInstructionsMoved;
        SetTimeOut(useBuildingInstructionDelay: instructions?.State == DragDownPanel.EState.Down);
        ZIBHub.CanvasInteractionController.SetExecutionRequiresHubConnection(true);
        ZIBHub.ExecutionEngineController.ToggleAutoCalibration(false);
        StateManager.Instance.NextSetup();
    }

    protected override void Run()
    {
        (isInCharge, IsInOfflineMode) = (true, false);
        var panels = UIManager.Instance;
        panels.Get<UIConnectionPanel>()?.SetConnectionFlowController(this);
        GiveInputBack();
        panels.Get<UIHintsPanel>()?.PushUp();
        hold = panels.HoldInput(this, panels.Get<UIConnectionPanel>(), panels.Get<CCBackButton>(), panels.Get<DeviceConnectionPanel>(), panels.Get<UIBuildingInstructionsPanel>());
        if (World.Platform.IsDebugBuild && Prefs.GetOfflineMode())
        {
            EnterOfflineMode();
            return;
        }

        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(true);
        Logger.Debug(Hubs.IsConnectedOrConnecting
            ? "ConnectionFlowController.Run: Doing post connection device setup"
            : "ConnectionFlowController.Run: Not connected, initiating scan if necessary");
        BeginAfresh();
    }

    /// <summary>The hub stays connected.</summary>
    protected override void Abort()
    {
        if (IsFlashingFirmware)
        {
            Logger.Debug("ConnectionFlowController.Abort: Preventing disconnect during firmware update.");
            return;
        }

        Logger.Debug("ConnectionFlowController.Abort: aborting connections.");
        isInCharge = false;
        GiveInputBack();
        if (!IsUpdating)
            Hubs.StopScanning();
        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(false);
        Logger.Debug("ConnectionFlowController.Abort: calling onAbort delegate.");
        onAbort?.Invoke();
    }

    protected override void OnEnabled()
    {
        if (ZIBHub.Instance is not { } bridge)
            return;

        Hubs.onAdvConnectionDialogToggled += OnHardwareDialogToggled;
        bridge.onCodingComponentInitialized += SubscribeToDeviceManager;
        if (bridge.IsZIBInitialized)
            SubscribeToDeviceManager();
    }

    protected override void OnDisabled()
    {
        hold?.Dispose();
        if (ZIBHub.Instance is { } bridge)
        {
            Hubs.onAdvConnectionDialogToggled -= OnHardwareDialogToggled;
            bridge.onCodingComponentInitialized -= SubscribeToDeviceManager;
            SetTimeOut(useBuildingInstructionDelay: false);
        }

        isInCharge = false;
        UnsubscribeFromDeviceManager();
        StopListeningToHub();

        // Or the next activity would wait for that hub too, or offer the update again over a connection that takes nothing more.
        deviceManager?.StopWaitingForFlashedDevice();
        if (firmware == FirmwarePhase.Failing)
            Hubs.Disconnect();
        if (IsFlashingFirmware)
            World.RunsWhilePaused = false;
    }

    protected override void CallOnDestroy() => instructions?.onStateChanged -= OnInstructionsMoved;

    protected override void OnAppPaused(bool isPaused) => AskSoon();

    /// <summary>The child can't open the list of hubs or the instructions in the middle of connecting.</summary>
    private static void SetWaysOutEnabled(bool enabled)
    {
        UIManager.Instance?.Get<DeviceConnectionPanel>()?.SetInputEnabled(enabled);
        UIManager.Instance?.Get<UIBuildingInstructionsPanel>()?.SetInputEnabled(enabled);
    }

    private void GiveInputBack()
    {
        hold?.Dispose();
        SetWaysOutEnabled(true);
    }

    private void OnInstructionsMoved(DragDownPanel.EState state)
    {
        if (state != DragDownPanel.EState.Up && StateManager.Instance is { CurrentFlowState: not FlowState.Activity } flow)
            flow.Reset();
        SetTimeOut(useBuildingInstructionDelay: state == DragDownPanel.EState.Down);
        AskSoon();
    }

    private void OnHardwareDialogToggled(bool opened)
    {
        if (opened)
            onHardwareDialogOpened?.Invoke();
        else if (!Hubs.IsConnectedOrConnecting && Activity?.IsConnectionRequired() == true)
            StateManager.Instance?.Reset();
        AskSoon();
    }
}
