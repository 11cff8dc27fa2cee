using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>The codes and tokens that are out. Only their hashes are kept.</summary>
internal static class Grants
{
    public static string Issue(this ServiceServer server, GrantKind kind, string userId, string? scope = "", LoginRequest? login = null)
    {
        var secret = Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(32));
        server.State.Change<GrantList>(grants =>
        {
            foreach (var (hash, _) in grants.Where(known => known.Value.Expires <= server.UtcNow).ToList())
                grants.Remove(hash);
            grants[Hash(secret)] = new Grant(kind, userId, scope, server.UtcNow.AddSeconds((int)kind), server.Switches.TokenRound, login);
        });
        return secret;
    }

    /// <summary>For what is good once. Null when it is unknown, used, expired or of another kind.</summary>
    public static Grant? Redeem(this ServiceServer server, GrantKind kind, string secret) =>
        server.State.Change((GrantList grants) => server.Find(grants, kind, secret) is { } grant && grants.Remove(Hash(secret)) ? grant : null);

    /// <summary>For what is good until it expires.</summary>
    public static Grant? Find(this ServiceServer server, GrantKind kind, string secret) => server.Find(server.State.Read<GrantList>(), kind, secret);

    /// <summary>Whose access token the request carries. Without a good one it is refused.</summary>
    public static Account UserOf(this ServiceServer server, ServiceRequest request) => server.UserAndGrantOf(request).User;

    /// <inheritdoc cref="UserOf"/>
    public static (Account User, Grant Grant) UserAndGrantOf(this ServiceServer server, ServiceRequest request) =>
        request.Call.Headers["Authorization"]?.Split(' ') is ["Bearer", var token]
        && server.Find(GrantKind.AccessToken, token) is { } grant
        && grant.Round == server.Switches.TokenRound
        && new AccountBook(server).Find(grant.UserId) is { } user
            ? (user, grant)
            : throw new Refusal(401, "invalid_token");

    /// <summary>Any CSRF token will do: a request that is repeated after a refresh still has the old one.</summary>
    public static Account UserWithCsrfToken(this ServiceServer server, ServiceRequest request) =>
        request.Header("csrfToken").Length > 0 ? server.UserOf(request) : throw new Refusal(403, "The CSRF token is empty.");

    /// <summary>It is also how a verifier becomes its challenge.</summary>
    public static string Hash(string secret) => Base64Url.EncodeToString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));

    private static Grant? Find(this ServiceServer server, GrantList grants, GrantKind kind, string secret) =>
        grants.GetValueOrDefault(Hash(secret)) is { } grant && grant.Kind == kind && grant.Expires > server.UtcNow ? grant : null;

    private sealed class GrantList : Dictionary<string, Grant>;
}
