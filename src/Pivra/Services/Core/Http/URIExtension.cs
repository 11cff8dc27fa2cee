/*
 * Reads and rewrites the query of absolute addresses, and tests their host and scheme.
 * AddOrUpdateValueForQueryParameter rebuilds the query from what GetQueryParameters yields.
 */
namespace Kivo.Core.Network;

public static class URIExtension
{
    /// <summary>Nothing is escaped, and parts of the query that aren't of the form key=value are lost.</summary>
    public static Uri AddOrUpdateValueForQueryParameter(this Uri address, string key, string value)
    {
        // Drops each pair with that key and appends the new one at the end: "?a=1&b=2" with a=3
        // becomes "?b=2&a=3".
        var pairs = address.GetQueryParameters().Where(pair => pair.Key != key).Append(new(key, value));
        return new Uri($"{address.GetLeftPart(UriPartial.Path)}?{string.Join('&', pairs.Select(pair => $"{pair.Key}={pair.Value}"))}");
    }

    /// <summary>
    /// An empty query splits into one empty part, which the length test removes.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, string>> GetQueryParameters(this Uri address) =>
        from part in address.Query.TrimStart('?').Split('&')
        let pieces = part.Split('=')
        where pieces.Length == 2
        select KeyValuePair.Create(pieces[0], pieces[1]);

    public static bool IsValidNetworkURL(this Uri address) => address.Host.Length > 0 && !address.IsUnc;

    public static bool IsSecure(this Uri address) => address.Scheme == Uri.UriSchemeHttps;
}
