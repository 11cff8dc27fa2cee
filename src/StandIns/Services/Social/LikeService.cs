/*
 * Stores one opinion, "Like" or "Unlike", per user and thing. Note replaces the user's earlier
 * opinion, and the GET route returns the current one. Both answer through Opinions.Told, which
 * counts the likes from the stored list at that moment, so no counter has to be kept in step.
 */
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>What each user last said of each thing.</summary>
internal sealed class LikeService(ServiceServer server)
{
    private const string Api = Hosts.Likes + "api/v4/likes";

    public void Serve()
    {
        server.On("POST", Api, Note);
        server.On("GET", Api + "/{file}", request =>
        {
            var (user, all) = (server.UserWithCsrfToken(request).Id, server.State.Read<Opinions>());
            // The path names a file, such as "42.json" for the thing "42", so the ending is added
            // before comparing. A user who has said nothing gets 204.
            return all.Find(one => one.UserId == user && one.ObjectId + ".json" == request.Step("file")) is { } opinion ? Answers.Json(all.Told(opinion)) : new WebAnswer(204);
        });
    }

    private WebAnswer Note(ServiceRequest request)
    {
        var user = server.UserWithCsrfToken(request).Id;
        // The body repeats the user's id, and it must be that of the caller. A body that is null
        // fails the pattern too.
        if (request.Json<Body>() is not { Id: { } id, Type: "Like" or "Unlike" } body || body.UserId != user)
            throw new Refusal(400, "A like needs an id, a type and its own user.");

        return server.State.Change((Opinions all) =>
        {
            // Removing before adding keeps the list at one opinion per user and thing. LikesCount
            // relies on that to count people and not calls.
            all.RemoveAll(one => one.UserId == user && one.ObjectId == id);
            all.Add(new Opinion(Guid.NewGuid().ToString(), user, id, body.TargetObjectType, body.Type, server.UtcNow));
            // Told runs after the change, so the count already includes the new opinion, which is
            // the last in the list.
            return Answers.Json(all.Told(all[^1]), 201);
        });
    }

    private sealed record Body(string? TargetObjectType, string? Id, string? Type, string? UserId);

    private sealed record Opinion(string Id, string UserId, string ObjectId, string? TargetObjectType, string Type, DateTime Created);

    private sealed class Opinions : List<Opinion>
    {
        /// <summary>
        /// An "Unlike" is not subtracted, it just does not count: when two users like a thing and
        /// one then sends "Unlike", the count is 1.
        /// </summary>
        public object Told(Opinion opinion) => new
        {
            LikeId = opinion.Id,
            opinion.Created,
            ClientObjectId = opinion.ObjectId,
            opinion.TargetObjectType,
            LikesCount = this.Count(one => one.ObjectId == opinion.ObjectId && one.Type == "Like"),
            opinion.UserId,
            TypeOfAction = opinion.Type,
        };
    }
}
