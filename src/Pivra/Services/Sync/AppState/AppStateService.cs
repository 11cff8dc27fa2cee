/*
 * Stores and fetches named JSON documents through the app state service. Requests carry the app's
 * experience and the state's name, both in lower case, along with the session's bearer header.
 * Downloads share Get, which opens the answer's envelope, and differ in what they make of a
 * failure: DownloadState turns only a missing document into null, DownloadFriendsState any failed
 * request.
 */
using Kivo.Accounts;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Social;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kivo.Sync;

public sealed class AppStateService(INetworkManager networkManager, ISession session, ConfigurationManager configurationManager) : IAppStateService
{
    private const string State = "api/v1/state";
    private const int Level = (int)AuthorizationLevel.PlayAccount;
    private const int NotFound = 404;

    private string Experience => configurationManager.applicationConfiguration.Experience.ToLowerInvariant();

    /// <summary>
    /// Only success or failure is reported: the answer's content is dropped, and a failed request
    /// gives false. The name is put in lower case here and in Get, so "Settings" and "settings"
    /// mean the same document; both places must change together.
    /// </summary>
    public Promise<bool> UpdateState(string stateName, JObject json)
    {
        var body = new JObject { ["experience"] = Experience, ["stateType"] = stateName.ToLowerInvariant(), ["content"] = json };
        return networkManager.HTTPService
            .Post(AddressOf(State), body.ToString(Formatting.None), headers: RequestHeaders.JsonWithBearer(session), authenticate: true, requiredAuthorizationLevel: Level)
            .Select(_ => true).Or(false);
    }

    public Promise<AppStateModel?> DownloadState(string stateName) => UnlessMissing(Get<AppStateModel>(State, stateName, friendId: null));

    public Promise<List<AppStateModel>?> DownloadFriendsState(string stateName, string? friendId) => Get<List<AppStateModel>>(State + "/friends", stateName, friendId).Or(null);

    /// <summary>
    /// Keeps "nothing stored yet" apart from "could not ask". Only status 404 becomes null; any
    /// other failure stays a rejection, so that a caller doesn't take a lost connection for an
    /// empty state.
    /// </summary>
    private static async Promise<AppStateModel?> UnlessMissing(Promise<AppStateModel?> download)
    {
        try
        {
            return await download;
        }
        catch (CoreNetworkException failure) when (failure.Response.Status == NotFound)
        {
            return null;
        }
    }

    private Promise<T?> Get<T>(string path, string stateName, string? friendId)
        where T : class
    {
        var query = new Dictionary<string, string> { ["experience"] = Experience, ["stateType"] = stateName.ToLowerInvariant() };
        // Without a friend the parameter is left out altogether, not sent empty. DownloadState
        // relies on this too, as it passes null.
        if (!string.IsNullOrEmpty(friendId))
            query["userId"] = friendId;
        return networkManager.HTTPService.Get(AddressOf(path), query, RequestHeaders.JsonWithBearer(session), authenticate: true, Level).Select(Envelope<T>.Open);
    }

    private Uri AddressOf(string path) => WebAddress.Parse(configurationManager.applicationConfiguration.Endpoint("appstateservice") + path);
}
