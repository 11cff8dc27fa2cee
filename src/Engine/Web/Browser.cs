using Engine.Logging;

namespace Engine.Web;

/// <summary>Shows web pages to the user, outside the app.</summary>
public sealed class Browser(EngineLog log)
{
    private readonly Dictionary<string, Action<Uri>> standIns = [];

    /// <summary>Whoever can show a page listens: a window hands it to the desktop, a test looks at it.</summary>
    public event Action<Uri>? Opening;

    /// <summary>Pages of all hosts under a domain, such as "example", go there and to nobody else.</summary>
    public void StandInForDomain(string domain, Action<Uri> show) => standIns[domain] = show;

    /// <summary>Addresses may come from servers, so anything but "http:" and "https:" is refused, with a warning.</summary>
    /// <returns>Whether it was an address that may be opened.</returns>
    public bool Open(string? address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
        {
            log.Warning($"\"{address}\" isn't opened: only addresses that begin with \"http://\" or \"https://\" are.");
            return false;
        }

        var standIn = standIns.FirstOrDefault(one => page.Host.EndsWith('.' + one.Key, StringComparison.Ordinal)).Value;
        (standIn ?? Opening)?.Invoke(page);
        return true;
    }
}
