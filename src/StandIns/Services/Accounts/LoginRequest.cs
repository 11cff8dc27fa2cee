/*
 * Turns the query of the login page into a checked request. Read throws a Refusal with status 400
 * at the first parameter that is missing or wrong, so what it returns has passed every check. The
 * grant of a code keeps the request, and AccountService compares its redirect address and
 * challenge when the code is redeemed.
 */
using System.Collections.Specialized;
using StandIns.Services.Core;
using StandIns.Services.Server;

namespace StandIns.Services.Accounts;

/// <summary>What an app asks of the login page.</summary>
internal sealed record LoginRequest(string RedirectUri, string Scope, string Challenge, string Nonce, bool IsRegistration, bool IsAdult)
{
    private const string AppAddress = $"kivoid-{ConfigurationService.Experience}://authresponse";

    public static LoginRequest Read(NameValueCollection query)
    {
        // The address is read first, because the response mode that is required depends on it.
        var redirect = ReturnAddress(query, "redirect_uri");
        Require(query, "client_id", ConfigurationService.ClientId);
        Require(query, "response_type", "code");
        Require(query, "response_mode", IsApp(redirect) ? "query" : "form_post");
        Require(query, "code_challenge_method", "S256");
        var scope = Required(query, "scope");
        // Whole words are compared, so "openid2" wouldn't do.
        if (!scope.Split(' ').Contains("openid"))
            throw new Refusal(400, "The scope lacks \"openid\".");

        // For a registration the mere presence of "acr_values" counts, whatever its value.
        return new LoginRequest(redirect, scope, Required(query, "code_challenge"), Required(query, "nonce"), query["acr_values"] is not null, query["adultexperience"] == "true");
    }

    /// <summary>A page leads back only to the app's own scheme, or to a port of this machine.</summary>
    public static string ReturnAddress(NameValueCollection query, string name) =>
        Required(query, name) is var address && (IsApp(address) || (Uri.TryCreate(address, UriKind.Absolute, out var port) && port is { Scheme: "http", Host: "127.0.0.1" }))
            ? address
            : throw new Refusal(400, $"The address in {name} isn't one of the app's.");

    /// <summary>
    /// The whole address must match; one with a path or query added is not the app's.
    /// </summary>
    public static bool IsApp(string returnAddress) => returnAddress == AppAddress;

    /// <summary>
    /// A parameter that is given twice reads as one value with a comma, such as "code,code", and is
    /// refused.
    /// </summary>
    public static void Require(NameValueCollection query, string name, string value)
    {
        if (Required(query, name) != value)
            throw new Refusal(400, $"The parameter {name} must be \"{value}\".");
    }

    private static string Required(NameValueCollection query, string name) =>
        query[name] is { Length: > 0 } value ? value : throw new Refusal(400, $"The parameter {name} is missing.");
}
