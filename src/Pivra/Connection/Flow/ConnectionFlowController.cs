using Kivo.Logger;
using KivoDeviceSDK;
using Programming;

namespace Halix;

/// <summary>
/// The station of an activity that brings a hub from switched off to calibrated, and then watches over it while the
/// child programs. It draws nothing: the <see cref="UIConnectionPanel"/> shows what its events tell.
/// </summary>
public sealed partial class ConnectionFlowController : BaseFlowState
{
    private const float SecondsAMinute = 60;

    private static readonly ILog Logger = LogManager.GetLogger<ConnectionFlowController>();

    private IKivoDeviceManager? deviceManager;
    private DragDownPanel? instructions;
    private bool _isInOfflineMode;
    private float currentTimeOutDelay;
    private float timeBeforeTimeout;

    /// <summary>From a run to the next abort. Outside of that it keeps track of its hub, but neither scans nor shows anything.</summary>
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

    /// <summary>Both when an alert rises and when it falls; never for a low battery.</summary>
    public event Action<HubAlertType>? onHubAlert;

    public event Action? onHardwareDialogOpened;

    /// <summary>For a later station that has been waiting for a lost hub.</summary>
    public event Action? onOfflineModeEntered;

    public override FlowState FlowState => FlowState.Connection;

    public bool IsExecuting { get; private set; }

    private static DeviceConnectionController Hubs => ZIBHub.DeviceConnectionController;

    private static ActivityData? Activity => ZIBHub.Instance?.CurrentActivityData;

    private static bool AreInstructionsOpen => BuildingInstructionsController.IsBuildingInstructionPanelOpen();

    /// <summary>Lets the activity go on without a hub, until the next set-up.</summary>
    public void EnterOfflineMode()
    {
        _isInOfflineMode = true;
        isAskingForHub = false;
        ZIBHub.CanvasInteractionController.ToggleCodingComponentSettings(false);
        ZIBHub.CanvasInteractionController.SetExecutionRequiresHubConnection(false);
        if (UIManager.Instance.Get<DeviceConnectionPanel>() is { } corner)
        {
            corner.IsOffline = true;
            corner.SetControlsEnabled(true);
        }

        GiveInputBack();
        RequestMoveToNextFlowState();
        onOfflineModeEntered?.Invoke();
    }

    public void SetTimeOut(bool useBuildingInstructionDelay)
    {
        if (DataStorage.Config is { } config)
            SetTimeOut(useBuildingInstructionDelay ? config.BuildingInstructionsConnectionsTimeOut : config.ConnectionTimeOut);
    }

    /// <param name="newTimeOutDurationInMinutes">With 0 an idle hub is never switched off.</param>
    public void SetTimeOut(float newTimeOutDurationInMinutes) => timeBeforeTimeout = currentTimeOutDelay = newTimeOutDurationInMinutes * SecondsAMinute;

    public void ResetTimeOutTimer() => timeBeforeTimeout = currentTimeOutDelay;

    protected override void Setup()
    {
        _isInOfflineMode = false;
        UIManager.Instance.Get<DeviceConnectionPanel>()?.IsOffline = false;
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
        isInCharge = true;
        var panels = UIManager.Instance;
        panels.Get<UIConnectionPanel>()?.SetConnectionFlowController(this);
        GiveInputBack();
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
        if (IsUpdating)
            onConnecting?.Invoke();
        else
            GoOnFromHubAsItIs();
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
        ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack += OnCodeExecution;
        ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded += OnBlockStartedOrEnded;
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
            ZIBHub.ExecutionEngineEventHandler.onCodeExecutionCallBack -= OnCodeExecution;
            ZIBHub.ExecutionEngineEventHandler.onExecutionStartedOrEnded -= OnBlockStartedOrEnded;
        }

        isInCharge = false;
        UnsubscribeFromDeviceManager();
        StopListeningToHub();

        // Or the next activity would wait for that hub too, and take no other.
        deviceManager?.StopWaitingForFlashedDevice();
        if (IsFlashingFirmware)
            World.RunsWhilePaused = false;
    }

    protected override void CallOnDestroy() => instructions?.onStateChanged -= OnInstructionsMoved;

    /// <summary>The countdown stays below zero until it is restarted, so a hub is switched off once for each.</summary>
    protected override void OnUpdate()
    {
        if (!hasHub || IsFlashingFirmware || IsExecuting || timeBeforeTimeout <= 0)
            return;

        timeBeforeTimeout -= World.Clock.Delta;
        if (timeBeforeTimeout <= 0)
            Hubs.SwitchOff();
    }

    protected override void OnAppPaused(bool isPaused)
    {
        if (!isPaused)
        {
            RestartScan();
            return;
        }

        // An update scans for its hub after each restart.
        if (!IsUpdating)
            Hubs.StopScanning();
        if (IsUpdating || StateManager.Instance?.CurrentFlowState == FlowState.Tutorial)
        {
            Logger.Debug("ConnectionFlowController.OnApplicationPause > Preventing disconnect either because device is updating firmware, or to prevent tutorial from stopping.");
        }
        else if (Hubs.IsConnected && !IsCalibrating)
        {
            ZIBHub.Instance.ToggleExecution(false);
            Hubs.Disconnect();
        }
    }

    protected override void OnAppQuit()
    {
        ZIBHub.Instance?.ToggleExecution(false);
        Hubs.SwitchOff();
    }

    private void OnCodeExecution(bool isExecuting)
    {
        IsExecuting = isExecuting;
        ResetTimeOutTimer();
    }

    private void OnBlockStartedOrEnded(ExecutionType type, string blockTypeName, bool started, EngineObject? block, object? strip) => ResetTimeOutTimer();

    private void OnInstructionsMoved(DragDownPanel.EState state)
    {
        if (state != DragDownPanel.EState.Up)
        {
            if (StateManager.Instance is { CurrentFlowState: not FlowState.Activity } flow)
                flow.Reset();
        }
        else if (Activity?.IsConnectionRequired() == true && StateManager.Instance.SetupCompleted)
        {
            RestartScan();
        }

        SetTimeOut(useBuildingInstructionDelay: state == DragDownPanel.EState.Down);
    }

    private void OnHardwareDialogToggled(bool opened)
    {
        isAskingForHub = false;
        if (opened)
            onHardwareDialogOpened?.Invoke();
        else if (!Hubs.IsConnectedOrConnecting && Activity?.IsConnectionRequired() == true)
            StateManager.Instance?.Reset();
        else if (StateManager.Instance?.CurrentFlowState == FlowState.Connection)
            AskAgain();
    }

    /// <summary>The list has taken the place of whatever the flow was asking for.</summary>
    private void AskAgain()
    {
        if (Hubs.IsConnectedOrConnecting)
            SetUpAgainSoon();
        else
            InitiateScan();
    }
}
