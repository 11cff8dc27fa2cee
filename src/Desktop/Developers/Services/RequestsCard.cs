/*
 * Keeps a short log of web calls for display, under a line that says where the configuration came
 * from. The server's Called event feeds Keep, which shortens each call to one line and drops the
 * oldest beyond the limit; the card reads the queue. The concurrent queue and the interlocked
 * count let Keep run on several threads at once.
 */
using System.Collections.Concurrent;
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;
using Engine.Web;
using Kivo;
using StandIns.Services.Server;

namespace Desktop.Developers;

/// <summary>The configuration in force, and the last requests. Queries and bodies hold secrets, and aren't shown.</summary>
internal sealed class RequestsCard
{
    private const int Lines = 22;
    private const int LongestAddress = 52;

    private readonly ConcurrentQueue<string> requests = new();
    private int count;
    private string source = "Asking for a newer configuration…";

    /// <summary>Make it before the services start, so that it misses nothing.</summary>
    public RequestsCard(ServiceServer server) => server.Called += Keep;

    public void Build(Transform parent)
    {
        var configurations = KivoRoot.Instance!.configurationManager;
        // Tells the two outcomes apart, and works only if the change is announced before the final
        // configuration.
        var isFresh = false;
        configurations.ApplicationConfigurationChanged += _ => isFresh = true;
        configurations.FinalApplicationConfigurationLoaded += configuration =>
            source = $"Configuration {configuration.ContentLanguage}: {(isFresh ? "as the server has it." : "no answer, so the cached or built-in one holds.")}";

        var card = parent.Card("Requests", share: 1.35f);
        card.Note().Showing(() => source, text => text);
        card.Rule();
        // Watches the count, not the queue's length, which stands still at 22 once the log is
        // full.
        card.Place("Room").GrowHigh().Clipping().Text("Lines", "", Letters.Small.OfSize(16).FromTop.OneLine.Unshrinking.In(Paints.FaintInk))
            .Showing(() => count, _ => string.Join('\n', requests));
    }

    private void Keep(WebCall call)
    {
        // Keeps the host's first label and the path: host a.b.c with path /v1/me gives "a/v1/me".
        var address = call.Uri.Host.Split('.')[0] + call.Uri.AbsolutePath;
        requests.Enqueue($"{call.Verb}  {(address.Length > LongestAddress ? address[..LongestAddress] + "…" : address)}");
        // The count only grows, so from the 23rd call on each new line pushes out one old one.
        if (Interlocked.Increment(ref count) > Lines)
            requests.TryDequeue(out _);
    }
}
