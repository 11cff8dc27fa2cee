/*
 * Checks Bluetooth, microphone and, on Android, location before the flow moves on to connecting.
 * Setup subscribes to the native reporter and asks for each status; the answers arrive through the
 * two status handlers, which store them by TakeReport. Run waits for the Bluetooth answer, then
 * either closes the list at once or slides it in, and it is called again with each report while
 * isRunning is set. Losing something that was there, once setup is over and the flow has gone past
 * this station, resets the flow.
 */
using Kivo.Core.Native;
using Kivo.Logger;
using Modules.Common.Observers;
using Pivra.Ble.Permissions;

namespace Halix;

/// <summary>
/// The station before the connection: is Bluetooth on, and does the device allow what the app needs? It shows only when
/// something is missing, and starts the flow again when something is taken away later.
/// </summary>
public sealed class CheckList : BaseFlowState
{
    private static readonly ILog Logger = LogManager.GetLogger<CheckList>();

    private IApplicationEventObserver? eventObserver;
    private INativeReporter? reporter;
    private UITranslateModifier translateModifier = null!;
    /// <summary>
    /// True from the moment the list slides in until it is hidden, so that hiding undoes only what
    /// showing did.
    /// </summary>
    private bool isDisplayingDialog;
    private bool microphonePermissionGiven;
    private bool locationPermissionGiven;
    private bool locationFeatureEnabled;
    private bool bluetoothFeatureEnabled;
    /// <summary>
    /// Tells "off" from "not answered yet", which bluetoothFeatureEnabled alone can't do.
    /// </summary>
    private bool bluetoothFeatureChecked;
    /// <summary>
    /// Set when Run is entered at this station and cleared on hiding; only in between do reports
    /// call Run again.
    /// </summary>
    private bool isRunning;

    /// <summary>Goes on with whatever is missing.</summary>
    [Authored]
    public ButtonBehaviour DismissButton { get; set; } = null!;

    /// <summary>The frame of a row whose item is missing.</summary>
    [Authored]
    public Sprite DisabledFrame { get; set; } = null!;

    [Authored]
    public CheckListRow Bluetooth { get; set; } = null!;

    /// <summary>Answers a tap on its row, since Bluetooth takes a while to come on.</summary>
    [Authored]
    public UIScaleModifier BluetoothScale { get; set; } = null!;

    [Authored]
    public CheckListRow Microphone { get; set; } = null!;

    [Authored]
    public CheckListRow Location { get; set; } = null!;

    public override FlowState FlowState => FlowState.Checklist;

    private static INativeRequester Requester => NativePermissionsManager.GetNativeRequester!;

    /// <summary>Only there must an app know where it is to be told of devices around it.</summary>
    private bool NeedsLocation => World.Platform.Name == PlatformNames.Android;

    /// <summary>The answers come in a later frame.</summary>
    public void RequestStatus()
    {
        // The old answer no longer counts, so Run holds back until a new Bluetooth report is in.
        bluetoothFeatureChecked = false;
        Requester.RequestPermissionStatus(PermissionType.Microphone);
        Requester.RequestFeatureStatus(FeatureType.Bluetooth);
        if (!NeedsLocation)
            return;

        Requester.RequestFeatureStatus(FeatureType.Location);
        Requester.RequestPermissionStatus(PermissionType.Location);
    }

    public void CloseCheckList()
    {
        // Hiding comes first, since it clears isRunning and so keeps later reports from running a
        // station that has been left. The dismiss button ends here too, so the flow can go on with
        // things still missing.
        HideCheckList();
        RequestMoveToNextFlowState();
    }

    protected override void CallOnAwake()
    {
        translateModifier = GetComponent<UITranslateModifier>()!;
        translateModifier.Reset(isReverse: false);
        DismissButton.onClicked += CloseCheckList;
        Bluetooth.Button.Clicked += BluetoothToggleHandler;
        Microphone.Button.Clicked += MicrophoneToggleHandler;
        Location.Button.Clicked += LocationToggleHandler;
    }

    protected override void CallOnDestroy() => StopListening();

    protected override void Setup()
    {
        // Setup can run again, after a reset for one, and would otherwise subscribe the handlers
        // twice.
        StopListening();
        eventObserver = ZIBHub.Facade.GetApplicationEventObserver();
        // Permissions and features can be changed in the device's settings while the app is in the
        // background, so they are asked for again on return.
        eventObserver.ApplicationResumed += RequestStatus;
        reporter = NativePermissionsManager.GetNativeReporter!;
        reporter.OnFeatureChanged += FeatureStatusHandler;
        reporter.OnPermissionChanged += PermissionStatusHandler;
        RequestStatus();
        // Doesn't wait for the answers; Run does that.
        StateManager.Instance.NextSetup();
    }

