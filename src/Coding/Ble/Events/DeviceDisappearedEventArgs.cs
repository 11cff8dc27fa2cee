namespace Pivra.Ble.Events;

public sealed record DeviceDisappearedEventArgs(string DeviceID)
{
    public override string ToString() => $"DeviceID: {DeviceID}";
}
