/*
 * Maps a .NET culture to one of the languages of the app, first by its two-letter language code
 * and then, where variants exist, by its region. Whatever finds no match becomes English, so
 * callers get a usable language for any culture.
 */
using System.Globalization;
using Tovmark.Localization;
using static Tovmark.Localization.ELanguage;

namespace Pivra.Localization;

public static class CultureInfoExtensions
{
    /// <summary>
    /// The order of the arms matters: the plain "zh" must follow those with a region. So "zh-SG"
    /// gives English without a log entry, while "pt-AO" matches no arm for "pt" and is logged.
    /// </summary>
    public static ELanguage ToELanguage(this CultureInfo culture) => culture.TwoLetterISOLanguageName switch
    {
        "en" => English,
        "cs" => Czech,
        "da" => Danish,
        "de" => German,
        "it" => Italian,
        "hu" => Hungarian,
        "nl" => Dutch,
        "pl" => Polish,
        "fi" => Finnish,
        "sv" => Swedish,
        "ru" => Russian,
        "ro" => Romanian,
        "sk" => Slovak,
        "tr" => Turkish,
        "uk" => Ukrainian,
        "ko" => Korean,
        "ja" => Japanese,
        "nb" or "no" or "nn" => Norwegian,
        "es" => culture.IsRegion("MX") ? SpanishMexican : Spanish,
        "fr" => culture.IsRegion("CA") ? FrenchCandian : French,
        "pt" when culture.IsRegion("PT") => Portuguese,
        "pt" when culture.IsRegion("BR") => Brazilian,
        "zh" when culture.IsRegion("CN") => ChineseSimplified,
        "zh" when culture.IsRegion("HK") => ChineseHongKong,
        "zh" when culture.IsRegion("TW") => ChineseTaiwan,
        "zh" => English,
        _ => Unmatched(culture),
    };

    /// <summary>
    /// Looks only at the end of the name, so "zh-Hant-TW" is in TW. Case is ignored, so the bare
    /// "pt" counts as region PT and gives Portuguese.
    /// </summary>
    public static bool IsRegion(this CultureInfo culture, string regionCode) => culture.Name.EndsWith(regionCode, StringComparison.OrdinalIgnoreCase);

    private static ELanguage Unmatched(CultureInfo culture)
    {
        App.World.Log.Log($"Culture {culture.Name} has no language enum match. Defaulting to English");
        return English;
    }
}
