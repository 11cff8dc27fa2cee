using Engine.Logging;

namespace Engine.Web;

/// <summary>Shows web pages to the user, outside the app.</summary>
public sealed class Browser(EngineLog log)
{
    private readonly Dictionary<string, Action<Uri>> standIns = [];

    /// <summary>Tells of every page for which nobody stands in.</summary>
    public event Action<Uri>? Opening;

    /// <summary>Hands a page to the desktop's browser. False when there is none.</summary>
    public Func<Uri, bool>? Desktop { get; set; }

    /// <summary>Pages of all hosts under a domain, such as "example", go there and to nobody else.</summary>
    public void StandInForDomain(string domain, Action<Uri> show) => standIns[domain] = show;

    /// <summary>Addresses may come from servers, so anything but "http:" and "https:" is refused, with a warning.</summary>
    /// <returns>False when the address may not be opened, or no browser shows it.</returns>
    public bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            log.Warning($"\"{address}\" isn't opened: only addresses that begin with \"http://\" or \"https://\" are.");
            return false;
        }

        var standIn = standIns.FirstOrDefault(one => page.Host.EndsWith('.' + one.Key, StringComparison.Ordinal)).Value;
        (standIn ?? Opening)?.Invoke(page);
        return standIn is not null || Desktop?.Invoke(page) != false;
    }
}
