/*
 * Builds the header sets for the social and media requests, differing in content type and in how
 * the session's token or a key is carried. The dictionaries compare names case-sensitively, so
 * "Accept" and "accept" are separate entries: to replace a value, use the spelling of the method
 * that set it.
 */
using Kivo.Accounts;
using Headers = System.Collections.Generic.Dictionary<string, string>;

namespace Kivo.Social;

/// <summary>The sets of headers that the social and media services want. Each call makes a new one, which a request may change.</summary>
public static class RequestHeaders
{
    private const string JsonType = "application/json";
    private const string XmlType = "application/xml";

    public static Headers Json() => new() { ["Content-Type"] = JsonType, ["Accept"] = JsonType };

    /// <summary>
    /// Without a token the header is still sent, with an empty value.
    /// </summary>
    public static Headers JsonWithCsrfToken(ISession session) => new(Json()) { ["csrfToken"] = session.AccessToken ?? "" };

    public static Headers JsonWithBearer(ISession session) => new(Json()) { ["Authorization"] = "Bearer " + session.AccessToken };

    public static Headers Search(string key) => new(Json()) { ["x-api-key"] = key, ["CACHE-CONTROL"] = "no-cache" };

    public static Headers Bearer(ISession session) => new() { ["Authorization"] = "Bearer " + session.AccessToken, ["accept"] = JsonType };

    public static Headers AcceptOnly() => new() { ["accept"] = JsonType };

    /// <summary>
    /// The registration services use this set for GET as well as POST.
    /// </summary>
    public static Headers Patch() => new() { ["Content-Type"] = "application/json-patch+json", ["accept"] = JsonType };

    /// <summary>
    /// Unlike JsonWithCsrfToken, this leaves the token header out when the session has no token.
    /// </summary>
    public static Headers Xml(ISession session)
    {
        var headers = new Headers { ["Content-Type"] = XmlType, ["Accept"] = XmlType };
        if (session.AccessToken is { } token)
            headers["csrfToken"] = token;
        return headers;
    }
}
