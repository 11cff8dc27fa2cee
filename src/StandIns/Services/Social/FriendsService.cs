/*
 * Keeps one record for a pair of accounts, pending until its receiver accepts it, and answers
 * calls to ask, accept, reject, end and list. Serve binds the routes. The changing ones run
 * through OnChange, which finds both users and the record between them before it hands these to a
 * Change. Lists read the same stored Friendships, which ProximityService also writes. The search
 * by name stands apart: it goes by an API key and reads the account book alone.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>Friendships between the accounts, and the search for them by name.</summary>
internal sealed class FriendsService(ServiceServer server, AccountBook accounts)
{
    private const string Friends = Hosts.Friends + "api/v1/friends/";

    /// <summary>
    /// "between" is null when the two have no record yet, so each change must decide what that
    /// means.
    /// </summary>
    private delegate void Change(Friendships all, Friendship? between, string user, string other);

    public void Serve()
    {
        server.On("GET", Friends + "accepted", request => List(request, (friendship, _) => friendship.IsAccepted));
        server.On("GET", Friends + "pending", request => List(request, IsWaitingFor));
        // A record in either direction blocks a new request, and so does asking oneself. The throw
        // comes before Add runs, so a refused request adds nothing.
        OnChange("POST", "{id}", (all, between, user, other) =>
            all.Add(between is null && user != other ? new Friendship(user, other, IsAccepted: false, server.UtcNow) : throw new Refusal(409, "already_asked")));
        // Records are not changed in place: TakeRequest removes the pending one first, then its
        // accepted copy is added, so the pair still has one record.
        OnChange("PUT", "{id}/accept", (all, between, user, _) => all.Add(TakeRequest(all, between, user) with { IsAccepted = true, Updated = server.UtcNow }));
        OnChange("PUT", "{id}/reject", (all, between, user, _) => TakeRequest(all, between, user));
        // Either side may end it, and a pending request goes the same way as an accepted
        // friendship.
        OnChange("DELETE", "{id}", (all, between, _, _) => all.Remove(between ?? throw new Refusal(404, "no_friendship")));
        server.On("POST", Hosts.Search + "api/v3/kivoid_account/_search", Search);
    }

    private static bool IsWaitingFor(Friendship friendship, string user) => !friendship.IsAccepted && friendship.To == user;

    /// <summary>
    /// Remove stands last in the chain, so the record goes only after it proved to be a request to
    /// this user. The asker cannot accept their own request and gets 404.
    /// </summary>
    private static Friendship TakeRequest(Friendships all, Friendship? between, string user) =>
        between is not null && IsWaitingFor(between, user) && all.Remove(between) ? between : throw new Refusal(404, "no_request");

    private string UserOf(ServiceRequest request) =>
        request.Header("Accept") == "application/json" ? server.UserOf(request).Id : throw new Refusal(406, "Friends come only as JSON.");

    private void OnChange(string verb, string path, Change change) => server.On(verb, Friends + path, request =>
    {
        var user = UserOf(request);
        var other = accounts.Find(request.Step("id"))?.Id ?? throw new Refusal(404, "no_such_user");
        // OtherThan looks from the user's side, so the record is found whichever of the two has
        // asked.
        server.State.Change<Friendships>(all => change(all, all.Find(friendship => friendship.OtherThan(user) == other), user, other));
        return new WebAnswer(204);
    });

    private WebAnswer List(ServiceRequest request, Func<Friendship, string, bool> isListed)
    {
        var user = UserOf(request);
        var pageSize = int.TryParse(request.Parameter("PageSize"), CultureInfo.InvariantCulture, out var size) ? size : throw new Refusal(400, "PageSize is no number.");
        // OtherThan gives null for friendships of other people, and a join drops null keys, so
        // these fall out here without a test of their own.
        var items =
            from friendship in server.State.Read<Friendships>()
            where isListed(friendship, user)
            join other in accounts.All on friendship.OtherThan(user) equals other.Id
            select new { userId = other.Id, displayName = other.Name, status = friendship.IsAccepted ? "Accepted" : "Pending", updated = friendship.Updated, npcFriendship = false };
        return Answers.Json(new { items = items.Take(pageSize), offset = "0", pageSize });
    }

    /// <summary>Of the query it understands the clause "match", and finds every name that holds its text.</summary>
    private WebAnswer Search(ServiceRequest request)
    {
        if (request.Header("x-api-key") != ConfigurationService.SearchKey)
            throw new Refusal(403, "wrong_key");

        var clauses = request.Json<JsonObject>()["query"]?["bool"]?["should"] as JsonArray ?? [];
        // The first clause with a displayName decides, and later ones are ignored. With "an" as
        // its text, both "Jan" and "ANNA" are hits.
        var text = clauses.Select(clause => (string?)clause?["match"]?["displayName"]).FirstOrDefault(name => name is not null) ?? throw new Refusal(400, "Nothing is to match.");
        var hits = accounts.All.Where(account => account.Name.Contains(text, StringComparison.OrdinalIgnoreCase))
            .Select(account => new { _source = new { publicUserId = account.Id, displayName = account.Name } });
        return Answers.Json(new { hits = new { hits } });
    }
}
