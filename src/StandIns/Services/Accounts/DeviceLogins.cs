using System.Security.Cryptography;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>Logins that a device has begun, and that its user confirms on a page.</summary>
internal sealed class DeviceLogins(ServiceServer server)
{
    public const string ClientId = "BhywsmXnxgXgjqxi";
    public const string GrantType = "urn:ietf:params:oauth:grant-type:device_code";

    private const int Lifetime = 600;

    public void Serve()
    {
        server.On("POST", AccountDocuments.DeviceAuthorization, request => Answers.Json(Begin(request)));
        server.On("GET", Hosts.Accounts + "api/v1/xsrf", _ => Answers.Text("").With("Set-Cookie", $"XSRF-TOKEN={server.Issue(GrantKind.XsrfToken, userId: "")}; path=/; secure"));
    }

    public bool IsWaiting(string? userCode) => server.State.Read<DeviceLoginList>().Exists(login => IsWaiting(login, userCode));

    public void Confirm(string userCode, string userId) =>
        server.State.Change<DeviceLoginList>(all => all.Find(login => IsWaiting(login, userCode))?.UserId = userId);

    /// <summary>Who has confirmed the login that the request asks about, and its scope. That is told once.</summary>
    public (string UserId, string Scope) Redeem(ServiceRequest request)
    {
        RequireClient(request);
        if (server.Redeem(GrantKind.XsrfToken, request.Header("X-XSRF-TOKEN")) is null)
            throw new Refusal(400, "invalid_request");

        var hash = Grants.Hash(request.Field("device_code"));
        return server.State.Change((DeviceLoginList all) =>
        {
            var login = all.Find(one => one.DeviceCodeHash == hash && one.Expires > server.UtcNow) ?? throw new Refusal(400, "expired_token");
            all.Remove(login);
            return (login.UserId ?? throw new Refusal(400, "authorization_pending"), login.Scope);
        });
    }

    private static void RequireClient(ServiceRequest request)
    {
        if (request.Field("client_id") != ClientId)
            throw new Refusal(401, "invalid_client");
    }

    private bool IsWaiting(DeviceLogin login, string? userCode) => login.UserCode == userCode && login.UserId is null && login.Expires > server.UtcNow;

    private object Begin(ServiceRequest request)
    {
        RequireClient(request);
        var scope = request.Field("scope");
        if (!scope.Split(' ').Contains("openid"))
            throw new Refusal(400, "invalid_scope");

        var (deviceCode, userCode) = (RandomNumberGenerator.GetHexString(64), RandomNumberGenerator.GetString("BCDFGHJKLMNPQRSTVWXZ", 8));
        server.State.Change<DeviceLoginList>(all =>
        {
            all.RemoveAll(login => login.Expires <= server.UtcNow);
            all.Add(new DeviceLogin(Grants.Hash(deviceCode), userCode, scope, server.UtcNow.AddSeconds(Lifetime)));
        });
        return new
        {
            device_code = deviceCode,
            user_code = userCode,
            verification_uri = AccountDocuments.DevicePage,
            verification_uri_complete = $"{AccountDocuments.DevicePage}?user_code={userCode}",
            expires_in = Lifetime,
            interval = 5,
        };
    }

    private sealed record DeviceLogin(string DeviceCodeHash, string UserCode, string Scope, DateTime Expires)
    {
        public string? UserId { get; set; }
    }

    private sealed class DeviceLoginList : List<DeviceLogin>;
}
