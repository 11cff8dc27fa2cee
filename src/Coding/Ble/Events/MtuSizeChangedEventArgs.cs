namespace Pivra.Ble.Events;

public sealed record MtuSizeChangedEventArgs(string DeviceID, int MtuSize)
{
    public override string ToString() => $"DeviceID: {DeviceID}, MtuSize: {MtuSize}";
}
