/*
 * Carries the chosen culture to the parts of the app that depend on it. When the online services
 * report that they are ready, the stored culture is applied, or, if there is none, the system's or
 * the fallback. SetLanguage tells the services at once and leaves the rest to the routine
 * CoSetLanguage, which waits until the language library and ZIBHub can take it. The field change
 * holds that routine, so that a newer request can stop it.
 */
using System.Collections;
using System.Globalization;
using Halix;
using Modules.Common.Singletons;
using static Pivra.Localization.LocalizationUtilities;
using Library = Tovmark.Localization.Localization;

namespace Pivra.Localization;

/// <summary>
/// Owns the app's one culture, and passes it on to all that speak: the online services, the language library, the coding
/// component and the block help.
/// </summary>
public sealed class LocalizationManager : SceneSingleton<LocalizationManager>
{
    private KivoIntegrationHandler? integrationHandler;
    private Routine? change;

    public BlockHelpFormatter BlockHelpFormatter { get; } = new(new StreamingAssetsBlockHelpProvider());

    /// <summary>
    /// Read anew in each frame by the waiting routines; false too while there is no ZIBHub at all,
    /// or while the library is still busy with an earlier change.
    /// </summary>
    private static bool CanChange => Library.IsReady && !Library.IsChanging && ZIBHub.Instance is { IsZIBInitialized: true };

    public static string GetCulture(string defaultCulture) => Prefs.GetLanguageCulture(defaultCulture);

    public static void AddOnLanguageUpdatedListener(Action<string> listener) => Prefs.onLanguageChanged += listener;

    public static void RemoveOnLanguageUpdatedListener(Action<string> listener) => Prefs.onLanguageChanged -= listener;

    /// <summary>Takes effect as soon as all are ready for it, unless another culture is asked for before.</summary>
    public void SetLanguage(string culture)
    {
        TellServices(culture);
        // Without this an older request, still waiting, would run as well and could overwrite the
        // newer culture.
        StopRoutine(change);
        change = StartRoutine(CoSetLanguage(culture));
    }

    protected override void OnFirstUpdate() => KivoIntegrationHandler.OnInitializationComplete += OnServicesReady;

    protected override void OnDestroyed()
    {
        // The event is static and would otherwise go on holding and calling this manager after its
        // end.
        KivoIntegrationHandler.OnInitializationComplete -= OnServicesReady;
        base.OnDestroyed();
    }

    /// <summary>A name that the machine's culture data refuse counts as the fallback.</summary>
    private static CultureInfo CultureOf(string name)
    {
        try
        {
            return CultureInfo.GetCultureInfo(name);
        }
        catch (CultureNotFoundException)
        {
            Logger.Warn($"\"{name}\" is no culture.");
            return CultureInfo.GetCultureInfo(GetFallbackLanguage());
        }
    }

    /// <summary>A stored culture that is none must not end the app's start.</summary>
    private void TellServices(string culture)
    {
        try
        {
            // Before OnServicesReady has run there is no handler and the call is skipped; that
            // method then passes on the stored culture itself.
            integrationHandler?.SetLocale(culture);
        }
        catch (ArgumentException error)
        {
            Logger.Warn("The services keep their language: " + error.Message);
        }
    }

    private void OnServicesReady(KivoIntegrationHandler services)
    {
        integrationHandler = services;
        var culture = GetCulture("");
        // Empty means that nothing is stored yet. The culture found is stored at once, so the
        // system is asked only when there is no earlier choice.
        if (culture.Length == 0)
            Prefs.SetLanguageCulture(culture = SystemCulture(services));
        SetLanguage(culture);
        StartRoutine(TellOfMissingFonts());
    }

    private string SystemCulture(KivoIntegrationHandler services)
    {
        try
        {
            // The services write "de_DE" where culture names need "de-DE".
            var culture = services.LocalizationManager.CurrentLocale.FullLocale.Replace('_', '-');
            World.Log.Log($"LocalizationManager.Start > No culture found in preferences. Selected system culture: '{culture}'");
            // A language whose characters the fonts can't show gives way to the fallback, en-US.
            return LanguageFonts.CanShow(CultureOf(culture)) ? culture : GetFallbackLanguage();
        }
        catch (Exception error)
        {
            World.Log.Log($"Exception happened when trying to select language from system culture of {World.Platform.SystemLanguage}. Defaulting to fallback.");
            World.Log.Log(error.ToString());
            return GetFallbackLanguage();
        }
    }

    /// <summary>The log is written from when the coding component runs.</summary>
    private static IEnumerator TellOfMissingFonts()
    {
        while (!CanChange)
            yield return null;
        if (LanguageFonts.DescribeMissing() is { } missing)
            Logger.Warn(missing);
    }

    private IEnumerator CoSetLanguage(string culture)
    {
        Logger.Debug("CoSetLanguage: " + culture);
        // Waits at least one frame even if all is ready, so of several requests in one frame only
        // the last is carried out.
        do
            yield return null;
        while (!CanChange);

        Prefs.SetLanguageCulture(culture);
        // Chinese may be read and heard differently: zh-TW is written as zh-HK and spoken as
        // zh-CN, while the preferences and the block help keep zh-TW. For other cultures all are
        // the same.
        var (written, spoken) = (culture, culture);
        if (culture.StartsWith("zh-", StringComparison.Ordinal))
        {
            (written, spoken) = (GetWrittenChineseLanguage(culture), GetSpokenChineseLanguage(culture));
            Logger.Verbose("Written language set to: " + written);
            Logger.Verbose("Spoken language set to " + spoken);
        }

        World.Display.Language = written;
        Library.SetLanguage(CultureOf(written).ToELanguage());
        ZIBHub.GeneralSettingsController.SetCultureInfo(CultureOf(spoken));
        change = null;
        BlockHelpFormatter.SetCulture(CultureOf(culture));
        Logger.Verbose("CoSetLanguage: End");
    }
}
