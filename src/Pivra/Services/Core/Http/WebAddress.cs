using System.Diagnostics.CodeAnalysis;

namespace Kivo.Core.Network;

/// <summary>Makes addresses of texts. Use it in place of <c>new Uri</c>, which takes "/path" for a file.</summary>
public static class WebAddress
{
    /// <exception cref="UriFormatException">It is no absolute http or https address.</exception>
    public static Uri Parse(string? text) =>
        TryParse(text, out var address) ? address : throw new UriFormatException($"'{text}' is no absolute http or https address.");

    public static bool TryParse(string? text, [NotNullWhen(true)] out Uri? address) =>
        Uri.TryCreate(text, UriKind.Absolute, out address) && IsWeb(address);

    public static bool IsWeb(Uri address) => address.IsAbsoluteUri && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp);

    /// <summary>An id as one step of a path, whatever it holds.</summary>
    /// <exception cref="UriFormatException">It is "." or "..", which no escaping keeps from meaning a folder.</exception>
    public static string Segment(string id) =>
        id is "." or ".." ? throw new UriFormatException($"'{id}' can't be an id in an address.") : Uri.EscapeDataString(id);
}
