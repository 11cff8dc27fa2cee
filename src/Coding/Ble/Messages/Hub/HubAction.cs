namespace Pivra.Ble.Messages.Hub;

/// <summary>
/// What the app asks of the hub, and from <see cref="WILL_SWITCH_OFF"/> on what the hub says it is about to do.
/// </summary>
public enum HubAction
{
    SWITCH_OFF = 0x01,
    DISCONNECT = 0x02,
    VCC_PORT_CONTROL_ON = 0x03,
    VCC_PORT_CONTROL_OFF = 0x04,
    ACTIVATE_BUSY_INDICATION = 0x05,
    DEACTIVATE_BUSY_INDICATION = 0x06,
    REBOOT = 0x07,
    WILL_SWITCH_OFF = 0x30,
    WILL_DISCONNECT = 0x31,
    WILL_GO_INTO_BOOT_MODE = 0x32,
    WILL_LOCK_MEM = 0x33,
    WILL_REBOOT = 0x34,
}
