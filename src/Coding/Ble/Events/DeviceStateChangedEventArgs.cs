/*
 * Holds a full snapshot of one device, not only what changed, and compares manufacturer data by
 * content, because a record's own equality compares arrays by reference.
 */
namespace Pivra.Ble.Events;

/// <summary>What a device advertises at the moment.</summary>
internal sealed record DeviceStateChangedEventArgs(
    string DeviceID,
    DeviceVisibilityState DeviceVisibilityState,
    string? DeviceName,
    Guid? ServiceGuid,
    int Rssi,
    byte[]? ManufaturerData)
{
    /// <summary>No data and empty data differ.</summary>
    public bool HasManufacturerData(byte[]? other) =>
        ManufaturerData is null || other is null ? ManufaturerData == other : ManufaturerData.AsSpan().SequenceEqual(other);

    /// <summary>
    /// The copy borrows the other's array, so the record's equality decides on the remaining fields
    /// alone. A property added to the record's parameters is then compared too.
    /// </summary>
    public bool IsSameAs(DeviceStateChangedEventArgs other) =>
        HasManufacturerData(other.ManufaturerData) && this with { ManufaturerData = other.ManufaturerData } == other;

    public override string ToString() =>
        $"DeviceID: {DeviceID}, DeviceVisibilityState: {DeviceVisibilityState}, DeviceName: {DeviceName}, " +
        $"ServiceGuid: {ServiceGuid}, Rssi: {Rssi}, ManufaturerData: {BitConverter.ToString(ManufaturerData ?? [])}";
}
