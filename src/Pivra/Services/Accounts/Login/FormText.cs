using System.Net;

namespace Kivo.Accounts;

/// <summary>Pairs as the login writes them, into a body or a query, and gets them back.</summary>
internal static class FormText
{
    public static Dictionary<string, string> Headers() => new() { ["Content-Type"] = WebForm.UrlEncoded };

    public static string Of(params IEnumerable<(string Key, string? Value)> pairs) => string.Join('&', pairs.Select(pair => $"{pair.Key}={Escape(pair.Value)}"));

    public static string Escape(string? value) => WebUtility.UrlEncode(value ?? "");

    /// <summary>The values stay escaped. Null when a piece is no pair, or a key comes twice.</summary>
    public static Dictionary<string, string>? Split(string text)
    {
        var pairs = new Dictionary<string, string>();
        foreach (var piece in text.Length > 0 ? text.Split('&') : [])
        {
            if (piece.Split('=') is not [var key, var value, ..] || !pairs.TryAdd(key, value))
                return null;
        }

        return pairs;
    }
}
