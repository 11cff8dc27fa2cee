/*
 * Manages a user's friendships and searches for other users, at two different services. Friendship
 * calls go through GetList or Change to Send, which builds the address and asks for a play
 * account. The search goes past Send: it posts a query with the search key in its headers, and
 * ReadHits unpacks the answer.
 */
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kivo.Social;

public sealed class FriendsListService(INetworkManager networkManager, IKivoIDService kivoIdService, ConfigurationManager configurationManager) : IFriendsListService
{
    public const string ApiResource = "api/v1/friends/";
    public const string ApiResourceUserResults = "api/v3/kivoid_account/";

    private static KivoIDAuthenticationException NotLoggedIn => new("User is not loggedin!");

    /// <summary>
    /// Worked out anew at each use. It throws unless all three values are there, so even a search
    /// fails when the friends address is missing.
    /// </summary>
    private ApplicationConfigurationFriendsList.FriendsList Configuration => configurationManager.applicationConfiguration.GetFriendsList();

    /// <summary>
    /// A user is found when at least one of the three clauses matches: the fuzzy one, which
    /// forgives small typing errors, the plain match or the exact term. The @ only lets a C#
    /// keyword serve as a name; the JSON says "bool".
    /// </summary>
    public static JObject CreateSearchQuery(string keywords) => JObject.FromObject(new
    {
        query = new
        {
            @bool = new
            {
                should = new object[]
                {
                    new { multi_match = new { fields = new[] { "displayName" }, query = keywords, fuzziness = "AUTO" } },
                    new { match = new { displayName = keywords } },
                    new { term = new { displayName = keywords } },
                },
                minimum_should_match = "1",
                boost = "1.0",
            },
        },
    });

    public Promise<IEnumerable<UserResultModel>> GetUserResults(string keywords)
    {
        // Read once, so that address and key come from the same configuration.
        var configuration = Configuration;
        var address = WebAddress.Parse(configuration.QuorletService.AbsoluteUri + ApiResourceUserResults + "_search");
        return networkManager.HTTPService.Post(address, CreateSearchQuery(keywords).ToString(), headers: RequestHeaders.Search(configuration.SearchKey)).Select(ReadHits);
    }

    /// <summary>
    /// The rejection for a missing login stands outside Or and so reaches the caller, while a
    /// failure of GetList becomes null. The Select only changes the promise's type to the nullable
    /// one.
    /// </summary>
    public Promise<FriendsListModel?> GetFriends() =>
        kivoIdService.IsAuthenticated ? GetList("accepted").Select<FriendsListModel?>(list => list).Or(null) : Promise<FriendsListModel?>.Rejected(NotLoggedIn);

    /// <summary>
    /// Unlike in GetFriends, a failed request rejects this promise.
    /// </summary>
    public Promise<FriendsListModel> GetPendingFriends() => kivoIdService.IsAuthenticated ? GetList("pending") : Promise<FriendsListModel>.Rejected(NotLoggedIn);

    public Promise RequestFriendship(string userId) => kivoIdService.IsAuthenticated ? Change(HTTPMethod.POST, userId) : Promise.Rejected(NotLoggedIn);

    public Promise AcceptFriendship(string userId) => Change(HTTPMethod.PUT, userId, "/accept");

    public Promise RejectFriendship(string userId) => Change(HTTPMethod.PUT, userId, "/reject");

    public Promise RemoveFriend(string userId) => Change(HTTPMethod.DELETE, userId);

    /// <summary>
    /// A search without results has an empty list and gives no users; an answer with no list at all
    /// throws. Hits without a _source are passed over.
    /// </summary>
    private static IEnumerable<UserResultModel> ReadHits(HTTPResponse answer)
    {
        var hits = CustomJSONPrivateSetterModel.Create<JObject>(answer.Text).SelectToken("hits.hits") as JArray
            ?? throw new JsonSerializationException("The search's answer has no list of hits.");
        return CustomJSONPrivateSetterModel.Create<List<UserResultModel>>(new JArray(hits.SelectTokens("[*]._source")).ToString());
    }

    /// <summary>
    /// For "accepted" the path becomes api/v1/friends/accepted?PageSize=100.
    /// </summary>
    private Promise<FriendsListModel> GetList(string which) =>
        Send(HTTPMethod.GET, which + "?PageSize=100", body: null).Read<FriendsListModel>();

    /// <summary>
    /// For the id 7, accepting puts to 7/accept and removing deletes 7. The action is added after
    /// Segment has dealt with the id, so its slash still divides the path.
    /// </summary>
    private Promise Change(HTTPMethod method, string userId, string action = "") =>
        Send(method, WebAddress.Segment(userId) + action, body: method == HTTPMethod.DELETE ? null : "-").Unread();

    /// <summary>
    /// ApiResource has no leading slash. Uri supplies one after a bare host, but a configured
    /// address with a path must end in its own.
    /// </summary>
    private Promise<HTTPResponse> Send(HTTPMethod method, string path, string? body) => networkManager.HTTPService.Request(new HTTPRequestConfig(
        method,
        WebAddress.Parse(Configuration.ServiceEndpoint.AbsoluteUri + ApiResource + path),
        body,
        headers: RequestHeaders.Json(),
        authenticate: true,
        requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount));
}
