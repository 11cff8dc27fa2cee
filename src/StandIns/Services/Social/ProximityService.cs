/*
 * Makes two users friends by means of a token. One fetches a token, may have it drawn as a QR
 * code, and the other sends it to "verify", where Connect writes an accepted friendship with a
 * ConnectionId. The routes that take a token go through OnToken, which looks up its owner first.
 * The friendships are in the same stored list that FriendsService uses, and the ConnectionId is
 * what marks those made here.
 */
using Engine.Drawing;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>Whoever brings another's token becomes their friend, without being asked.</summary>
internal sealed class ProximityService(ServiceServer server, AccountBook accounts)
{
    private const string Api = Hosts.Proximity + "api/v1/";
    private const int PageSize = 20;

    public void Serve()
    {
        // The number behind GrantKind.FriendToken is used as a lifetime in seconds. "expires" is
        // thus a moment in seconds since 1970, not a duration.
        server.On("GET", Api + "token", request => Answers.Json(new
        {
            token = server.Issue(GrantKind.FriendToken, UserOf(request)),
            expires = (server.UtcNow - DateTime.UnixEpoch).TotalSeconds + (int)GrantKind.FriendToken,
        }));
        OnToken("GET", "token-qr", (request, _) => Answers.Json(new { token = QrCode.Draw(request.Step("token"), 256, 256).ToPng() }));
        // An unknown token is already refused in OnToken, so reaching this handler is itself the
        // answer that the token holds.
        OnToken("GET", "token/status", (_, _) => new WebAnswer(204));
        OnToken("POST", "token/verify", (request, owner) => Connect(UserOf(request), owner));
        server.On("GET", Api + "connection/list", List);
        server.On("DELETE", Api + "connection/{id}", Disconnect);
    }

    private static WebAnswer Refuse(int status, string message) => Answers.Json(new { error = new { message } }, status);

    /// <summary>
    /// The configured name is lowered but the parameter is not, so a request must send it in lower
    /// case.
    /// </summary>
    private string UserOf(ServiceRequest request) =>
        request.Parameter("experience") == ConfigurationService.Experience.ToLowerInvariant() ? server.UserOf(request).Id : throw new Refusal(400, "no_such_experience");

    private void OnToken(string verb, string path, Func<ServiceRequest, string, WebAnswer> handle) => server.On(verb, Api + path + "/{token}", request =>
    {
        // The result is dropped; the call is there for the check of the caller. Connect's route
        // asks again because it needs the id.
        server.UserOf(request);
        return server.Find(GrantKind.FriendToken, request.Step("token")) is { } grant ? handle(request, grant.UserId) : Refuse(404, "Token is expired or does not exist");
    });

    private WebAnswer Connect(string user, string other) => server.State.Change((Friendships all) =>
    {
        // Refuses one's own token, and a pair that a token has already joined, whichever of the
        // two brought it.
        if (user == other || all.Exists(friendship => friendship.OtherThan(user) == other && friendship.ConnectionId is not null))
            return Refuse(409, "Users are already connected");

        // A pending request or a plain friendship does not stop the connection but is replaced by
        // it, so that the pair keeps a single record.
        all.RemoveAll(friendship => friendship.OtherThan(user) == other);
        all.Add(new Friendship(user, other, IsAccepted: true, server.UtcNow, Guid.NewGuid().ToString()));
        return new WebAnswer(204);
    });

    private WebAnswer List(ServiceRequest request)
    {
        var (user, first) = (UserOf(request), request.Number("nextBatch", otherwise: 0));
        // Friendships made without a token are left out. The join drops those in which the user
        // has no part, as their key is null.
        var friends = (
            from friendship in server.State.Read<Friendships>()
            where friendship.ConnectionId is not null
            join other in accounts.All on friendship.OtherThan(user) equals other.Id
            select new { userId = other.Id, displayName = other.Name, status = "Accepted", updated = friendship.Updated, proximityConnected = true, proximityConnectionId = friendship.ConnectionId })
            .ToList();
        // nextBatch is the index at which to go on. With 45 friends the calls start at 0, "20" and
        // "40", and the last gives null, since 45 is not above 60.
        return Answers.Json(new { friends = friends.Skip(first).Take(PageSize), nextBatch = friends.Count > first + PageSize ? $"{first + PageSize}" : null });
    }

    private WebAnswer Disconnect(ServiceRequest request)
    {
        var user = server.UserOf(request).Id;
        // Both sides may cut the connection, and the friendship goes with it. For someone outside
        // it nothing is removed, which gives the same 404 as an unknown id.
        var removed = server.State.Change((Friendships all) => all.RemoveAll(friendship => friendship.ConnectionId == request.Step("id") && friendship.OtherThan(user) is not null));
        return removed > 0 ? new WebAnswer(204) : Refuse(404, "Connection does not exist");
    }
}
