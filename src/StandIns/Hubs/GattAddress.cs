namespace StandIns.Hubs;

/// <summary>The characteristic of a service on which a hub listens and speaks.</summary>
internal sealed record GattAddress(string Service, string Characteristic)
{
    public static GattAddress Hub { get; } = new("00001623-1212-efde-1623-785feabcd123", "00001624-1212-efde-1623-785feabcd123");

    public static GattAddress BootLoader { get; } = new("00001625-1212-efde-1623-785feabcd123", "00001626-1212-efde-1623-785feabcd123");

    public bool Matches(string service, string characteristic) =>
        Service.Equals(service, StringComparison.OrdinalIgnoreCase) && Characteristic.Equals(characteristic, StringComparison.OrdinalIgnoreCase);
}
