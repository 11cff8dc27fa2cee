/*
 * Carries the adapter's new scan state to BleBridge, which stores and announces it.
 */
namespace Pivra.Ble.Events;

internal sealed record AdapterScanStateChangedEventArgs(AdapterScanState AdapterScanState)
{
    public override string ToString() => $"AdapterScanState: {AdapterScanState}";
}
