using System.Collections.Concurrent;
using Engine.Files;

namespace Engine.Web;

/// <summary>Makes web requests, and knows who answers them.</summary>
public sealed class WebAccess(BackgroundWork work)
{
    private readonly ConcurrentDictionary<string, WebHost> standIns = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>How the program names itself to hosts on the network, such as "Camera/1.0".</summary>
    public string UserAgent { get; set; } = "";

    internal BackgroundWork Work => work;

    /// <summary>An unsent request for a "http:", "https:", "file:" or "jar:" address.</summary>
    public WebRequest Request(string verb, string url) => new(this, verb, url);

    public WebRequest Get(string url) => Request("GET", url);

    /// <summary>From now on this host's requests are answered in this process. Its other addresses stay as they are.</summary>
    /// <param name="name">Such as "api.example.org".</param>
    public void StandInFor(string name, WebHost host) => standIns[name] = host;

    /// <summary>The same for all hosts under a top-level domain that have no stand-in of their own.</summary>
    /// <param name="domain">Such as "example".</param>
    public void StandInForDomain(string domain, WebHost host) => standIns["." + domain] = host;

    internal async Task<WebAnswer> Answer(WebCall call, bool followRedirects)
    {
        call.Headers["Accept-Encoding"] ??= PackedBody.Kinds;
        if (UserAgent.Length > 0)
            call.Headers["User-Agent"] ??= UserAgent;

        for (var redirects = 0; ; redirects++)
        {
            var answer = PackedBody.Unpack(await HostOf(call.Url)(call));
            if (!followRedirects || Redirect.Follow(call, answer) is not { } next)
                return answer;

            answer.Body.Dispose();
            if (redirects == Redirect.Most)
                throw new HttpRequestException($"Redirected more than {Redirect.Most} times, last to {next.Url}");
            call = next;
        }
    }

    private WebHost HostOf(string url)
    {
        if (FileUrl.IsFileUrl(url))
            return LocalFiles.Read;
        if (ArchiveEntries.IsArchiveUrl(url))
            return ArchiveEntries.Read;

        var name = new Uri(url).Host;
        if (standIns.TryGetValue(name, out var standIn) || standIns.TryGetValue(Path.GetExtension(name), out standIn))
            return standIn;
        if (work.IsStepped)
            throw new HttpRequestException($"A stepped world has no network, and nothing stands in for '{name}'. Call StandInFor first.");
        return Network.Fetch;
    }
}