    protected override void Run()
    {
        if (StateManager.Instance.CurrentFlowState != FlowState.Checklist)
            return;

        // Set before the check below, so that the Bluetooth report, when it comes, calls Run
        // again.
        isRunning = true;
        if (!bluetoothFeatureChecked)
            return;

        var ready = DrawRows();
        Logger.Debug($"{nameof(CheckList)}.{nameof(Run)}: Done checking bluetooth feature. Config readiness: {ready}");
        if (ready)
        {
            CloseCheckList();
            return;
        }

        // Also reached on later reports while the list is open, after the rows have been redrawn.
        translateModifier.Go(reverse: false, isImmediate: false);
        isDisplayingDialog = true;
        Object.GetComponentInParent<UICanvas>()?.SetCanvasEnabled(true);
        var hints = UIManager.Instance.Get<UIHintsPanel>();
        hints?.PushUp();
        hints?.SetInputEnabled(false);
    }

    protected override void Abort() => HideCheckList();

    private void StopListening()
    {
        eventObserver?.ApplicationResumed -= RequestStatus;
        reporter?.OnFeatureChanged -= FeatureStatusHandler;
        reporter?.OnPermissionChanged -= PermissionStatusHandler;
    }

    /// <returns>Whether all of them are done.</returns>
    private bool DrawRows()
    {
        // Location needs both the feature and the permission. Where it isn't needed it counts as
        // done and its row is hidden, so it can't hold up the result.
        var isLocationDone = !NeedsLocation || (locationFeatureEnabled && locationPermissionGiven);
        Bluetooth.Draw(bluetoothFeatureEnabled, DisabledFrame);
        Microphone.Draw(microphonePermissionGiven, DisabledFrame);
        Location.Draw(isLocationDone, DisabledFrame);
        Location.Root.SetActive(NeedsLocation);
        return bluetoothFeatureEnabled && microphonePermissionGiven && isLocationDone;
    }

    private void HideCheckList()
    {
        isRunning = false;
        // A list that was never shown, because all was ready, has nothing to slide out and no
        // hints input to give back.
        if (!isDisplayingDialog)
            return;

        isDisplayingDialog = false;
        translateModifier.Go(reverse: true, isImmediate: false);
        UIManager.Instance?.Get<UIHintsPanel>()?.SetInputEnabled(true);
    }

    private void PermissionStatusHandler(PermissionType permission, bool isGranted)
    {
        Logger.Debug(FormattableString.Invariant($"{World.Clock.RealTime} - CheckList: permission {permission} is granted: {isGranted}"));
        if (permission == PermissionType.Microphone)
            TakeReport(ref microphonePermissionGiven, isGranted);
        else if (permission == PermissionType.Location && NeedsLocation)
            TakeReport(ref locationPermissionGiven, isGranted);
    }

    private void FeatureStatusHandler(FeatureType feature, bool isOn)
    {
        Logger.Debug(FormattableString.Invariant($"{World.Clock.RealTime} - CheckList: feature {feature} is on: {isOn}"));
        if (feature == FeatureType.Bluetooth)
        {
            // Must come before TakeReport, which may call Run, and Run returns early while this is
            // false.
            bluetoothFeatureChecked = true;
            TakeReport(ref bluetoothFeatureEnabled, isOn);
        }
        else if (feature == FeatureType.Location && NeedsLocation)
        {
            TakeReport(ref locationFeatureEnabled, isOn);
        }
    }

    /// <summary>What was missing all along, and dismissed, doesn't bring the list back.</summary>
    private void TakeReport(ref bool item, bool isThere)
    {
        // Compares with the old state, so it has to be read before the item is overwritten. From
        // true to false is a loss; from false to false is not, and at most redraws the list.
        var wasLost = item && !isThere;
        item = isThere;
        // After a reset the flow leads back here by itself, so Run is called only in the other
        // case.
        if (wasLost && StateManager.Instance is { SetupCompleted: true, CurrentFlowState: not FlowState.Checklist } flow)
            flow.Reset();
        else if (isRunning)
            Run();
    }

    private void BluetoothToggleHandler()
    {
        if (bluetoothFeatureEnabled)
            return;

        // Rewinds the pulse, so that each tap plays it from the start.
        BluetoothScale.Reset(isReverse: false);
        BluetoothScale.Go(reverse: false, isImmediate: false);
        Requester.RequestFeature(FeatureType.Bluetooth);
    }

    private void MicrophoneToggleHandler()
    {
        if (!microphonePermissionGiven)
            Requester.RequestPermission(PermissionType.Microphone);
    }

    private void LocationToggleHandler()
    {
        // Both can be missing, and then one tap asks for both.
        if (!locationFeatureEnabled)
            Requester.RequestFeature(FeatureType.Location);
        if (!locationPermissionGiven)
            Requester.RequestPermission(PermissionType.Location);
    }
}
