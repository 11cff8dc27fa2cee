/*
 * Creates the centre's presenters on first use and keeps them from then on. GetPresenter looks in
 * Presenters and falls back on CreatePresenter, which chooses a factory by the interface's name,
 * stores the result and has FollowWhileActive tie it to the state machine. A presenter hears state
 * changes only between its activation and deactivation, and in that time its showing and hiding
 * become events of the centre.
 */
namespace Modules.ConnectionCenter;

public sealed partial class ConnectionCenter
{
    /// <summary>Those that have been needed so far, in that order.</summary>
    internal List<IConnectionCenterPresenter> Presenters { get; } = [];

    /// <summary>
    /// Merely reading this creates the overview if there is none yet.
    /// </summary>
    private IDeviceOverviewPresenter Overview => GetPresenter<IDeviceOverviewPresenter>();

    internal T GetPresenter<T>() where T : IConnectionCenterPresenter
    {
        foreach (var presenter in Presenters)
        {
            if (presenter is T wanted)
                return wanted;
        }

        return CreatePresenter<T>();
    }

    private T CreatePresenter<T>() where T : IConnectionCenterPresenter
    {
        // Matched by exact interface name; a new presenter type needs a case here, or asking for
        // it throws.
        IConnectionCenterPresenter presenter = typeof(T).Name switch
        {
            nameof(IAutoConnectPresenter) => new AutoConnectFactory().Create(),
            nameof(IFirmwareUpgradePresenter) => new FirmwareUpgradeFactory().Create(DeviceManager),
            nameof(IPreFirmwareUpgradeCheckPresenter) => new PreFirmwareUpgradeCheckFactory().Create(),
            nameof(IPermissionPrimingPresenter) => new PermissionPrimingFactory().Create(),
            nameof(IDeviceOverviewPresenter) => CreateOverview(),
            var name => throw new NotSupportedException($"Cannot create presenter of type {name}."),
        };

        Presenters.Add(presenter);
        FollowWhileActive(presenter);
        return (T)presenter;
    }

    private IDeviceOverviewPresenter CreateOverview()
    {
        var overview = new DeviceOverviewFactory().Create(deviceAddressLookup);
        overview.RequestConnectToDevice += device =>
        {
            // A request outside Scan is ignored. The target is set before the move because
            // entering Connecting reads it.
            if (CurrentState != State.Scan)
                return;

            currentTargetDevice = device;
            stateMachine.MoveNext(Command.Connect);
        };
        overview.RequestDisconnectFromDevice += RequestDisconnectFromDevice;
        overview.RequestKnownDevices += answer => answer?.Invoke([.. deviceAddressLookup.AllKnownDevices.Union(DeviceManager.Devices)]);
        overview.OnDeactivated += () =>
        {
            if (CurrentState == State.Scan)
                stateMachine.MoveNext(Command.Stop);
        };
        return overview;
    }

    private void FollowWhileActive(IConnectionCenterPresenter presenter)
    {
        presenter.OnDeactivated += StopFollowing;
        presenter.OnActivated += () =>
        {
            // An inactive presenter has missed the changes, so it is told the current state first.
            presenter.ConnectionCenterStateUpdated(CurrentState);
            // A second activation without a deactivation in between would otherwise subscribe the
            // presenter twice.
            StopFollowing();
            stateMachine.StateChanged += TellState;
            presenter.OnShowing += TellOpened;
            presenter.OnHiding += TellClosed;
        };

        void StopFollowing()
        {
            stateMachine.StateChanged -= TellState;
            presenter.OnShowing -= TellOpened;
            presenter.OnHiding -= TellClosed;
        }

        void TellState(State old, State now) => presenter.ConnectionCenterStateUpdated(now);

        void TellOpened() => Raise(new ViewOpenedEvent(presenter.GetType()));

        void TellClosed() => Raise(new ViewClosedEvent(presenter.GetType()));
    }
}
