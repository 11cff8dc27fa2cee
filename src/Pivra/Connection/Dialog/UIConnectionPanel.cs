/*
 * Handles the flow's events by wrapping a view and its composition into a set and queueing it; the
 * queue then changes the views one by one. What the flow waits for goes through Ask, TellFailure
 * or PushAhead and is remembered in awaited. Alerts and hints are queued without that, so
 * CloseNotice can bring the awaited set back after them. Taps return as events of the views, wired
 * in DoSetup. The flow's own events are wired in SetConnectionFlowController and released in
 * OnDisabled.
 */
using KivoDeviceSDK;

namespace Halix;

/// <summary>Turns the events of the <see cref="ConnectionFlowController"/> into what the connection dialog shows.</summary>
public sealed partial class UIConnectionPanel : UIPanel
{
    /// <summary>
    /// Null until a controller is set and again after OnDisabled, so handlers that views can
    /// trigger must allow for null.
    /// </summary>
    private ConnectionFlowController? connectionFlowController;
    private DragDownPanel? instructions;

    /// <summary>What the flow waits for. A notice covers it, and it comes back when that is closed.</summary>
    private ContentSet? awaited;

    [Authored]
    public ConnectionDialog Dialog { get; set; } = null!;

    [Authored]
    public UIGenericMessageContent MessageContent { get; set; } = null!;

    [Authored]
    public UIBatteryMessageContent BatteryContent { get; set; } = null!;

    [Authored]
    public UIConnectionHintContent HintsContent { get; set; } = null!;

    [Authored]
    public UIConnectingContent ConnectingContent { get; set; } = null!;

    [Authored]
    public UIFirmwareContent FirmwareContent { get; set; } = null!;

    [Authored]
    public ConnectionResources ConnectionResources { get; set; } = null!;

    /// <summary>The motor or sensor that it asks for.</summary>
    public IOType? AwaitedPlug => connectionFlowController?.AwaitedPlug;

    private static DeviceConnectionController Hubs => ZIBHub.DeviceConnectionController;

    /// <summary>Only the first counts.</summary>
    public void SetConnectionFlowController(ConnectionFlowController controller)
    {
        if (connectionFlowController is not null)
            return;

        // Every handler added below needs its counterpart in OnDisabled, or the controller would
        // go on calling a disabled panel.
        connectionFlowController = controller;
        controller.onScanning += OnScanning;
        controller.onConnecting += OnConnecting;
        controller.onConnectionLost += OnConnectionLost;
        controller.onAbort += HideAndStopScanning;
        controller.onHardwareDialogOpened += OnHardwareDialogOpened;
        controller.onCalibrate += AskToWait;
        controller.onCalibrationCompleted += HideAndStopScanning;
        controller.onNewFirmwareFound += OnNewFirmwareFound;
        controller.onFirmwareFlashStarted += OnFirmwareFlashStarted;
        controller.onFirmwareFlashFinished += OnFirmwareFlashFinished;
        controller.onRequiredServiceMissing += OnRequiredServiceMissing;
        controller.onHubAlert += OnHubAlert;
        controller.onFirmwareProgressUpdated += FirmwareContent.OnProgressUpdated;
    }

    protected override void DoSetup()
    {
        // Each panel starts with offline mode off, whatever was stored before.
        Prefs.SetOfflineMode(false);
        Dialog.SetVisibility(false, immediate: true);
        // Switches every view off, which the queue relies on, as it finds the views to hide by
        // their active objects. The list of views is kept from its first use, so all five must be
        // set by now.
        ClearContent();
        MessageContent.onDismissClicked += OnConnectionDismissed;
        MessageContent.onHintsClicked += OnHintButtonClicked;
        BatteryContent.onDismissClicked += CloseNotice;
        // Bound to the device controller of this moment, while other uses of Hubs read it anew.
        HintsContent.onParentGateOpened += Hubs.StopScanning;
        HintsContent.onParentGateCancelled += OnParentsGateCancelled;
    }

    /// <summary>By now the instructions stand too, on whichever canvas.</summary>
    protected override void OnFirstUpdate()
    {
        // Stays null where there are no instructions, and then nothing is subscribed here or
        // released in OnDisabled.
        instructions = UIManager.Instance?.Get<UIBuildingInstructionsPanel>()?.DragPanel;
        instructions?.onStateChanged += OnBIDragPanelStateChanged;
    }

