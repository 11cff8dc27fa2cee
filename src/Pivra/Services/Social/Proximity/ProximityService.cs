/*
 * Connects two users through a token that one of them obtains, shows as a QR code and the other
 * verifies, and lists or deletes such connections. Each request goes through Send, which adds the
 * bearer token and demands a play account. Failures are not turned into null here, so a caller
 * handles the rejection and can pass its CoreNetworkException to IsTokenExpired or IsAlreadyFriend
 * to learn the reason.
 */
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;
using Kivo.Social;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Kivo.ProximityService;

public sealed class ProximityService(INetworkManager networkManager, ISession session, ConfigurationManager configurationManager, string baseAddress) : IProximityService
{
    /// <summary>
    /// These two texts are compared whole and case-sensitively with the service's message, so they
    /// must match its wording exactly.
    /// </summary>
    public const string TOKEN_EXPIRED = "Token is expired or does not exist";
    public const string ALREADY_FRIENDS = "Users are already connected";

    private static readonly ILog Logger = LogManager.GetLogger<ProximityService>();

    /// <summary>
    /// Invariant lower-casing keeps the value the same whatever the device's language.
    /// </summary>
    private string Experience => configurationManager.applicationConfiguration.Experience.ToLowerInvariant();

    /// <summary>
    /// Each read builds a new dictionary, so one request's parameters can't leak into another's.
    /// </summary>
    private Dictionary<string, string> ExperienceQuery => new() { ["experience"] = Experience };

    public Promise<TokenModel> GetToken() => Send(HTTPMethod.GET, "token", ExperienceQuery).Read<TokenModel>();

    public Promise<Texture> GetQrCode(string token) => Send(HTTPMethod.GET, "token-qr/" + WebAddress.Segment(token), ExperienceQuery).Select(ReadPicture);

    public Promise VerifyToken(string token) =>
        Send(HTTPMethod.POST, "token/verify/" + WebAddress.Segment(token), ExperienceQuery, JsonConvert.SerializeObject(new { experience = Experience })).Unread();

    public Promise GetStatus(string token) => Send(HTTPMethod.GET, "token/status/" + WebAddress.Segment(token)).Unread();

    /// <summary>
    /// With a batch, the query holds both experience and nextBatch; without one, only experience.
    /// </summary>
    public Promise<ProximityConnectionListModel> GetConnections(string? nextBatch) =>
        Send(HTTPMethod.GET, "connection/list", nextBatch is null ? ExperienceQuery : new(ExperienceQuery) { ["nextBatch"] = nextBatch }).Select(answer =>
        {
            Logger.Info(answer.Text);
            return answer.Read<ProximityConnectionListModel>();
        });

    public Promise DeleteConnection(string connectionId) => Send(HTTPMethod.DELETE, "connection/" + WebAddress.Segment(connectionId)).Unread();

    public bool IsTokenExpired(CoreNetworkException ex) => ReasonOf(ex) == TOKEN_EXPIRED;

    public bool IsAlreadyFriend(CoreNetworkException ex)
    {
        var reason = ReasonOf(ex);
        Logger.Info(reason ?? "");
        return reason == ALREADY_FRIENDS;
    }

    /// <summary>
    /// From {"error":{"message":"Users are already connected"}} this takes the inner text. A
    /// missing path or a message that is not a string gives null, which matches neither constant.
    /// </summary>
    private static string? ReasonOf(CoreNetworkException failure) => (JObject.Parse(failure.Response.Text).SelectToken("error.message") as JValue)?.Value as string;

    private static Texture ReadPicture(HTTPResponse answer)
    {
        // In this answer the "token" field holds the picture as Base64, not a token to verify.
        var file = (string?)answer.Read<JObject>()["token"] ?? throw new JsonSerializationException("The answer has no picture under \"token\".");
        return PixelTexture.Decode(Convert.FromBase64String(file)) ?? new PixelTexture(1, 1);
    }

    /// <summary>
    /// The path is appended as it stands, so callers escape the variable parts with Segment first.
    /// </summary>
    private Promise<HTTPResponse> Send(HTTPMethod method, string path, Dictionary<string, string>? query = null, string? body = null) =>
        networkManager.HTTPService.Request(new HTTPRequestConfig(
            method,
            WebAddress.Parse($"{baseAddress}/api/v1/{path}"),
            body,
            headers: RequestHeaders.JsonWithBearer(session),
            @params: query,
            authenticate: true,
            requiredAuthorizationLevel: (int)AuthorizationLevel.PlayAccount));
}
