using System.Text;
using Engine.Web;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>The OpenID provider. Its pages show in the browser tab.</summary>
internal sealed class AccountService(ServiceServer server)
{
    private const string AppCredentials = "00000000-0000-4000-8000-000000000001:0123456789abcdef0123456789abcdef";

    private static Refusal InvalidGrant => new(400, "invalid_grant");

    private static Refusal InvalidClient => new(401, "invalid_client");

    public void Serve()
    {
        server.On("GET", AccountDocuments.KeySet, KeySet);
        server.On("POST", AccountDocuments.Token, request => Answers.Json(Tokens(request)).With("Cache-Control", "no-store"));
        server.On("GET", AccountDocuments.UserInfo, request => Profile(server.UserOf(request)));
        server.On("GET", Hosts.Accounts + "api/v1/onetimetoken/issue", request => Answers.Json(new { ott = server.Issue(GrantKind.OneTimeToken, server.UserOf(request).Id) }));
    }

    private static WebAnswer Profile(Account user) => Answers.Json(new
    {
        sub = user.Id,
        preferred_username = user.Name.ToLowerInvariant(),
        name = user.Name,
        nickname = user.Name,
        isadult = user.IsAdult,
        email_verified = user.IsVerified,
    });

    private WebAnswer KeySet(ServiceRequest request)
    {
        var key = SigningKey.Of(server.State);
        return server.Document(request, new { keys = new[] { new { kty = "RSA", use = "sig", kid = key.Id, e = key.Exponent, n = key.Modulus, alg = "RS256" } } });
    }

    private object Tokens(ServiceRequest request) => request.Field("grant_type") switch
    {
        "client_credentials" => TokenOfApp(request),
        DeviceLogins.GrantType => TokenSet(new DeviceLogins(server).Redeem(request)),
        _ when request.Field("client_id") != ConfigurationService.ClientId => throw InvalidClient,
        "authorization_code" => TokensForCode(request),
        "refresh_token" => TokenSet(server.Redeem(GrantKind.RefreshToken, request.Field("refresh_token"))?.UserId ?? throw InvalidGrant),
        _ => throw new Refusal(400, "unsupported_grant_type"),
    };

    private object TokenOfApp(ServiceRequest request) => request.Header("Authorization") == "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(AppCredentials))
        ? new { access_token = server.Issue(GrantKind.AccessToken, userId: ""), expires_in = (int)GrantKind.AccessToken, token_type = "Bearer" }
        : throw InvalidClient;

    /// <summary>A code is used up also by a try that fails.</summary>
    private object TokensForCode(ServiceRequest request) =>
        server.Redeem(GrantKind.Code, request.Field("code")) is { Login: { } login } grant
        && login.RedirectUri == request.Field("redirect_uri")
        && login.Challenge == Grants.Hash(request.Field("code_verifier"))
            ? TokenSet(grant.UserId, login.Nonce)
            : throw InvalidGrant;

    private object TokenSet(string userId, string? nonce = null)
    {
        var user = new AccountBook(server).Find(userId) ?? throw InvalidGrant;
        var now = (long)(server.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        var claims = new Dictionary<string, object>
        {
            ["iss"] = AccountDocuments.Issuer,
            ["sub"] = user.Id,
            ["aud"] = ConfigurationService.ClientId,
            ["iat"] = now,
            ["exp"] = now + (int)GrantKind.AccessToken,
        };
        if (nonce is not null)
            claims["nonce"] = nonce;

        return new
        {
            id_token = SigningKey.Of(server.State).Sign(claims),
            access_token = server.Issue(GrantKind.AccessToken, user.Id),
            refresh_token = server.Issue(GrantKind.RefreshToken, user.Id),
            expires_in = (int)GrantKind.AccessToken,
            token_type = "Bearer",
        };
    }
}
