using Engine.Logging;

namespace Engine.Web;

/// <summary>Shows web pages to the user, outside the app.</summary>
public sealed class Browser(EngineLog log)
{
    private readonly Dictionary<string, Action<Uri>> standIns = [];

    /// <summary>Shows every page for which nobody stands in. Calls back, on any thread, when that fails.</summary>
    public Action<Uri, Action>? Desktop { get; set; }

    /// <summary>Pages of all hosts under a domain, such as "example", go there and to nobody else.</summary>
    public void StandInForDomain(string domain, Action<Uri> show) => standIns[domain] = show;

    /// <summary>Addresses may come from servers, so anything but "http:" and "https:" is refused, with a warning.</summary>
    /// <param name="failed">Called when no browser shows the page, perhaps later and on another thread.</param>
    /// <returns>Whether it was an address that may be opened.</returns>
    public bool Open(string? address, Action? failed = null)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            log.Warning($"\"{address}\" isn't opened: only addresses that begin with \"http://\" or \"https://\" are.");
            return false;
        }

        if (standIns.FirstOrDefault(one => page.Host.EndsWith('.' + one.Key, StringComparison.Ordinal)).Value is { } standIn)
            standIn(page);
        else
            Desktop?.Invoke(page, failed ?? (() => { }));
        return true;
    }
}
