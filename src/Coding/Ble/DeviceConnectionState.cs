/*
 * Tells how far a connection has come; a new device starts as Disconnected, the zero value.
 */
namespace Pivra.Ble;

public enum DeviceConnectionState
{
    Disconnected = 0,
    Connecting = 1,
    Connected = 2,
}
