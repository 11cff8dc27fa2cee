/*
 * Ranks users by their best score in a game. Register checks a score's sum and keeps it if it
 * beats the user's earlier one. The reading routes build a fresh list of places through Ranking,
 * either for a game and culture or for a circle of friends, and then cut a range from it or take
 * the places around one user. Positions are not stored, so they hold only within the list that was
 * asked for.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>Each user's best score in each game. It takes only scores whose check sum is right.</summary>
internal sealed class HighscoreService(ServiceServer server)
{
    private const string Api = Hosts.Highscores + "api/v1/highscores";
    /// <summary>
    /// Goes into the summed text in Register. Senders must use the same value, or their scores are
    /// refused.
    /// </summary>
    private const string Salt = "cardboard-12";
    /// <summary>
    /// Places shown on either side of a user: around position 7 these are 5 to 9.
    /// </summary>
    private const int Neighbours = 2;

    public void Serve()
    {
        server.On("POST", Api, Register);
        server.On("GET", Api + "/", request => Answers.Json(Ranking(request).Skip(request.Number("from")).Take(request.Number("count"))));
        // The position is that within the whole ranking. A user without a score gets an empty 204
        // and no error.
        server.On("GET", Api + "/{user}", request => Ranking(request).Find(place => place.UserId == request.Step("user")) is { } own ? Answers.Json(own) : new WebAnswer(204));
        server.On("GET", Api + "/closerange/{user}", request => Answers.Json(Around(Ranking(request), request.Step("user"))));
        OnFriends("/friends", (ranking, asked) => ranking.Skip(asked.From).Take(asked.Count));
        OnFriends("/closerange/friends", (ranking, asked) => Around(ranking, asked.UserId));
    }

    /// <summary>
    /// A user who is not in the ranking gets an empty list. At the top the range is just shorter:
    /// position 1 gives 1 to 3.
    /// </summary>
    private static IEnumerable<Place> Around(List<Place> ranking, string? user) =>
        ranking.Find(place => place.UserId == user) is { } own ? ranking.Where(place => Math.Abs(place.Position - own.Position) <= Neighbours) : [];

    private WebAnswer Register(ServiceRequest request)
    {
        var (user, told) = (server.UserOf(request), request.Json<Submission>());
        if (!DateTime.TryParse(told.Created, CultureInfo.InvariantCulture, out var created))
            throw new Refusal(400, "Created is no date.");

        // The sender must build this text exactly, in this order and with whole seconds since
        // 1970. A score of 1200 made at 1970-01-01 00:01:30.7 ends in "|1200|90", as the cast
        // drops the fraction.
        var summed = FormattableString.Invariant($"{Salt}|{told.Game}|{told.Score}|{(long)(created - DateTime.UnixEpoch).TotalSeconds}");
        if (request.Header("x-kivo-highscore") != Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(summed))))
            throw new Refusal(403, "wrong_check_sum");

        server.State.Change<Highscores>(all =>
        {
            // Lower scores go first, and the new one is added only if none is left, which keeps
            // one entry per user and game. With 500 stored, 700 replaces it, while 300 or another
            // 500 changes nothing and still gets 204.
            all.RemoveAll(best => best.User.Id == user.Id && best.Game == told.Game && best.Score < told.Score);
            if (!all.Exists(best => best.User.Id == user.Id && best.Game == told.Game))
                all.Add(new Best(user, told.Game, told.Score, told.Culture, created));
        });
        return new WebAnswer(204);
    }

    private void OnFriends(string path, Func<List<Place>, Circle, IEnumerable<Place>> choose) => server.On("POST", Api + path, request =>
    {
        var (user, asked) = (server.UserOf(request).Id, request.Json<Circle>());
        // The asker always counts as part of the circle, and a missing friends list leaves the
        // asker alone in it.
        return Answers.Json(choose(Ranking(best => best.Game == asked.Game && (best.User.Id == user || asked.FriendsUserIds?.Contains(best.User.Id) == true), user), asked));
    });

    private List<Place> Ranking(ServiceRequest request)
    {
        var (game, culture) = (request.Parameter("game"), request.Query["culture"]);
        // Without a culture, scores of all cultures compete. No asker is known here, so no place
        // is marked as the current user's.
        return Ranking(best => best.Game == game && (culture is null || best.Culture == culture), asker: null);
    }

    /// <summary>
    /// The sort is stable, so equal scores keep their stored order and get successive positions,
    /// not a shared one.
    /// </summary>
    private List<Place> Ranking(Func<Best, bool> counts, string? asker) =>
    [
        .. server.State.Read<Highscores>().Where(counts).OrderByDescending(best => best.Score)
            .Select((best, index) => new Place(index + 1, best.Score, best.User.Id, best.User.Name, best.User.Id == asker, best.Culture, best.Created)),
    ];

    private sealed record Submission(string? Game, long Score, string? Culture, string? Created);

    private sealed record Circle(string? Game, string? UserId, string[]? FriendsUserIds, int From, int Count);

    private sealed record Best(Account User, string? Game, long Score, string? Culture, DateTime Created);

    private sealed record Place(int Position, long Score, string UserId, string DisplayName, bool IsCurrentUser, string? Culture, DateTime Created);

    private sealed class Highscores : List<Best>;
}
