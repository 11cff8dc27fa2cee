/*
 * Joins the device manager, the access handler, the state machine and the presenters into one
 * centre for connecting hubs. Start sets the state machine going; after that, state entries,
 * presenter requests and device or access reports drive it, and the outside hears of it through
 * OnEvent and OnAccessUpdated. The constructor subscribes to the manager and the access handler,
 * and Dispose takes both subscriptions back. The device manager itself is neither created nor
 * disposed here.
 */
using Kivo.Logger;
using KivoDeviceSDK;
using Modules.Common.DeviceAddressLookup;
using Modules.ConnectionCenter.Internal;
using DeviceType = KivoDeviceSDK.AbstractKivoDevice.DeviceType;

namespace Modules.ConnectionCenter;

/// <summary>
/// Connects several hubs, with screens of its own. The program starts one only with <c>--dev --centre</c>; the coding
/// component keeps one that is never started, for its address book.
/// </summary>
/// <remarks>This file tells its life and what it offers; the others, what it does in each state and how it keeps its presenters.</remarks>
public sealed partial class ConnectionCenter : IConnectionCenter
{
    private const float DefaultTimeout = 20;

    private static readonly ILog Logger = LogManager.GetLogger<ConnectionCenter>();

    private readonly IAccessHandler accessHandler;
    private readonly StateMachine stateMachine = new();
    private readonly DeviceAddressLookup deviceAddressLookup = new();

    /// <param name="accessHandler">Is the centre's from now on, and disposed with it.</param>
    public ConnectionCenter(IKivoDeviceManager deviceManager, IAccessHandler accessHandler)
    {
        (DeviceManager, this.accessHandler) = (deviceManager, accessHandler);
        ConnectionHandler = new ConnectionHandler(deviceManager);
        // Off by default: ShouldAutoConnect gives false, so Scan opens the overview, until another
        // rule is set.
        AutoConnectRule = new AutoConnectRule(deviceManager, autoConnectWhenNoDevicesAreConnected: false);

        FollowStates();
        deviceManager.OnDeviceDisconnected += OnDeviceDisconnected;
        accessHandler.AccessUpdated += AccessUpdated;

        // Handed this centre, so it is built after the members above are set.
        Configuration = new ConnectionCenterConfiguration(this);
        Configuration.SetGeneralTimeout(DefaultTimeout);
    }

    public event Action<IAccessState>? OnAccessUpdated;

    public event Action<ConnectionCenterEvent>? OnEvent;

    public IConnectionCenterConfiguration Configuration { get; }

    public State CurrentState => stateMachine.CurrentState;

    /// <summary>
    /// Covers only the presenters created so far, and creates none.
    /// </summary>
    public bool HasActiveView => Presenters.Exists(presenter => presenter.IsShowing());

    internal IKivoDeviceManager DeviceManager { get; }

    internal IConnectionHandler ConnectionHandler { get; }

    internal IAutoConnectRule AutoConnectRule { get; set; }

    internal IReadOnlyList<DeviceType> AllowedDevices { get; set; } = [];

    public void Start()
    {
        if (CurrentState == State.Idle)
            stateMachine.MoveNext(Command.Start);

        // The state is read again, since the move above may have led elsewhere. The && applies to
        // both states. A call while scanning or connecting thus brings up the overview without
        // restarting anything.
        if (CurrentState is State.Scan or State.Connecting && !AutoConnectRule.ShouldAutoConnect())
            Overview.Activate(DeviceManager, AllowedDevices);
    }

    public void CloseAllViews(Action? onClose)
    {
        // Two deactivations and this method itself. Even if both call back at once, 3 only falls
        // to 1, and the last CountDown runs onClose after scanning has been stopped.
        var awaited = 3;
        GetPresenter<IAutoConnectPresenter>().Deactivate(CountDown);
        Overview.Deactivate(CountDown);
        DeviceManager.StopScanning();
        CountDown();

        void CountDown()
        {
            if (--awaited == 0)
                onClose?.Invoke();
        }
    }

    public List<IKivoDevice> IsConnectedTo() => [.. DeviceManager.Devices.Where(device => device.State == DeviceState.InterrogationFinished)];

    public IDeviceAddressLookup GetDeviceAddressLookup() => deviceAddressLookup;

    public void Dispose()
    {
        DeviceManager.OnDeviceDisconnected -= OnDeviceDisconnected;
        accessHandler.AccessUpdated -= AccessUpdated;
        accessHandler.Dispose();
        ConnectionHandler.Dispose();
        // Walks a copy, because disposing a presenter could lead to GetPresenter, and adding to
        // the list during the loop would throw.
        foreach (var presenter in Presenters.ToArray())
            presenter.Dispose();
    }

    private void Raise(ConnectionCenterEvent happened) => OnEvent?.Invoke(happened);

    private void RequestDisconnectFromDevice(IKivoDevice device) => ConnectionHandler.RequestDisconnectFromDevice(device, hasGone =>
    {
        if (hasGone)
            Raise(new DisconnectedEvent(device, DidDeviceLoseConnection: false));
        else
            Logger.Warn($"Disconnect for device {device.DeviceName} failed");
    });

    private void OnDeviceDisconnected(IKivoDevice device, DeviceDisconnectReason reason)
    {
        if (device.IsBootLoader)
            deviceAddressLookup.RemoveDevices([device.DeviceID]);

        // Closed counts as an orderly end; any other reason is reported as a lost connection.
        Raise(new DisconnectedEvent(device, reason != DeviceDisconnectReason.Closed));
    }

    /// <summary>Access that is lost on the way brings the priming view back, over whatever goes on.</summary>
    private void AccessUpdated(IAccessState access)
    {
        // In Idle nothing is under way, and in PermissionPriming the presenter has already been
        // given an exitCommand. Here it gets none, so this priming sends the state machine no
        // command.
        if (CurrentState is not (State.Idle or State.PermissionPriming))
            GetPresenter<IPermissionPrimingPresenter>().Prime(accessHandler, exitCommand: null);

        OnAccessUpdated?.Invoke(access);
    }
}
