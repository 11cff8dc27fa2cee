/*
 * Leads the centre from state to state by a fixed table. MoveNext looks up the current state and
 * the command in GetNext, stores the result and then raises the events of the move. Because the
 * state is stored first, a listener that reads CurrentState no longer finds the old one.
 */
namespace Modules.ConnectionCenter.Internal;

internal sealed class StateMachine : IStateMachine
{
    public event Action<State, State>? StateChanged;

    public event Action<State>? PermissionPrimingEntered;

    public event Action<State>? ScanEntered;

    public event Action<State>? ConnectingEntered;

    public event Action<State>? ConnectedEntered;

    public event Action<State>? FailedEntered;

    public event Action<State>? PreFirmwareUpgradeCheckEntered;

    public event Action<State>? FirmwareUpgradeEntered;

    public event Action<State>? ScanExited;

    public State CurrentState { get; set; }

    public void MoveNext(Command command)
    {
        var old = CurrentState;
        // A command that doesn't fit throws here, before the assignment, so the state stays as it
        // was and no event is raised.
        CurrentState = GetNext(command);
        StateChanged?.Invoke(old, CurrentState);
        if (old == State.Scan)
            ScanExited?.Invoke(CurrentState);

        // Connect during a scan raises StateChanged(Scan, Connecting), ScanExited(Connecting) and
        // ConnectingEntered(Scan), in this order. Idle has no event of its own, so StateChanged
        // has to tell of it.
        var entered = CurrentState switch
        {
            State.PermissionPriming => PermissionPrimingEntered,
            State.Scan => ScanEntered,
            State.Connecting => ConnectingEntered,
            State.Connected => ConnectedEntered,
            State.Failed => FailedEntered,
            State.PreFirmwareUpgradeCheck => PreFirmwareUpgradeCheckEntered,
            State.FirmwareUpgrade => FirmwareUpgradeEntered,
            _ => null,
        };
        entered?.Invoke(old);
    }

    /// <summary>
    /// Permissions are asked for only on the way out of Idle: Start from Connected or Failed goes
    /// straight to Scan. An upgrade that succeeds leads to Connecting, so it takes another
    /// ConnectSucceeded to be Connected again.
    /// </summary>
    private State GetNext(Command command) => new Transition(CurrentState, command) switch
    {
        (State.Idle, Command.Start) => State.PermissionPriming,
        (State.PermissionPriming, Command.PermissionDenied) => State.Idle,
        (State.PermissionPriming, Command.PermissionGranted) => State.Scan,
        (State.Scan, Command.Connect) => State.Connecting,
        (State.Scan, Command.Stop) => State.Idle,
        (State.Connecting, Command.ConnectSucceeded) => State.Connected,
        (State.Connecting, Command.ConnectFailed) => State.Failed,
        (State.Connected, Command.CheckDeviceReadiness) => State.PreFirmwareUpgradeCheck,
        (State.Connected, Command.Start) => State.Scan,
        (State.Connected, Command.Stop) => State.Idle,
        (State.Failed, Command.Stop) => State.Idle,
        (State.Failed, Command.Start) => State.Scan,
        (State.PreFirmwareUpgradeCheck, Command.DeviceReadinessSucceeded) => State.FirmwareUpgrade,
        (State.PreFirmwareUpgradeCheck, Command.DeviceReadinessFailed) => State.Failed,
        (State.FirmwareUpgrade, Command.FirmwareUpgradeSucceeded) => State.Connecting,
        (State.FirmwareUpgrade, Command.FirmwareUpgradeFailed) => State.Failed,
        _ => throw new NotSupportedException($"Invalid transition: {CurrentState} -> {command}"),
    };

    /// <summary>
    /// The record struct supplies the Deconstruct that the pairs in GetNext are matched with.
    /// </summary>
    private readonly record struct Transition(State CurrentState, Command Command);
}
