/*
 * Lists the centre's states; Idle is 0, where a new StateMachine starts.
 */
namespace Modules.ConnectionCenter;

public enum State
{
    Idle = 0,
    PermissionPriming = 1,
    Scan = 2,
    Connecting = 3,
    Connected = 4,
    Failed = 5,
    PreFirmwareUpgradeCheck = 6,
    FirmwareUpgrade = 7,
}
