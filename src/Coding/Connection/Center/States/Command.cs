/*
 * Names the moves that StateMachine.GetNext looks up together with the current state; a pair it
 * doesn't list throws.
 */
namespace Modules.ConnectionCenter;

public enum Command
{
    Start = 0,
    Stop = 1,
    PermissionGranted = 2,
    PermissionDenied = 3,
    Connect = 4,

    /// <summary>No state takes it.</summary>
    FirmwareUpgrade = 5,
    ConnectFailed = 6,
    ConnectSucceeded = 7,
    FirmwareUpgradeFailed = 8,
    FirmwareUpgradeSucceeded = 9,
    CheckDeviceReadiness = 10,
    DeviceReadinessSucceeded = 11,
    DeviceReadinessFailed = 12,
}
