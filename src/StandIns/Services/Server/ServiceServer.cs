using Engine.Clocks;
using Engine.Web;

namespace StandIns.Services.Server;

/// <summary>Finds the handler of each request. It answers off the main thread, several requests at a time.</summary>
public sealed class ServiceServer(SharedState state, Clock clock)
{
    private readonly List<Route> routes = [];

    /// <summary>Every request as it arrives, before any fault meets it; off the main thread.</summary>
    public event Action<WebCall>? Called;

    public SharedState State => state;

    public Switches Switches { get; } = new(state);

    public Faults Faults { get; } = new();

    public DateTime UtcNow => clock.UtcNow;

    /// <summary>Adds a route, before the first request. Where two fit, the earlier one answers.</summary>
    /// <param name="pattern">An address without a query, in which "{name}" stands for one step of the path.</param>
    /// <param name="handler">It may throw a <see cref="Refusal"/>.</param>
    public void On(string verb, string pattern, Func<ServiceRequest, WebAnswer> handler) => routes.Add(new Route(verb, pattern, handler));

    public async Task<WebAnswer> Answer(WebCall call)
    {
        Called?.Invoke(call);
        if (Switches.NoNetwork)
            throw new HttpRequestException("The network is unreachable");

        var answer = Faults.For(call) is { } fault ? await fault.Answer(call, () => Dispatch(call)) : Dispatch(call);
        return answer.For(call);
    }

    private WebAnswer Dispatch(WebCall call)
    {
        var address = call.Uri;
        if (address.Scheme != Uri.UriSchemeHttps || !routes.Exists(route => route.Host == address.Authority))
            throw new HttpRequestException($"Cannot connect to {address.GetLeftPart(UriPartial.Authority)}");

        try
        {
            return Handle(call);
        }
        catch (Refusal refusal)
        {
            return Answers.Json(new { error = refusal.Message }, refusal.Status);
        }
    }

    private WebAnswer Handle(WebCall call)
    {
        var isKnownPath = false;
        foreach (var route in routes)
        {
            if (route.Match(call.Uri) is not { } steps)
                continue;
            if (route.Verb == call.Verb)
                return route.Handler(new ServiceRequest(call, steps));
            isKnownPath = true;
        }

        throw isKnownPath ? new Refusal(405, "method_not_allowed") : new Refusal(404, "not_found");
    }
}
