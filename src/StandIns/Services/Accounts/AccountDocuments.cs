/*
 * Holds the addresses of the account service and serves two documents that list them: the OpenID
 * discovery document and the list of pages. The services register their endpoints under the same
 * constants, so what the documents tell and what is served stay in step.
 */
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>The two documents in which the account service tells where its endpoints and its pages are.</summary>
public static class AccountDocuments
{
    /// <summary>
    /// ID tokens carry this as "iss" too. OpenID Connect clients compare the two, so they must be
    /// the same.
    /// </summary>
    public const string Issuer = "https://account.pivra.example";
    public const string Discovery = Hosts.Accounts + ".well-known/openid-configuration";
    public const string KeySet = Hosts.Accounts + ".well-known/jwks";
    public const string Pages = Hosts.Accounts + "api/v1/pages";
    public const string Authorize = Hosts.Accounts + "connect/authorize";
    public const string Token = Hosts.Accounts + "connect/token";
    public const string UserInfo = Hosts.Accounts + "connect/userinfo";
    public const string DeviceAuthorization = Hosts.Accounts + "connect/deviceauthorization";
    public const string DevicePage = Hosts.Accounts + "device";
    public const string ProfilePage = Hosts.Accounts + "profile";
    public const string UpgradePage = Hosts.Accounts + "upgrade";

    internal static void Serve(ServiceServer server)
    {
        // What is listed as supported has to agree with the code elsewhere: LoginRequest.Read
        // insists on "code", "S256" and one of the two response modes, and SigningKey signs with
        // RS256.
        server.On("GET", Discovery, request => server.Document(request, new
        {
            issuer = Issuer,
            jwks_uri = KeySet,
            authorization_endpoint = Authorize,
            token_endpoint = Token,
            userinfo_endpoint = UserInfo,
            device_authorization_endpoint = DeviceAuthorization,
            response_types_supported = new[] { "code" },
            response_modes_supported = new[] { "query", "form_post" },
            subject_types_supported = new[] { "public" },
            id_token_signing_alg_values_supported = new[] { "RS256" },
            code_challenge_methods_supported = new[] { "S256" },
        }));

        // All three kinds of registration begin at the login page. The client id comes from the
        // request, so it is escaped before it goes into the upgrade address.
        server.On("GET", Pages, request => server.Document(request, new
        {
            registerPlayAccountPage = Authorize,
            registerAccountPage = Authorize,
            registerChildAccountPage = Authorize,
            editAccountPage = ProfilePage,
            upgradeAccountPage = $"{UpgradePage}?clientid={Uri.EscapeDataString(request.Parameter("ClientId"))}",
        }));
    }
}
