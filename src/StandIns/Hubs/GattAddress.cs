/*
 * Pairs a service with a characteristic by their UUIDs and keeps the fixed pairs for the hub, its
 * boot loader and over-the-air images. Matches compares a given pair with one of them, and Notify
 * sends a message out on it.
 */
using StandIns.Ble;

namespace StandIns.Hubs;

/// <summary>The characteristic of a service on which a hub listens and speaks.</summary>
internal sealed record GattAddress(string Service, string Characteristic)
{
    private const string OverTheAirService = "f000ffc0-0451-4000-b000-000000000000";

    public static GattAddress Hub { get; } = new("00001623-1212-efde-1623-785feabcd123", "00001624-1212-efde-1623-785feabcd123");

    public static GattAddress BootLoader { get; } = new("00001625-1212-efde-1623-785feabcd123", "00001626-1212-efde-1623-785feabcd123");

    public static GattAddress ImageIdentification { get; } = new(OverTheAirService, "f000ffc1-0451-4000-b000-000000000000");

    public static GattAddress ImageBlock { get; } = new(OverTheAirService, "f000ffc2-0451-4000-b000-000000000000");

    public static GattAddress ImageControl { get; } = new(OverTheAirService, "f000ffc5-0451-4000-b000-000000000000");

    /// <summary>
    /// Has to stay below the three it lists, as static initialisers run in the order of the text.
    /// </summary>
    public static GattAddress[] OverTheAir { get; } = [ImageIdentification, ImageBlock, ImageControl];

    /// <summary>
    /// Without a link the message is dropped silently.
    /// </summary>
    public void Notify(ILink? link, ReadOnlySpan<byte> message) => link?.Notify(Service, Characteristic, message);

    /// <summary>
    /// Ignores case, which the record's own equality wouldn't.
    /// </summary>
    public bool Matches(string service, string characteristic) =>
        Service.Equals(service, StringComparison.OrdinalIgnoreCase) && Characteristic.Equals(characteristic, StringComparison.OrdinalIgnoreCase);
}
