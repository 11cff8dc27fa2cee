/*
 * Checks the state machine of the connection center in two ways: every pair of state and command
 * is tried once, and one move is followed through its events. The machine's state can be set
 * directly, so each case starts where it needs to without a path leading there. MoveNext either
 * raises its events or throws, and listeners may call it again from inside an event.
 */
using Modules.ConnectionCenter;
using Modules.ConnectionCenter.Internal;

namespace Coding.Tests.Connection;

public sealed class StateMachineTests
{
    [Fact]
    public void It_makes_its_sixteen_moves_and_refuses_all_others()
    {
        // Each entry reads state, command, new state. The order is part of the check: it follows
        // the order of the enum values, first by state and then by command, so reordering either
        // enum means reordering this list.
        string[] wanted =
        [
            "Idle Start PermissionPriming",
            "PermissionPriming PermissionGranted Scan", "PermissionPriming PermissionDenied Idle",
            "Scan Stop Idle", "Scan Connect Connecting",
            "Connecting ConnectFailed Failed", "Connecting ConnectSucceeded Connected",
            "Connected Start Scan", "Connected Stop Idle", "Connected CheckDeviceReadiness PreFirmwareUpgradeCheck",
            "Failed Start Scan", "Failed Stop Idle",
            "PreFirmwareUpgradeCheck DeviceReadinessSucceeded FirmwareUpgrade", "PreFirmwareUpgradeCheck DeviceReadinessFailed Failed",
            "FirmwareUpgrade FirmwareUpgradeFailed Failed", "FirmwareUpgrade FirmwareUpgradeSucceeded Connecting",
        ];

        var made = new List<string>();
        foreach (var (state, command) in Enum.GetValues<State>().SelectMany(_ => Enum.GetValues<Command>(), ValueTuple.Create))
        {
            // A fresh machine for each pair keeps one move from affecting the next.
            var machine = new StateMachine { CurrentState = state };
            machine.StateChanged += (old, now) => made.Add($"{old} {command} {now}");
            // A refused command has to name the pair in its message and leave the state as it was.
            // Allowed moves throw nothing and are recorded by the event instead.
            if (Record.Exception(() => machine.MoveNext(command)) is { } error)
                Assert.Equal(($"Invalid transition: {state} -> {command}", state), (Assert.IsType<NotSupportedException>(error).Message, machine.CurrentState));
        }

        Assert.Equal(wanted, made);
    }

    [Fact]
    public void A_move_tells_the_change_the_exit_and_the_entry_and_a_listener_may_move_on()
    {
        var (machine, told) = (new StateMachine { CurrentState = State.Scan }, new List<string>());
        machine.StateChanged += (old, now) => told.Add($"{old} to {now}");
        machine.ScanExited += to => told.Add($"left for {to}");
        machine.FailedEntered += from => told.Add($"failed from {from}");
        machine.ConnectingEntered += from =>
        {
            told.Add($"connecting from {from}");
            // Works because the state is already Connecting when its entry is told. The inner move
            // runs through all its events before the outer call returns, so "failed from
            // Connecting" comes last.
            machine.MoveNext(Command.ConnectFailed);
        };

        machine.MoveNext(Command.Connect);

        Assert.Equal(["Scan to Connecting", "left for Connecting", "connecting from Scan", "Connecting to Failed", "failed from Connecting"], told);
    }
}
