/*
 * Tells whether a device is visible; before its first report it counts as Invisible, the zero
 * value.
 */
namespace Pivra.Ble;

public enum DeviceVisibilityState
{
    Invisible = 0,
    Visible = 1,
}
