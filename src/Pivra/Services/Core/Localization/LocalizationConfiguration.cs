using Pivra;

namespace Kivo.Core.Localization;

/// <summary>The locales whose flags can be looked up.</summary>
public sealed class LocalizationConfiguration
{
    /// <summary>
    /// The app's cultures, since it takes its first language from here, and the one to which it maps all Chinese. Where a
    /// language or a region comes twice, a device that matches only that gets the first: Argentina that of Mexico.
    /// </summary>
    private const string Shipped =
        "en_us cs_cz da_dk de_de es_mx es_es fr_fr fr_ca it_it hu_hu nl_nl nb_no pl_pl pt_pt pt_br fi_fi sv_se ru_ru ro_ro sk_sk tr_tr uk_ua ko_kr ja_jp "
        + "zh_cn zh_hk zh_tw zh_hans_cn";

    public SupportedLocale[] SupportedLocales { get; set; } = ShippedLocales();

    public SupportedLocale[] ExtraLocales { get; set; } = [];

    internal static SupportedLocale[] ShippedLocales() => [.. Shipped.Split(' ').Select(locale => new SupportedLocale(locale))];

    /// <param name="Locale">In lower case, such as "en_us".</param>
    public sealed record SupportedLocale(string Locale, bool isSupported = true)
    {
        public string Language => Locale[..Locale.LastIndexOf('_')];

        public string Region => Locale[(Locale.LastIndexOf('_') + 1)..].ToLowerInvariant();

        public Sprite? Flag => App.World.Resources.Load<Sprite>("Kivo/Flags/" + Region);
    }
}
