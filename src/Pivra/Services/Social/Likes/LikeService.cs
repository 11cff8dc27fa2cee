/*
 * Posts a user's like or unlike of an object to the like service, and fetches what is known of an
 * object's like. Both calls take their address from AddressOf and their token header from the
 * session, and end in OrNone, which turns a failure into null and hands the error to Warning. An
 * answer with an unexpected status becomes null too, but writes no warning here.
 */
using System.Globalization;
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Kivo.Social;
using Newtonsoft.Json;
using Pivra;

namespace Kivo.Like;

public sealed class LikeService(INetworkManager networkManager, ISession session, ConfigurationManager configurationManager, IProfileService profileService) : ILikeService
{
    private static readonly ILog Logger = LogManager.GetLogger<LikeService>();

    public Promise<LikeInfo?> LikeItem(string objectId, bool like)
    {
        // The body is built before any promise exists, so a missing profile throws straight at the
        // caller instead of resolving with null.
        var body = JsonConvert.SerializeObject(new
        {
            TargetObjectType = "Unknown",
            Id = objectId,
            Type = like ? "Like" : "Unlike",
            UserId = profileService.UserProfile?.UserID ?? throw new InvalidOperationException("Only a user can like something: log in first."),
            Created = App.World.Clock.Now.ToString("G", CultureInfo.InvariantCulture),
        });
        return networkManager.HTTPService
            .Post(AddressOf(""), body, headers: RequestHeaders.JsonWithCsrfToken(session), authenticate: true, requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount)
            .Select(answer => answer.Status is 200 or 201 ? answer.Read<LikeInfo>() : null)
            .OrNone(Warning(nameof(LikeItem)));
    }

    public Promise<LikeInfo?> WasItemLikedByUser(string objectId) => networkManager.HTTPService
        .Get(AddressOf("/" + WebAddress.Segment(objectId + ".json")), headers: RequestHeaders.JsonWithCsrfToken(session), authenticate: true)
        .Select(answer => answer.Status == 200 ? answer.Read<LikeInfo>() : null)
        .OrNone(Warning(nameof(WasItemLikedByUser)));

    private static Action<Exception> Warning(string operation) => error => Logger.Warn($"Exception in call to {operation} : {error}");

    /// <summary>
    /// The parts are joined without a slash between them, so the configured endpoint has to end in
    /// one.
    /// </summary>
    private Uri AddressOf(string rest) => WebAddress.Parse(configurationManager.applicationConfiguration.Endpoint("likeservice") + "api/v4/likes" + rest);
}
