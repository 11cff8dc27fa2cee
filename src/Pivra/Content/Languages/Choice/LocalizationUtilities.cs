/*
 * Lists the cultures that the app offers and derives others from their names by plain string work,
 * without asking the machine's culture data. The two Chinese methods split one culture into a
 * written and a spoken one, which LocalizationManager sets separately.
 */
namespace Pivra.Localization;

public static class LocalizationUtilities
{
    /// <summary>In the order of the picker.</summary>
    public static string[] GetSupportedLanguages() =>
    [
        "cs-CZ", "da-DK", "de-DE", "en-US", "es-MX", "es-ES", "fr-CA", "fr-FR", "it-IT", "hu-HU", "nl-NL", "nb-NO", "pl-PL", "pt-PT",
        "pt-BR", "fi-FI", "sv-SE", "ru-RU", "ro-RO", "sk-SK", "tr-TR", "uk-UA", "ko-KR", "ja-JP", "zh-CN", "zh-HK", "zh-TW",
    ];

    public static string[] GetSupportedOfflineLanguages() => ["en-US", "zh-CN", "zh-HK", "zh-TW"];

    public static string GetFallbackLanguage() => "en-US";

    /// <summary>
    /// "pt-BR" gives "pt"; a name without a hyphen comes back whole.
    /// </summary>
    public static string GetTwoLetterIsoLanguageName(string cultureName) => cultureName.Split('-')[0];

    /// <summary>Taiwan reads the traditional characters, as Hong Kong does.</summary>
    public static string GetWrittenChineseLanguage(string cultureName) => IsIn(cultureName, "HK") || IsIn(cultureName, "TW") ? "zh-HK" : "zh-CN";

    /// <summary>Taiwan hears Mandarin, as the mainland does.</summary>
    public static string GetSpokenChineseLanguage(string cultureName) => IsIn(cultureName, "CN") || IsIn(cultureName, "TW") ? "zh-CN" : "zh-HK";

    /// <summary>
    /// Upper and lower case count, so regions must be written as in the list above: "zh-HK" ends
    /// with "HK", "zh-hk" doesn't.
    /// </summary>
    private static bool IsIn(string cultureName, string region) => cultureName.EndsWith(region, StringComparison.Ordinal);
}
