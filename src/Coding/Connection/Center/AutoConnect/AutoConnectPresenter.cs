/*
 * Runs one search for a hub and shows its progress. AutoConnect activates the presenter and takes
 * a fitting hub that is already advertising, or else starts Search, which scans until a hub
 * reports a fitting state, the time-out fires or a deactivation stops it. The caller hears the
 * outcome through exitCommand and reads the hub from FoundDevice. Later state changes arrive in
 * OnStateUpdated, which passes them to the view and deactivates the presenter on Idle or
 * Connected.
 */
using KivoDeviceSDK;
using Modules.Common.Mvp;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

/// <summary>It stays active after its run, to show how connecting goes.</summary>
public sealed class AutoConnectPresenter(IViewFactory<IAutoConnectView> factory, IAutoConnectModel model)
    : ConnectionCenterPresenter<IAutoConnectView, IAutoConnectModel>(factory, model), IAutoConnectPresenter
{
    private float patience = 20;
    private bool isUnseen;

    /// <summary>
    /// Set only while Search runs; it ends the run without calling exitCommand.
    /// </summary>
    private event Action? StopAutoConnect;

    public IKivoDevice? FoundDevice { get; private set; }

    public bool IsAutoConnectRunning { get; private set; }

    public void AutoConnect(IKivoDeviceManager deviceManager, IReadOnlyList<DeviceType> allowedDevices, Action<Command>? exitCommand)
    {
        IsAutoConnectRunning = true;
        Activate(null);
        if (isUnseen)
            View.HideImmediate();
        else
            ShowView();

        FoundDevice = Array.Find(deviceManager.Devices, hub => hub.State == DeviceState.DisconnectedAdvertising && hub.IsConnectionAllowed(allowedDevices));
        if (FoundDevice is null)
        {
            Search(deviceManager, allowedDevices, exitCommand);
            return;
        }

        // The run still counts as running here, so a Scan entered from within exitCommand doesn't
        // start another.
        exitCommand?.Invoke(Command.Connect);
        IsAutoConnectRunning = false;
    }

    public void SetHeadLessMode(bool isHeadless)
    {
        isUnseen = isHeadless;
        if (!IsActivated())
            return;

        if (isHeadless)
        {
            View.HideImmediate();
            return;
        }

        View.ShowImmediate();
        DressView();
    }

    /// <summary>
    /// Read when a search starts; a timer already running keeps its old length.
    /// </summary>
    public void SetTimeout(float timeout) => patience = timeout;

    public void SetHubSpriteProvider(IHubSpriteProvider hubSpriteProvider) => Model.SetHubSpriteProvider(hubSpriteProvider);

    public override void Activate(Action? onActivated)
    {
        if (IsActivated())
        {
            onActivated?.Invoke();
            return;
        }

        // The last run's view is still playing its end, and would take this activation with it.
        if (IsShowing())
            DeactivateImmediately();

        // Comes after the early return above, so a presenter that is already active isn't
        // subscribed twice.
        StateUpdated += OnStateUpdated;
        base.Activate(onActivated);
    }

    public override void Deactivate(Action? onDeactivated)
    {
        StopAutoConnect?.Invoke();
        StateUpdated -= OnStateUpdated;
        base.Deactivate(onDeactivated);
    }

    public override void Dispose()
    {
        StopAutoConnect?.Invoke();
        base.Dispose();
    }

    private void Search(IKivoDeviceManager deviceManager, IReadOnlyList<DeviceType> allowedDevices, Action<Command>? exitCommand)
    {
        // Declared apart from its creation because OnDeviceState reaches it through CleanUp, and
        // the language wants it assigned before that function becomes a delegate.
        LastingScan? scan = null;
        scan = new LastingScan(deviceManager, OnDeviceState);
        scan.Begin();
        Model.StartTimeout(patience);
        Model.TimeoutReached += OnTimeout;
        StopAutoConnect += CleanUp;

        // A hub that somebody else connects counts too, whatever its type.
        void OnDeviceState(IKivoDevice hub, DeviceState state)
        {
            if (state is not (DeviceState.Interrogating or DeviceState.InterrogationFinished)
                && !(state == DeviceState.DisconnectedAdvertising && hub.IsConnectionAllowed(allowedDevices)))
                return;

            // Set before End, as the caller reads FoundDevice inside exitCommand.
            FoundDevice = hub;
            End(Command.Connect);
        }

        void OnTimeout() => End(Command.Stop);

        void End(Command command)
        {
            // If this deactivates the presenter, CleanUp runs through StopAutoConnect and then
            // once more below, so its steps must bear repeating.
            exitCommand?.Invoke(command);
            CleanUp();
        }

        void CleanUp()
        {
            Model.CancelTimeout();
            Model.TimeoutReached -= OnTimeout;
            scan!.Dispose();
            StopAutoConnect = null;
            IsAutoConnectRunning = false;
        }
    }

    private void ShowView()
    {
        if (IsShowing())
            View.ShowImmediate();

        Show(null);
        DressView();
    }

    private void DressView()
    {
        // Removing first leaves one subscription however often the view is dressed.
        View.OnClosedClicked -= OnClose;
        View.OnClosedClicked += OnClose;
        View.SetDeviceSprite(Model.HubSpriteProvider.GetSprite(HubType.Hub65));
    }

    /// <summary>What has begun goes on unseen.</summary>
    private void OnClose()
    {
        if (State == State.Idle)
            Deactivate(null);
        else
            View.HideImmediate();
    }

    private void OnStateUpdated(State previous, State current)
    {
        // A failure stands until it is closed.
        if (previous == State.Failed || (previous, current) == (State.Connected, State.Idle))
            return;

        // A change from Failed to Scan doesn't get here, so the cross stays; the step after it,
        // Scan to Connecting, is shown again.
        View.SetState(current);
        if (current is State.Idle or State.Connected)
            Deactivate(null);
    }
}
