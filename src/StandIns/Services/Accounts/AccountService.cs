/*
 * Answers the requests for signing keys, tokens, user claims and one-time tokens. Tokens chooses
 * by grant type: the app alone gets a bare access token, while a device login, a code or a refresh
 * token is first redeemed and then leads to TokenSet, which signs an ID token and issues new
 * access and refresh tokens. What is issued is kept in the server's state through Grants, and a
 * request that fails ends in a thrown Refusal.
 */
using System.Text;
using Engine.Web;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>The OpenID provider. Its pages show in the browser tab.</summary>
internal sealed class AccountService(ServiceServer server)
{
    /// <summary>
    /// Id and secret with a colon between, the form that HTTP Basic encodes in Base64.
    /// </summary>
    private const string AppCredentials = "00000000-0000-4000-8000-000000000001:0123456789abcdef0123456789abcdef";

    private static Refusal InvalidGrant => new(400, "invalid_grant");

    private static Refusal InvalidClient => new(401, "invalid_client");

    public void Serve()
    {
        server.On("GET", AccountDocuments.KeySet, KeySet);
        // Tokens must not stay in a cache, hence "no-store".
        server.On("POST", AccountDocuments.Token, request => Answers.Json(Tokens(request)).With("Cache-Control", "no-store"));
        server.On("GET", AccountDocuments.UserInfo, request => Answers.Json(Profile(server.UserAndGrantOf(request))));
        server.On("GET", Hosts.Accounts + "api/v1/onetimetoken/issue", request => Answers.Json(new { ott = server.Issue(GrantKind.OneTimeToken, server.UserOf(request).Id) }));
    }

    /// <summary>Only what the app was granted.</summary>
    private static Dictionary<string, object> Profile((Account User, Grant Grant) login)
    {
        // The id and the adult flag are told under any scope; the names need "profile", and the
        // state of the e-mail address needs "email".
        var (user, grant) = login;
        var claims = new Dictionary<string, object> { ["sub"] = user.Id, ["isadult"] = user.IsAdult };
        if (grant.Covers("profile"))
            (claims["preferred_username"], claims["name"], claims["nickname"]) = (user.Name.ToLowerInvariant(), user.Name, user.Name);
        if (grant.Covers("email"))
            claims["email_verified"] = user.IsVerified;
        return claims;
    }

    private WebAnswer KeySet(ServiceRequest request)
    {
        // Only the public half of the current key goes out. Its id is the one that Sign gives the
        // tokens, so a client can match them.
        var key = SigningKey.Of(server);
        return server.Document(request, new { keys = new[] { new { kty = "RSA", use = "sig", kid = key.Id, e = key.Exponent, n = key.Modulus } } }).With("Cache-Control", "max-age=604800");
    }

    /// <summary>
    /// The order of the cases matters. The app proves itself by a header and a device login has its
    /// own client id, so both come before the check of the usual client id.
    /// </summary>
    private object Tokens(ServiceRequest request) => request.Field("grant_type") switch
    {
        "client_credentials" => TokenOfApp(request),
        DeviceLogins.GrantType => new DeviceLogins(server).Redeem(request) is var (userId, scope) ? TokenSet(userId, scope) : throw InvalidGrant,
        _ when request.Field("client_id") != ConfigurationService.ClientId => throw InvalidClient,
        "authorization_code" => TokensForCode(request),
        "refresh_token" => TokensForRefresh(request),
        _ => throw new Refusal(400, "unsupported_grant_type"),
    };

    /// <summary>
    /// This token belongs to no user, and no refresh token comes with it. The kind's value is its
    /// lifetime, here 3600 seconds.
    /// </summary>
    private object TokenOfApp(ServiceRequest request) => request.Header("Authorization") == "Basic " + Convert.ToBase64String(Encoding.UTF8.GetBytes(AppCredentials))
        ? new { access_token = server.Issue(GrantKind.AccessToken, userId: ""), expires_in = (int)GrantKind.AccessToken, token_type = "Bearer" }
        : throw InvalidClient;

    private object TokensForRefresh(ServiceRequest request)
    {
        // Redeeming removes the token, so each is good for one refresh, even one that then fails
        // over its scope.
        var grant = server.Redeem(GrantKind.RefreshToken, request.Field("refresh_token")) ?? throw InvalidGrant;
        // A request that names no scope keeps the old one. One that names less, such as "openid"
        // out of "openid profile", gets tokens for just that, and the next refresh can't widen it
        // again.
        var scope = request.Form["scope"] ?? grant.Scope;
        return scope is null || grant.Covers(scope) ? TokenSet(grant.UserId, scope) : throw new Refusal(400, "invalid_scope");
    }

    /// <summary>A code is used up also by a try that fails.</summary>
    private object TokensForCode(ServiceRequest request) =>
        server.Redeem(GrantKind.Code, request.Field("code")) is { Login: { } login } grant
        && login.RedirectUri == request.Field("redirect_uri")
        && login.Challenge == Grants.Hash(request.Field("code_verifier"))
            ? TokenSet(grant.UserId, grant.Scope, login.Nonce)
            : throw InvalidGrant;

    private object TokenSet(string userId, string? scope, string? nonce = null)
    {
        // The account is looked up anew, so a grant whose account is gone is refused.
        var user = new AccountBook(server).Find(userId) ?? throw InvalidGrant;
        // Times in a token are whole seconds since 1970, so "exp" is simply "iat" + 3600.
        var now = (long)(server.UtcNow - DateTime.UnixEpoch).TotalSeconds;
        var claims = new Dictionary<string, object>
        {
            ["iss"] = AccountDocuments.Issuer,
            ["sub"] = user.Id,
            ["aud"] = ConfigurationService.ClientId,
            ["iat"] = now,
            ["exp"] = now + (int)GrantKind.AccessToken,
        };
        // Only a login by code has a nonce to give back. Refreshes and device logins leave the
        // claim out.
        if (nonce is not null)
            claims["nonce"] = nonce;

        return new
        {
            id_token = SigningKey.Of(server).Sign(claims),
            access_token = server.Issue(GrantKind.AccessToken, user.Id, scope),
            refresh_token = server.Issue(GrantKind.RefreshToken, user.Id, scope),
            expires_in = (int)GrantKind.AccessToken,
            token_type = "Bearer",
        };
    }
}
