using Kivo.Logger;
using KivoDeviceSDK;
using Programming;

namespace Halix;

/// <summary>
/// The station of an activity that plays its tutorial. It pauses whenever something takes the screen or the hub away, and
/// then goes on with the same step. Progress isn't stored, only the completion.
/// </summary>
public sealed partial class TutorialController : BaseFlowState
{
    private static readonly ILog logger = LogManager.GetLogger<TutorialController>();

    private ActivityData? _data;
    private IKivoDeviceManager? devices;
    private ConnectionFlowController? connection;
    private bool _inProgress;
    private bool _isRunning;

    private bool isLibraryOpen;
    private bool wasDialogShown;

    public override FlowState FlowState => FlowState.Tutorial;

    /// <summary>It has begun and not ended, though it may be paused.</summary>
    public bool IsInProgress => _inProgress;

    public bool IsRunning => _isRunning;

    private static TutorialPanel? Panel => UIManager.Instance?.Get<TutorialPanel>();

    private static UIHintsPanel? HintsPanel => UIManager.Instance?.Get<UIHintsPanel>();

    private static UIBuildingInstructionsPanel? InstructionsPanel => UIManager.Instance?.Get<UIBuildingInstructionsPanel>();

    private static DeviceConnectionPanel? ConnectionPanel => UIManager.Instance?.Get<DeviceConnectionPanel>();

    /// <summary>The connection's dialog also comes while the hub is connected, to say that it is hot or nearly empty.</summary>
    private static bool IsDialogShown => UIManager.Instance.Get<UIConnectionPanel>() is { Dialog.IsVisible: true };

    private static bool AreTutorialsConfigured => DataStorage.Config?.EnableTutorials ?? true;

    /// <summary>One under way is played to its end, also when synchronisation tells meanwhile that it was completed on another device.</summary>
    private bool IsTutorialsEnabled => AreTutorialsConfigured && _data is not null && _data.HasTutorial() && (_inProgress || !Prefs.GetTutorialComplete(_data));

    private bool CanPlay => (Prefs.GetOfflineMode() || ZIBHub.DeviceConnectionController.IsConnected) && devices?.FlashState is null or DeviceFlashState.Idle;

    /// <summary>It counts as connected meanwhile, but the connection's dialog has the screen.</summary>
    private bool IsHubUnready => connection is { Due.Task: not ConnectionTask.Nothing };

    /// <summary>Of several things that have the screen, only the last to go gives it back.</summary>
    private bool IsCovered => isLibraryOpen || IsHubUnready || IsDialogShown || ZIBHub.DeviceConnectionController.IsHardwareDialogOpen;

    /// <summary>While earlier stations run again, the screen is theirs; the flow comes back here by itself.</summary>
    private bool HasTheFlow => StateManager.Instance?.CurrentFlowState == FlowState;

    protected override void CallOnAwake()
    {
        if (ZIBHub.Instance is not { } bridge)
        {
            logger.Error("There is no ZIBHub, so no tutorial can be played.");
            return;
        }

        devices = ZIBHub.DeviceConnectionController.DeviceManager;
        devices?.OnDeviceDisconnected += OnDeviceDisconnected;
        bridge.onCodeViewReady += OnCodeViewReady;
        ZIBHub.DeviceConnectionController.onAdvConnectionDialogToggled += OnConnectionDialogToggled;
        ZIBHub.BigLibEventHandler.onBigLibStateChanged += OnBigLibStateChanged;
        ZIBHub.CanvasInteractionEventHandler.onModelBlockDropzoneOpened += OnDropZoneOpened;
        ZIBHub.CanvasInteractionEventHandler.onBlockDraggedOntoCanvas += OnBlockDraggedOntoCanvas;
    }

    protected override void CallOnDestroy()
    {
        devices?.OnDeviceDisconnected -= OnDeviceDisconnected;
        connection?.onRequiredServiceMissing -= OnPlugMissing;
        connection?.onCalibrate -= Abort;
        connection?.onCalibrationCompleted -= OnHubReadyAgain;
        connection?.onOfflineModeEntered -= RunAgain;
        if (ZIBHub.Instance is not { IsZIBInitialized: true } bridge)
            return;

        bridge.onCodeViewReady -= OnCodeViewReady;
        ZIBHub.DeviceConnectionController.onAdvConnectionDialogToggled -= OnConnectionDialogToggled;
        ZIBHub.BigLibEventHandler.onBigLibStateChanged -= OnBigLibStateChanged;
        ZIBHub.CanvasInteractionEventHandler.onModelBlockDropzoneOpened -= OnDropZoneOpened;
        ZIBHub.CanvasInteractionEventHandler.onBlockDraggedOntoCanvas -= OnBlockDraggedOntoCanvas;
        TearStepDown();
        ResetCanvasInteractionSettings();
    }

