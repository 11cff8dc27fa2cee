namespace Modules.ConnectionCenter.Internal;

/// <summary>The events of entering tell the state from which it came. Any listener may give the next command at once.</summary>
internal interface IStateMachine
{
    /// <summary>The old and the new state, before all other events of a move.</summary>
    event Action<State, State>? StateChanged;

    event Action<State>? PermissionPrimingEntered;

    event Action<State>? ScanEntered;

    event Action<State>? ConnectingEntered;

    event Action<State>? ConnectedEntered;

    event Action<State>? FailedEntered;

    event Action<State>? PreFirmwareUpgradeCheckEntered;

    event Action<State>? FirmwareUpgradeEntered;

    /// <summary>Tells the state to which it went.</summary>
    event Action<State>? ScanExited;

    State CurrentState { get; }

    /// <exception cref="NotSupportedException">The current state doesn't take this command.</exception>
    void MoveNext(Command command);
}
