using System.Collections;
using Kivo;
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.Native;
using Kivo.Core.Tracking;
using Kivo.Core.UI;
using Kivo.Social;
using Kivo.Sync;
using Modules.Common.Platform;
using Modules.Common.Singletons;

namespace Pivra;

/// <summary>The app's one door to the online services. Use it from <see cref="OnInitializationComplete"/> on.</summary>
public sealed partial class KivoIntegrationHandler : SceneSingleton<KivoIntegrationHandler>, ITrackerSource
{
    private const float LargestPhone = 6.5f;

    private static readonly ClassWide<Milestone<Action<bool, string, string>>> PreInitialization = new(() => new());
    private static readonly ClassWide<Milestone<KivoIntegrationHandler>> Initialization = new(() => new());

    private ApplicationConfiguration? latestConfiguration;
    private KivoIntegrationEndPointHandler endPointHandler = null!;
    private string bundleId = "";

    /// <summary>Hands out <see cref="ConfigureHandler"/> once the services stand. A handler that comes late is called at once.</summary>
    public static event Action<Action<bool, string, string>> OnPreInitializationComplete
    {
        add => PreInitialization.Value.Add(value);
        remove => PreInitialization.Value.Remove(value);
    }

    /// <summary>Once the app has configured the facade. A handler that comes late is called at once.</summary>
    public static event Action<KivoIntegrationHandler> OnInitializationComplete
    {
        add => Initialization.Value.Add(value);
        remove => Initialization.Value.Remove(value);
    }

    public static bool IsInitialized => Initialization.Value.IsReached;

    /// <summary>The app's own switch. The services don't know of it: whoever works online reads it, and leaves that out.</summary>
    public bool OfflineMode { get; private set; }

    public LocalizationManager LocalizationManager { get; private set; } = null!;

    public IFriendsListService FriendsListService => Root.friendsListService;

    public IAvatarService AvatarService => Root.avatarService;

    public IAppStateService AppStateService => Root.appStateService;

    public IPivraService PivraService => Root.pivraService;

    public IIntegrationHubUIService IntegrationHubUiService => Root.integrationHubUIService;

    public IKivoIDService KivoidService => Root.kivoidService;

    public ILifeCycleService LifeCycleService => Root.lifeCycleService;

    public IProfileService ProfileService => Root.profileService;

    private KivoRoot Root
    {
        get => field ?? throw new InvalidOperationException("The services aren't ready: wait for OnInitializationComplete.");
        set;
    }

    public static string PlatformString() => App.World.Platform.Name switch
    {
        PlatformNames.Android => IsTablet() ? "androidtablet" : "androidphone",
        PlatformNames.IOS when !IsTablet() => "iphone",
        _ => "ipad",
    };

    public static bool IsTablet() => DeviceDiagonalSizeInInches() > LargestPhone;

    public static float DeviceDiagonalSizeInInches() => AndroidPlatformSettings.DeviceDiagonalSizeInInches();

    public static string GetFormattedLanguageString(string languageString) => languageString.Replace('-', '_').ToLowerInvariant();

    /// <param name="locale">Only logged: the language follows <see cref="SetLocale"/>.</param>
    public void ConfigureHandler(bool offlineMode, string bundleId, string locale)
    {
        (OfflineMode, this.bundleId) = (offlineMode, bundleId);
        Logger.Debug($"ConfigureHandler: offlineMode: {offlineMode} bundleID: {bundleId} locale: {locale}");
        Initialization.Value.Reach(this);
    }

    public void ConfigurationLoaded(ApplicationConfiguration configuration)
    {
        if (configuration.Equals(latestConfiguration))
            return;
        endPointHandler = new KivoIntegrationEndPointHandler(configuration.Endpoints, configuration.ContentLanguage);
        latestConfiguration = configuration;
    }

    /// <param name="key">One of <see cref="EndPointIdentifiers"/>.</param>
    public string GetEndPointURL(string key, string targetLocale, ContentType contentType) =>
        endPointHandler.GetEndPointURL(key, targetLocale, contentType, PlatformString(), bundleId);

    /// <summary>The same locale, else one of the same language, else US English. All Chinese is the simplified one.</summary>
    /// <exception cref="ArgumentException">It names no region.</exception>
    public Locale GetClosestLocale(string desiredLocale)
    {
        var wanted = GetFormattedLanguageString(desiredLocale);
        if (wanted.StartsWith("zh", StringComparison.Ordinal))
            wanted = "zh_hans_cn";

        if (FindLocale(locale => locale.FullLocale, wanted) is { } same)
            return same;
        if (wanted.Split('_') is not [var language, _, ..])
            throw new ArgumentException("Locale must be of the format xx_xx or xx-xx. Locale was " + wanted);
        return FindLocale(locale => locale.Language, language) ?? FindLocale(locale => locale.FullLocale, "en_us") ?? default;
    }

    /// <summary>Requests carry the closest locale, since real addresses contain it. Texts are read in the culture's own, also where that is traditional Chinese.</summary>
    public void SetLocale(string locale) =>
        LocalizationManager.ChangeLanguage(GetClosestLocale(locale), written: FindLocale(supported => supported.FullLocale, GetFormattedLanguageString(locale)));

    /// <summary>In offline mode the gate shows, but neither callback is called.</summary>
    public void ShowParentalGate(Action? successCallBack, Action? failureCallback = null) => IntegrationHubUiService.ShowParentalGate(result =>
    {
        if (OfflineMode)
            Logger.Debug("Disabled parental gate in offline mode");
        else
            (result == Result.IsParent ? successCallBack : failureCallback)?.Invoke();
    });

    public ITrackingService GetTrackingService() => new OfflineTrackingService();

    public INavigationTracking GetNavigationTracking() => new OfflineNavigationTracking();

    protected override void OnCreated()
    {
        base.OnCreated();
        if (Instance == this)
            StartRoutine(Initialize());
    }

    private IEnumerator Initialize()
    {
        Logger.Debug("Starting initialization");
        while (KivoRoot.Instance?.configurationManager?.applicationConfiguration is null)
            yield return null;

        Root = KivoRoot.Instance;
        var configurations = Root.configurationManager;
        ConfigurationLoaded(configurations.applicationConfiguration);
        LocalizationManager = LocalizationManager.Instance!;
        configurations.ApplicationConfigurationChanged += ConfigurationLoaded;
        configurations.FinalApplicationConfigurationLoaded += ConfigurationLoaded;

        Logger.Debug("onPreInitializationComplete");
        PreInitialization.Value.Reach(ConfigureHandler);
    }

    private Locale? FindLocale(Func<Locale, string> part, string text) =>
        LocalizationManager.SupportedLocales.Where(locale => GetFormattedLanguageString(part(locale)) == text).Cast<Locale?>().FirstOrDefault();
}