    protected override void OnDisabled()
    {
        // Comes before the return below, since this subscription doesn't depend on a controller.
        instructions?.onStateChanged -= OnBIDragPanelStateChanged;
        if (connectionFlowController is not { } controller)
            return;

        connectionFlowController = null;
        controller.onScanning -= OnScanning;
        controller.onConnecting -= OnConnecting;
        controller.onConnectionLost -= OnConnectionLost;
        controller.onAbort -= HideAndStopScanning;
        controller.onHardwareDialogOpened -= OnHardwareDialogOpened;
        controller.onCalibrate -= AskToWait;
        controller.onCalibrationCompleted -= HideAndStopScanning;
        controller.onNewFirmwareFound -= OnNewFirmwareFound;
        controller.onFirmwareFlashStarted -= OnFirmwareFlashStarted;
        controller.onFirmwareFlashFinished -= OnFirmwareFlashFinished;
        controller.onRequiredServiceMissing -= OnRequiredServiceMissing;
        controller.onHubAlert -= OnHubAlert;
        controller.onFirmwareProgressUpdated -= FirmwareContent.OnProgressUpdated;
    }

    private Sprite? Picture(EConnectionResource kind) => ConnectionResources.GetResource(kind);

    /// <summary>
    /// The same set is remembered and queued, so that CloseNotice can queue it again later.
    /// </summary>
    private void Ask(AbstractConnectionDialogContent view, CompositionContent composition) => Enqueue(awaited = new ContentSet(view, composition));

    /// <summary>
    /// As a failure it survives DropQueued and, once shown, stands for FailureSeconds before the
    /// next change.
    /// </summary>
    private void TellFailure(string header, EConnectionResource picture) =>
        Enqueue(awaited = new ContentSet(MessageContent, new MessageCompositionContent(header, Picture(picture)), Purpose.Failure));

    private void HideAndStopScanning() => HideConnectionPanel(forceHide: true, stopScan: true);

    private void AskToWait() => Ask(ConnectingContent, new CompositionContent(ConnectionLocalization.PleaseWait));

    private void OnScanning()
    {
        // It can be dismissed only if the current activity says it needs no connection. Without a
        // hub instance or activity data the left side is null, and null == false is false, so the
        // close button stays away.
        var request = new MessageCompositionContent(ConnectionLocalization.ConnectionHeadline, Picture(EConnectionResource.HardwareTurnOnHub))
        {
            Dismissable = ZIBHub.Instance?.CurrentActivityData?.IsConnectionRequired() == false,
            DisplayHintsButton = true,
        };
        // A new scan makes older requests pointless, so it goes ahead of them. The Scan purpose
        // lets OnConnectionDismissed tell it from a notice.
        PushAhead(awaited = new ContentSet(MessageContent, request, Purpose.Scan));
    }

    private void OnConnecting()
    {
        // Otherwise requests from before the connection would still be shown ahead of the waiting
        // view.
        DropQueued();
        AskToWait();
    }

    private void OnConnectionLost(DeviceDisconnectReason reason, bool wasFlashingFirmware)
    {
        // The order decides. Open instructions or an open hardware dialog hide the panel even if
        // an update was cut off, and only the latter keeps the scan going. A broken update is
        // reported even when the reason is Closed. Otherwise Closed leaves the dialog as it is,
        // while ConnectionLost gives the text for a failed connection.
        if (BuildingInstructionsController.IsBuildingInstructionPanelOpen())
            HideAndStopScanning();
        else if (Hubs.IsHardwareDialogOpen)
            HideConnectionPanel(forceHide: true, stopScan: false);
        else if (wasFlashingFirmware)
            TellFailure(ConnectionLocalization.FirmwareFailed, EConnectionResource.FirmwareGeneral);
        else if (reason != DeviceDisconnectReason.Closed)
            TellFailure(ConnectionLocalization.ConnectionFailed, EConnectionResource.ConnectionClosed);
    }

    /// <summary>
    /// Anything but the vision sensor is reported as a missing motor.
    /// </summary>
    private void OnRequiredServiceMissing(IOType ioType) => Ask(MessageContent, ioType == IOType.JovIOTypeVisionSensor
        ? new MessageCompositionContent(ConnectionLocalization.SensorMissing, Picture(EConnectionResource.HardwareConnectExternalSensor))
        : new MessageCompositionContent(ConnectionLocalization.MotorMissing, Picture(EConnectionResource.HardwareConnectExternalMotor)));

