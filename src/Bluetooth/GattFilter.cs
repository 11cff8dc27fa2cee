/*
 * Reads a JSON list of services and their characteristics into two sets, against which services
 * and characteristics are then checked. Parse lower-cases the UUIDs it keeps, so the lookups
 * answer alike whatever the case of their arguments.
 */
using System.Text.Json;

namespace Bluetooth;

/// <summary>Which services the app looks for, and which characteristics it listens to.</summary>
public sealed class GattFilter
{
    private readonly HashSet<string> services = new(StringComparer.OrdinalIgnoreCase);
    private readonly HashSet<(string Service, string Characteristic)> notifying = [];

    public IEnumerable<string> Services => services;

    public static GattFilter Parse(string json)
    {
        var filter = new GattFilter();
        using var document = JsonDocument.Parse(json);
        foreach (var service in document.RootElement.GetProperty("GattServices").EnumerateArray())
        {
            filter.services.Add(Uuid(service));
            foreach (var characteristic in service.GetProperty("Characteristics").EnumerateArray())
            {
                // Only the JSON string "True" in exactly this case counts; a JSON boolean would
                // make GetString throw.
                if (characteristic.GetProperty("NotifyValue").GetString() == "True")
                    filter.notifying.Add((Uuid(service), Uuid(characteristic)));
            }
        }

        return filter;
    }

    public bool LooksFor(string service) => services.Contains(service);

    /// <summary>
    /// Strings in a tuple compare case-sensitively, so both are lowered here, while LooksFor relies
    /// on its set's comparer.
    /// </summary>
    public bool ListensTo(string service, string characteristic) =>
        notifying.Contains((service.ToLowerInvariant(), characteristic.ToLowerInvariant()));

    private static string Uuid(JsonElement element) => element.GetProperty("Uuid").GetString()!.ToLowerInvariant();
}
