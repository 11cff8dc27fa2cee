/*
 * Carries a device's new connection state to BleBridge, which passes on the state and only logs
 * the error message.
 */
namespace Pivra.Ble.Events;

internal sealed record DeviceConnectionStateChangedEventArgs(
    string DeviceID, DeviceConnectionState DeviceConnectionState, string? ErrorMessage)
{
    public override string ToString() =>
        $"DeviceID: {DeviceID}, DeviceConnectionState: {DeviceConnectionState}, ErrorMessage: {ErrorMessage}";
}
