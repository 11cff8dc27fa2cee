using Kivo.Core.Configuration;
using Kivo.Core.Legal;
using Kivo.Core.Native;
using Kivo.Logger;
using Pivra;

namespace Kivo.Core.Localization;

/// <summary>The services' own texts, and the culture that their requests send. The app has a localisation of its own.</summary>
public sealed class LocalizationManager : Component
{
    public const string LOCALE_KEY = "SavedDeviceLanguage";

    private static readonly ILog Logger = LogManager.GetLogger<LocalizationManager>();
    private static readonly ClassWide<LocalizationManager> Registered = new();

    private readonly Dictionary<Locale, LanguageItem?> languages = [];
    private ResourcesManager resources = null!;
    private INativeAPI native = null!;
    private ISettingsStorage storage = null!;
    private Locale fallbackLocale;
    private Locale deviceLocale;
    private Locale writtenLocale;

    public delegate void LanguageChanged(Locale locale);

    public event LanguageChanged? OnLanguageChangedEvent;

    /// <summary>Null until the services' scene is loaded.</summary>
    public static LocalizationManager? Instance => Registered.Value;

    [Authored]
    public LegalTextsConfiguration LegalTexts { get; set; } = new();

    [Authored]
    public ChineseRegionsConfiguration ChineseRegions { get; set; } = new();

    public Locale CurrentLocale { get; private set; }

    public IReadOnlyList<Locale> SupportedLocales { get; private set; } = [];

    public IReadOnlyList<Locale> AllLocales { get; private set; } = [];

    public bool IsChina => ChineseRegions.languageRegionThatAreChinese.Matches(deviceLocale);

    private CoreConfiguration Settings => resources.CoreConfiguration;

    private IEnumerable<LocalizationConfiguration.SupportedLocale> Entries => Settings.SupportedLocales.Concat(Settings.ExtraLocales);

    public void Init(ResourcesManager resourcesManager, INativeAPI nativeAPI, ISettingsStorage settingsStorage)
    {
        (resources, native, storage) = (resourcesManager, nativeAPI, settingsStorage);
        AllLocales = [.. Entries.Select(entry => CreateLocale(entry.Locale, entry.Flag))];
        SupportedLocales = [.. AllLocales.Zip(Entries).Where(pair => pair.Second.isSupported).Select(pair => pair.First)];
        fallbackLocale = CreateLocale(Settings.FallbackLocale.Locale, Settings.FallbackLocale.Flag);

        var deviceLocaleString = native.GetDeviceLocale().Replace('-', '_');
        Logger.Info("deviceLocaleString = " + deviceLocaleString);
        deviceLocale = TryCreateLocale(deviceLocaleString) ?? fallbackLocale;

        CurrentLocale = writtenLocale = SelectCurrentLocale();
        Logger.Info("Region is china = " + IsChina);
        Logger.Info("_currentLocale = " + CurrentLocale);
    }

    /// <summary>Empty when neither the current nor the fallback locale has the term.</summary>
    public string GetText(string term)
    {
        var fallback = TextsOf(fallbackLocale);
        if ((TextsOf(writtenLocale) ?? fallback)?.texts.GetValueOrDefault(term) is { } text)
            return text;

        Logger.Error($"term not found {term} switching to fallback locale ({fallbackLocale.FullLocale})");
        if (fallback?.texts.GetValueOrDefault(term) is { } fallbackText)
            return fallbackText;

        Logger.Error("term not found in falback locale also" + term);
        return "";
    }

    /// <param name="locale">The one that requests carry.</param>
    /// <param name="written">The one whose texts are shown, where that is another.</param>
    public void ChangeLanguage(Locale locale, Locale? written = null)
    {
        var texts = written ?? locale;
        if ((locale, texts) == (CurrentLocale, writtenLocale))
            return;

        (CurrentLocale, writtenLocale) = (locale, texts);
        if (TextsOf(texts) is null)
            Logger.Error($"selected language ({texts}) is not included in build, defaulting to fallback language ({fallbackLocale})");
        storage.SetString(LOCALE_KEY, locale.FullLocale.ToLowerInvariant());
        OnLanguageChangedEvent?.Invoke(locale);
    }

    public string GetPolicyTitle(PolicyType policy) => GetText(LegalTexts[policy].title);

    /// <summary>One text for each term.</summary>
    public List<string> GetPolicySections(PolicyType policy) => [.. LegalTexts[policy].TermLists.SelectMany(terms => terms).Select(GetLegalText)];

    /// <summary>One text for each list of terms.</summary>
    public List<string> GetPolicyBody(PolicyType policy) => [.. LegalTexts[policy].TermLists.Select(terms => string.Concat(terms.Select(GetLegalText)))];

    /// <summary>That of a second root, which destroys itself, doesn't take the place of the first.</summary>
    protected override void OnCreated()
    {
        if (!Registered.Value.IsAlive())
            Registered.Value = this;
    }

    /// <summary>A "$" stands for the folder in which the app's folders lie.</summary>
    private string GetLegalText(string term) => GetText(term).Replace("$", Folders.OfPrograms);

    /// <summary>Read when they are first needed: a run uses one locale, or two.</summary>
    private LanguageItem? TextsOf(Locale locale)
    {
        if (!languages.TryGetValue(locale, out var texts))
            languages[locale] = texts = locale == fallbackLocale || SupportedLocales.Contains(locale) ? LanguageItem.Load(locale) : null;
        return texts;
    }

    private Locale SelectCurrentLocale()
    {
        if (TryCreateLocale(storage.GetString(LOCALE_KEY)) is { } saved)
            return saved;
        if (Settings.OverrideLocale is { Locale.Length: > 0 } forced)
            return CreateLocale(forced.Locale, forced.Flag);
        if (Entries.Any(entry => entry.Locale == deviceLocale.FullLocale.ToLowerInvariant()))
            return deviceLocale;
        return TryCreateLocale(GetNearestSupported()) ?? fallbackLocale;
    }

    /// <summary>For a device whose own locale isn't offered: the nearest one of its language, else the first of its region, else Chinese where that fits.</summary>
    private string GetNearestSupported()
    {
        var (language, region) = (deviceLocale.Language.Split('_')[0], deviceLocale.Region.ToLowerInvariant());
        return Settings.SupportedLocales.FirstOrDefault(entry => entry.Language == language)?.Locale
            ?? Settings.SupportedLocales.FirstOrDefault(entry => entry.Region == region)?.Locale
            ?? (ChineseRegions.languageRegionThatSetLanguagesToChinese.Matches(deviceLocale) ? ChineseRegions.chineseLocale : "");
    }

    private Locale? TryCreateLocale(string text) => LocaleUtils.Pattern().IsMatch(text) ? CreateLocale(text.Replace('-', '_'), resources.GetFlag(text)) : null;

    private Locale CreateLocale(string localeString, Sprite? flag) => new(localeString, native.GetDisplayStringForLocale(localeString), flag);
}
