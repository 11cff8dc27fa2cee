using Tovmark.Localization;
using static Tovmark.Localization.ELanguage;

namespace Pivra.Localization;

public static class ELanguageExtensions
{
    private static readonly Dictionary<ELanguage, string> Cultures = new()
    {
        [Afrikaans] = "af-ZA", [Chinese] = "zh-CN", [Czech] = "cs-CZ", [Danish] = "da-DK", [Dutch] = "nl-NL",
        [English] = "en-US", [Finnish] = "fi-FI", [French] = "fr-FR", [German] = "de-DE", [Hungarian] = "hu-HU",
        [Italian] = "it-IT", [Japanese] = "ja-JP", [Korean] = "ko-KR", [Norwegian] = "nb-NO", [Polish] = "pl-PL",
        [Portuguese] = "pt-PT", [Russian] = "ru-RU", [Spanish] = "es-ES", [Swedish] = "sv-SE", [Ukrainian] = "uk-UA",
        [ChineseTaiwan] = "zh-TW", [ChineseHongKong] = "zh-HK", [SpanishMexican] = "es-MX", [FrenchCandian] = "fr-CA", [Brazilian] = "pt-BR",
    };

    public static string ToCultureInfoName(this ELanguage language)
    {
        if (Cultures.TryGetValue(language, out var name))
            return name;

        App.World.Log.Log($"Unrecognized language {language}. Defaulting to to English.");
        return LocalizationUtilities.GetFallbackLanguage();
    }
}