    private void OnHubAlert(HubAlertType alert, bool isHigh)
    {
        // Only these two alerts lead to a notice. The others, low voltage among them, end at the
        // null check.
        var header = alert switch
        {
            HubAlertType.LowSignalStrength => ConnectionLocalization.SomethingWrong,
            HubAlertType.HighPowerUse => ConnectionLocalization.OverHeating,
            _ => null,
        };
        if (header is null)
            return;

        // The header also identifies the notice: when the alert is over, Withdraw looks for the
        // same text, so both branches must use the same one.
        if (isHigh)
            AddContentSetToQueue(MessageContent, new MessageCompositionContent(header, ConnectionResources.GetResource(alert)) { Dismissable = true });
        else
            Withdraw(header);
    }

    private void OnNewFirmwareFound(ConfirmFlashFirmware confirm)
    {
        // The offer shouldn't wait behind older requests. A failure still in the queue is shown
        // first.
        DropQueued();
        Ask(FirmwareContent, Firmware(ConnectionLocalization.NewFirmware, FirmWareCompositionContent.EState.Request) with
        {
            ConfirmButtonText = ConnectionLocalization.BtnOK,
            ConfirmFirmwareFlash = confirm,
        });
    }

    private void OnFirmwareFlashStarted() => Ask(FirmwareContent, Firmware(ConnectionLocalization.UpdatingFirmware, FirmWareCompositionContent.EState.Flashing));

    private FirmWareCompositionContent Firmware(string header, FirmWareCompositionContent.EState state) =>
        new(header, Picture(EConnectionResource.FirmwareGeneral), state);

    /// <summary>
    /// Success changes nothing here: the progress view stays until a later event replaces it.
    /// </summary>
    private void OnFirmwareFlashFinished(bool successful)
    {
        if (!successful)
            TellFailure(ConnectionLocalization.FirmwareFailed, EConnectionResource.GeneralFlashErrorCode);
    }

    /// <summary>
    /// The scan goes on, unlike in HideAndStopScanning.
    /// </summary>
    private void OnHardwareDialogOpened() => HideConnectionPanel(forceHide: true, stopScan: false);

    private void OnBIDragPanelStateChanged(DragDownPanel.EState state)
    {
        // Any state but fully up counts, so the dialog goes as soon as the panel reports that it
        // has left the top.
        if (state != DragDownPanel.EState.Up)
            HideAndStopScanning();
    }

    private void OnConnectionDismissed()
    {
        // Only closing the scan request means going on without a hub. While a change is under way
        // shown can be null, and that is treated as a notice.
        if (shown?.Purpose != Purpose.Scan)
        {
            CloseNotice();
            return;
        }

        connectionFlowController?.EnterOfflineMode();
        // Not forced, so an alert that is still queued is shown instead of being lost.
        HideConnectionPanel(forceHide: false, stopScan: true);
    }

    private void CloseNotice()
    {
        // If an overheating notice covers the scan request, closing it queues the request again.
        // If the awaited set is already in the dialog, the queue drops it as a repeat. With other
        // sets waiting, the call below shows the next of them, and it hides the panel only if
        // nothing is queued or awaited.
        if (awaited is not null && _setContentQueue.Count == 0)
            Enqueue(awaited);
        else
            HideConnectionPanel(forceHide: false, stopScan: true);
    }

    /// <summary>
    /// Not stored in awaited, which still holds what the flow asked for. The order of the hints is
    /// that of the pages.
    /// </summary>
    private void OnHintButtonClicked() => AddContentSetToQueue(HintsContent, new HintCompositionContent(
        new CompositionContent(ConnectionLocalization.HintBatteries, Picture(EConnectionResource.HintBatteries)),
        new CompositionContent(ConnectionLocalization.HintBluetooth, Picture(EConnectionResource.HintBluetooth)),
        new CompositionContent(ConnectionLocalization.HintWeb, Picture(EConnectionResource.HintWeb))));

    private void OnParentsGateCancelled()
    {
        // Does nothing if a hub is connected, if calibration is running or if there is no
        // controller.
        if (!Hubs.IsConnected && connectionFlowController is { IsCalibrating: false })
            StateManager.Instance?.Reset();
    }
}
