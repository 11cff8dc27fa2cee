/*
 * Names the device that BleBridge is to drop from its collections.
 */
namespace Pivra.Ble.Events;

internal sealed record DeviceDisappearedEventArgs(string DeviceID)
{
    public override string ToString() => $"DeviceID: {DeviceID}";
}
