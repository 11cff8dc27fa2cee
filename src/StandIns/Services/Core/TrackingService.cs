using System.Text.Json.Nodes;
using StandIns.Services.Server;

namespace StandIns.Services.Core;

/// <summary>Accepts well-formed batches of usage events, and keeps none of them.</summary>
internal static class TrackingService
{
    public static void Serve(ServiceServer server) => server.On("POST", Hosts.Tracking + "data", request =>
        Array.TrueForAll(request.Json<Session?[]>(), IsWhole) ? Answers.Text("ok") : throw new Refusal(400, "A session needs its id, its experience and events."));

    private static bool IsWhole(Session? session) => session is { Experience.Length: > 0, Data.Count: > 0 } && Guid.TryParse(session.SessionId, out _);

    private sealed record Session(string? SessionId, string? Experience, JsonArray? Data);
}