    protected override void Setup()
    {
        connection = World.FindComponent<ConnectionFlowController>();
        connection?.onRequiredServiceMissing += OnPlugMissing;
        connection?.onCalibrate += Abort;
        connection?.onCalibrationCompleted += OnHubReadyAgain;
        connection?.onOfflineModeEntered += RunAgain;

        if (IsTutorialsEnabled && _data!.Tutorial!.Actions[0]?.Type == TutorialActionType.EmptyPalette)
            EmptyPalette();

        // Or the toolbar would show until the tutorial begins, and then vanish.
        if (IsTutorialsEnabled)
            ZIBHub.CanvasLayoutController.ShowToolsOf(null);
        StateManager.Instance.NextSetup();
    }

    protected override void Run()
    {
        if (!HasTheFlow)
            return;

        if (IsTutorialsEnabled && CanPlay)
            RunTutorial();
        else
            MoveOnWithoutTutorial();
    }

    protected override void Abort()
    {
        if (!_isRunning)
            return;

        _isRunning = false;
        StopRoutine(animationRoutine);
        ZIBHub.Instance.CloseActiveAdorner();
        ZIBHub.Instance.CloseAudioRecorderDialog();
        TearStepDown();
        SetBlocksFree(false);
        Panel?.Abort();
        ConnectionPanel?.SetAdvConnectionDialogEnabled(true);
    }

    private void RunTutorial()
    {
        if (_isRunning || !HasTheFlow || (_inProgress && IsCovered))
            return;

        TakeScreen();
        if (!_inProgress)
            Begin();
        else if (!(_data!.HasBuildingInstructions() && InstructionsPanel?.DragPanel.State == DragDownPanel.EState.Down))
            Resume();
    }

    private void MoveOnWithoutTutorial()
    {
        if (IsTutorialsEnabled)
        {
            Abort();
            ToggleGlobalPlayBehaviour.Release();
            GiveScreenBack();
        }

        RequestMoveToNextFlowState();
    }

    private void EndTutorial()
    {
        GiveScreenBack();
        Complete();
        RequestMoveToNextFlowState();
    }

    /// <summary>Written at once: after a crash the next visit would begin the lesson anew, and take away what the child has built since.</summary>
    private void Complete()
    {
        Prefs.SetTutorialComplete(_data!, true);
        Prefs.Save();
    }

    private void OnCodeViewReady()
    {
        _data = ZIBHub.Instance.CurrentActivityData;
        if (!IsTutorialsEnabled)
            return;

        ZIBHub.CanvasInteractionController.SetBlockExecutionSingleTapAllowed(false);
        SetBlocksFree(false);
    }

    /// <summary>A frame after its closing, since that may let the flow start again.</summary>
    private void OnConnectionDialogToggled(bool isOpen)
    {
        if (isOpen)
            Abort();
        else
            this.CallAfter(0, RunAgain);
    }

    /// <summary>A child who plays without a hub, or has another, would wait in vain for this one to come back.</summary>
    private void OnDeviceDisconnected(IKivoDevice device, DeviceDisconnectReason reason)
    {
        if (!CanPlay)
            Abort();
    }

    private void OnPlugMissing(IOType missing) => Abort();

    /// <summary>Until now the connection's dialog has had the screen, and only after this event does the hub count as ready.</summary>
    private void OnHubReadyAgain() => this.CallAfter(0, () =>
    {
        if (!_inProgress || _isRunning || !CanPlay)
            return;

        logger.Debug("#> TutorialController >Device re-connected; resuming tutorial...");
        RunTutorial();
    });

    private void RunAgain()
    {
        if (_inProgress)
            Run();
    }

    private void HeedDialog()
    {
        if (IsDialogShown == wasDialogShown)
            return;

        wasDialogShown = !wasDialogShown;
        if (wasDialogShown)
            Abort();
        else
            this.CallAfter(0, ResumeWithHub);
    }

    private void ResumeWithHub()
    {
        if (_inProgress && CanPlay)
            RunTutorial();
    }

    private void OnBigLibStateChanged(BigLibraryState state)
    {
        isLibraryOpen = state != BigLibraryState.Closed;
        if (!_inProgress || !IsTutorialsEnabled)
            return;

        if (isLibraryOpen)
            Abort();
        else
            RunTutorial();
    }

    private void OnDragStateChanged(DragDownPanel.EState state)
    {
        if (state == DragDownPanel.EState.Up)
            Run();
        else if (state == DragDownPanel.EState.Animating)
            Abort();
    }
}
