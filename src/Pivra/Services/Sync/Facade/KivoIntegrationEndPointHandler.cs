/*
 * Looks up a configured address by key and adapts it to a language. GetEndPointURL finds the
 * address with BaseOf, fills in the placeholders for video content, and lets InLocale swap the
 * configuration's culture for the wanted one. Addresses and cultures are put in lower case first,
 * since the replacements are case-sensitive.
 */
using Kivo.Logger;
using Newtonsoft.Json.Linq;

namespace Pivra;

/// <summary>The configuration's addresses, in lower case, turned to the language that the app speaks.</summary>
/// <param name="sdkCulture">The culture for which the configuration was written, and which its addresses hold.</param>
public sealed class KivoIntegrationEndPointHandler(IReadOnlyDictionary<string, JToken>? endPointsFromSDK, string sdkCulture)
{
    private const string PromotionPath = "/api/v1/contentpromotion/{type}/{bundleid}/{platform}/{mininumos}?languageVersion={culture}";

    private static readonly ILog Logger = LogManager.GetLogger<KivoIntegrationEndPointHandler>();

    private readonly string sdkCultureLowerCase = sdkCulture.ToLowerInvariant();
    /// <summary>
    /// Lowering the whole address also lowers its placeholders, which is why they are spelled
    /// "{bundleid}" and "{mininumos}". Without a configuration the dictionary is empty, and each
    /// lookup ends in the logged error of BaseOf.
    /// </summary>
    private readonly Dictionary<string, EndPoint> endPoints =
        endPointsFromSDK?.ToDictionary(member => member.Key, member => new EndPoint(member.Key, member.Value.ToString().ToLowerInvariant())) ?? [];

    /// <summary>
    /// Reads the Android release through the platform's native classes. GetEndPointURL evaluates it
    /// for any video address, even one without the placeholder.
    /// </summary>
    private static string SystemRelease => App.World.Platform.NativeClasses["android.os.Build$VERSION"].Get<string>("RELEASE").Trim();

    public string GetEndPointURL(string key, string targetLocale, ContentType contentType, string platform, string bundleId)
    {
        var target = targetLocale.ToLowerInvariant();
        var address = BaseOf(key);
        if (contentType == ContentType.Video)
        {
            // PromotionPath is joined on before the replacements so that its placeholders are
            // filled too. Bundle id, release and culture are escaped, while the platform goes in
            // as given.
            address = (key == EndPointIdentifiers.ContentPromotion ? address + PromotionPath : address)
                .Replace("{type}", "video")
                .Replace("{bundleid}", Uri.EscapeDataString(bundleId))
                .Replace("{platform}", platform)
                .Replace("{mininumos}", Uri.EscapeDataString(SystemRelease))
                .Replace("{culture}", Uri.EscapeDataString(target));
        }

        return InLocale(address, target);
    }

    private string BaseOf(string key)
    {
        if (endPoints.TryGetValue(key, out var endPoint))
            return endPoint.URL;

        Logger.Error($"No suitable endpoint found for key '{key}', returning empty");
        return "";
    }

    /// <summary>
    /// With the culture "en-us" and the target "de-de", ".../en-us/help" becomes ".../de-de/help".
    /// The check looks for the target in the result, so an address that already held it passes as
    /// well.
    /// </summary>
    private string InLocale(string address, string target)
    {
        var result = address.Replace(sdkCultureLowerCase, target);
        if (result.Contains(target))
            return result;

        Logger.Info($"failed to replace: {sdkCultureLowerCase} with: {target} in url: {result}\nIs the integration service properly initialized?");
        // Covers an address written in "en-us" although the configuration names another culture,
        // say "fr-fr": the first replacement finds nothing, and this one does. An address with
        // neither culture comes back unchanged.
        return address.Replace("en-us", target);
    }

    public sealed record EndPoint(string Key, string URL);
}
