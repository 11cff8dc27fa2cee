/*
 * Decides by language or region whether a locale counts as Chinese, for LocalizationManager's
 * IsChina and its choice of a first language.
 */
namespace Kivo.Core.Localization;

/// <summary>All texts are in lower case.</summary>
public sealed record ChineseRegionsConfiguration
{
    public string chineseLocale { get; init; } = "zh_cn";

    public LanguageRegionItem languageRegionThatAreChinese { get; init; } = new(["zh", "zh_hans"], ["cn"]);

    public LanguageRegionItem languageRegionThatSetLanguagesToChinese { get; init; } = new(["zh", "zh_hans", "zh_hant"], ["cn", "mo"]);

    public sealed record LanguageRegionItem(string[] languages, string[] regions)
    {
        /// <summary>
        /// Either match is enough: "en_CN" passes by its region. Locale keeps regions in upper
        /// case, hence the lowering.
        /// </summary>
        public bool Matches(Locale locale) => languages.Contains(locale.Language) || regions.Contains(locale.Region.ToLowerInvariant());
    }
}
