namespace Pivra.Ble.Events;

public sealed record AdapterScanStateChangedEventArgs(AdapterScanState AdapterScanState)
{
    public override string ToString() => $"AdapterScanState: {AdapterScanState}";
}
