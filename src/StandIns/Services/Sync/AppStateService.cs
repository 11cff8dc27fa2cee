using System.Text.Json.Nodes;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;
using StandIns.Services.Social;

namespace StandIns.Services.Sync;

/// <summary>Small named documents of each user's. The last one to be sent counts.</summary>
internal sealed class AppStateService(ServiceServer server)
{
    private const string Address = Hosts.AppState + "api/v1/state";

    public void Serve()
    {
        server.On("POST", Address, Store);
        server.On("GET", Address, request =>
        {
            var user = server.UserOf(request).Id;
            return Answers.Json(new { data = Asked(request).Find(state => state.userId == user) ?? throw new Refusal(404, "no_state") });
        });
        server.On("GET", Address + "/friends", request =>
        {
            var (user, only, friendships) = (server.UserOf(request).Id, request.Query["userId"], server.State.Read<Friendships>());
            return Answers.Json(new { data = Asked(request).Where(state => friendships.AreFriends(user, state.userId) && (only ?? state.userId) == state.userId) });
        });
    }

    private List<State> Asked(ServiceRequest request)
    {
        var (experience, stateType) = (request.Parameter("experience"), request.Parameter("stateType"));
        return server.State.Read<AppStates>().FindAll(state => state.experience == experience && state.stateType == stateType);
    }

    private WebAnswer Store(ServiceRequest request)
    {
        var (user, now) = (server.UserOf(request).Id, (server.UtcNow - DateTime.UnixEpoch).TotalSeconds);
        if (request.Json<Update>() is not ({ } experience, { } stateType, { } content))
            throw new Refusal(400, "A state needs experience, stateType and content.");

        return Answers.Json(new
        {
            data = server.State.Change((AppStates all) =>
            {
                var before = all.Find(state => state.userId == user && state.experience == experience && state.stateType == stateType);
                all.Remove(before!);
                all.Add(new State(before?.id ?? Guid.NewGuid().ToString(), user, experience, stateType, content.ToJsonString(), before?.createdAt ?? now, now));
                return all[^1];
            }),
        });
    }

    private sealed record Update(string? Experience, string? StateType, JsonObject? Content);

    private sealed record State(string id, string userId, string experience, string stateType, string content, double createdAt, double updatedAt);

    private sealed class AppStates : List<State>;
}
