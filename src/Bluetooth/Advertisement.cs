namespace Bluetooth;

/// <param name="Rssi">How strongly it is heard, in dBm.</param>
public sealed record Advertisement(string? Name, string Service, int Rssi, byte[] ManufacturerData)
{
    public bool Equals(Advertisement? other) =>
        other != null && Name == other.Name && Service == other.Service && Rssi == other.Rssi
        && ManufacturerData.AsSpan().SequenceEqual(other.ManufacturerData);

    public override int GetHashCode() => HashCode.Combine(Name, Service, Rssi);
}
