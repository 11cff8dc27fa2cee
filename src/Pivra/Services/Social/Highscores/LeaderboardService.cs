/*
 * Submits scores and reads highscores and ranks from the highscore service. What needs a user
 * passes through AsUser, which checks the login before anything else runs. The score type picks
 * the way: ranks among friends load the friends list first and post its ids, regional requests add
 * the culture, and others go out plain. A submission sends the score with a checksum and then
 * reads the user's best one back.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Leaderboards.Models;
using Kivo.Social;
using Newtonsoft.Json;
using Pivra;
using Texts = System.Collections.Generic.Dictionary<string, string>;

namespace Kivo.Leaderboards;

public sealed class LeaderboardService(
    ConfigurationManager configurationManager,
    IFriendsListService friendsListService,
    IKivoIDService kivoIdService,
    IProfileService profileService,
    INetworkManager networkManager,
    LeaderboardSettings settings) : ILeaderboardService
{
    /// <summary>A score is dated back, so that it isn't in the future of a service whose clock is a little behind.</summary>
    private static readonly TimeSpan Backdating = TimeSpan.FromSeconds(30);

    private static string Culture => LocalizationManager.Instance!.CurrentLocale.SiteCoreLocale;

    private string Game => configurationManager.applicationConfiguration.Experience;

    /// <summary>
    /// Used only inside functions handed to AsUser, so the login check comes first. The profile
    /// must be loaded by then.
    /// </summary>
    private string UserId => profileService.UserProfile!.UserID;

    /// <summary>
    /// The empty array is a placeholder that AskAmongFriends replaces with the real ids. The other
    /// branch skips AsUser, and so works without a login.
    /// </summary>
    public Promise<IEnumerable<Score>> GetRange(ScoreType scoreType, int from, int count) => scoreType == ScoreType.Friends
        ? AsUser(() => AskAmongFriends(AddressOf("/friends"), new(Game, Culture, UserId, [], from, count), AuthorizationLevel.PlayAccount))
        : Get(AddressOf("/"), new() { ["from"] = Written(from), ["count"] = Written(count), ["Game"] = Game }, scoreType).Read<IEnumerable<Score>>();

    public Promise<Score?> SubmitScore(long score, ScoreType scoreType) => AsUser(() =>
    {
        // Parsed before RegisterScore starts, so that a malformed id fails before a score is sent.
        var user = Guid.Parse(UserId);
        return HighscoreAfter(RegisterScore(score), user, scoreType);
    });

    public Promise<Score?> GetMyHighscore(ScoreType scoreType) => AsUser(() => HighscoreOf(Guid.Parse(UserId), scoreType));

    public Promise<IEnumerable<Score>> GetCloseRange(Guid userId, ScoreType scoreType) => AsUser(() => scoreType == ScoreType.Friends
        ? AskAmongFriends(AddressOf("/closerange/friends"), new(Game, Culture: null, UserId, [], From: 0, Count: 0), AuthorizationLevel.None)
        : Get(AddressOf($"/closerange/{userId}"), new() { ["Game"] = Game }, scoreType).Read<IEnumerable<Score>>());

    /// <summary>
    /// The other overload checks the login too, but UserId is read before that one is called and
    /// needs this check of its own.
    /// </summary>
    public Promise<IEnumerable<Score>> GetCloseRange(ScoreType scoreType) => AsUser(() => GetCloseRange(Guid.Parse(UserId), scoreType));

    private static string Written(long number) => number.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Takes a function, not a promise, so that with nobody logged in no profile is read and no
    /// request starts.
    /// </summary>
    private Promise<T> AsUser<T>(Func<Promise<T>> ask) => kivoIdService.IsAuthenticated ? ask() : Promise<T>.Rejected(new KivoIDAuthenticationException("User is not loggedin!"));

    private Uri AddressOf(string path)
    {
        var service = configurationManager.applicationConfiguration.GetLeaderboards() ?? throw new ConfigurationParsingException("The configuration names no highscore service.");
        return WebAddress.Parse(service.ServiceEndpoint.AbsoluteUri + "api/v1/highscores" + path);
    }

    /// <summary>
    /// Regional adds the culture to a copy, which leaves the caller's dictionary as it was. Friends
    /// gets no special treatment here: it sends the same query as a global request.
    /// </summary>
    private Promise<HTTPResponse> Get(Uri address, Texts query, ScoreType scoreType, bool cache = true) =>
        networkManager.HTTPService.Get(address, scoreType == ScoreType.Regional ? new(query) { ["culture"] = Culture } : query, RequestHeaders.Json(), cache: cache);

    private Promise<HTTPResponse> Post(Uri address, object body, Texts headers, AuthorizationLevel level) =>
        networkManager.HTTPService.Post(address, JsonConvert.SerializeObject(body), headers: headers, authenticate: true, requiredAuthorizationLevel: (int)level);

    /// <summary>
    /// The cache is bypassed because an answer from before a submission would show the old best
    /// score. Status 204 has no body to read and means that there is no highscore.
    /// </summary>
    private Promise<Score?> HighscoreOf(Guid user, ScoreType scoreType) =>
        Get(AddressOf($"/{user}"), new() { ["game"] = Game }, scoreType, cache: false).Select(answer => answer.Status == 204 ? null : answer.Read<Score>());

    /// <summary>
    /// The registration is already under way when it gets here. Waiting for it makes the read see
    /// the new score, and if it fails, the read never happens.
    /// </summary>
    private async Promise<Score?> HighscoreAfter(Promise registration, Guid user, ScoreType scoreType)
    {
        await registration;
        return await HighscoreOf(user, scoreType);
    }

    private Promise RegisterScore(long score)
    {
        // The "G" format drops fractions of a second, so 12.7 seconds are sent as 12. That is why
        // CheckSumOf starts from this text and not from the clock.
        var request = new HighScoreRequest(Game, score, Culture, (App.World.Clock.UtcNow - Backdating).ToString("G", CultureInfo.InvariantCulture));
        // The headers are copied, so that the checksum goes with this request only.
        return Post(AddressOf(""), request, new(RequestHeaders.Json()) { ["x-kivo-highscore"] = CheckSumOf(request) }, AuthorizationLevel.PlayAccount).Unread();
    }

    /// <summary>The time is read back from its text, which is all that the service has of it.</summary>
    private string CheckSumOf(HighScoreRequest request)
    {
        var created = DateTime.Parse(request.Created, CultureInfo.InvariantCulture).ToEpoch();
        // The order is salt, game, score, time, with the separator between them. A change to the
        // order or to the way a number is written changes the sum. Written gives 1500 without a
        // thousands separator in any locale.
        return Convert.ToBase64String(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join(settings.Separator, settings.Salt, request.Game, Written(request.Score), Written(created)))));
    }

    private async Promise<IEnumerable<Score>> AskAmongFriends(Uri address, FriendsHighscoreRequest request, AuthorizationLevel level)
    {
        // GetFriends resolves with null after a failure. That must not pass for having no friends,
        // so it throws.
        var friends = (await friendsListService.GetFriends())?.Items ?? throw new CoreNetworkException("The list of friends could not be read.");
        // Without friends the answer is empty and no request is sent; the user's own score isn't
        // looked up either.
        if (friends.Count == 0)
            return [];

        // The with expression makes a copy that has the ids, and the caller's request keeps its
        // empty array.
        return await Post(address, request with { FriendsUserIds = [.. friends.Select(friend => friend.UserId)] }, RequestHeaders.Json(), level).Read<IEnumerable<Score>>();
    }
}
