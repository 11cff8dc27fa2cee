using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.Localization;
using Kivo.Core.Native;
using Kivo.Core.Network;
using Kivo.Core.Sound;
using Kivo.Core.Tracking;
using Pivra;

namespace Kivo;

/// <summary>Builds every service, once and in a fixed order, and holds them until the app ends.</summary>
[Needs(typeof(ResourcesManager))]
[Needs(typeof(LocalizationManager))]
public sealed class KivoRoot : Component
{
    private static readonly ClassWide<KivoRoot> Registered = new();

    /// <summary>Null until the services' scene is loaded. While the root is being built, later members are null too.</summary>
    public static KivoRoot? Instance => Registered.Value;

    public ResourcesManager resourcesManager { get; private set; } = null!;

    /// <summary>Null unless the developers' access is switched on.</summary>
    public IOstrelService? ostrelService { get; private set; }

    /// <summary>What requests make of its keys; null with it.</summary>
    public DeveloperAccess? developerAccess => field ??= ostrelService is null ? null : new(ostrelService.OstrelKeys, Core.Addresses.NonProductionWebHosts);

    public INetworkManager networkManager { get; private set; } = null!;

    public ISettingsStorage settingsStorage { get; private set; } = null!;

    public NativeApiFactory nativeApiFactory { get; private set; } = null!;

    public INativeAPI nativeAPI { get; private set; } = null!;

    public ConfigurationManager configurationManager { get; private set; } = null!;

    public ISoundService soundService { get; private set; } = null!;

    public ISession session { get; private set; } = null!;

    public IAuthenticationProvider authenticationProvider { get; private set; } = null!;

    public ILifeCycleService lifeCycleService { get; private set; } = null!;

    public ITrackingService trackingService { get; private set; } = null!;

    public ScreenService screenService { get; private set; } = null!;

    public AsyncProcessor asyncProcessor { get; private set; } = null!;

    public ApplicationConfigurationGuard applicationConfigurationGuard { get; private set; } = null!;

    public NetworkServiceUtils networkServiceUtils { get; private set; } = null!;

    public SpriteCache SpriteCache => field ??= new SpriteCache(networkManager);

    private KivoFixedSettingsInstaller Settings => resourcesManager.KivoSettings;

    private CoreConfiguration Core => resourcesManager.CoreConfiguration;

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            World.Destroy(Object);
            return;
        }

        Transform.SetParent(null);
        Object.KeepAcrossScenes();
        Registered.Value = this;
        Init();
    }

    protected override void OnFirstUpdate()
    {
        if (Instance == this)
            configurationManager.UpdateConfigurations();
    }

    /// <summary>A service gets what it needs from the lines above its own.</summary>
    private void Init()
    {
        resourcesManager = GetComponent<ResourcesManager>()!;
        networkManager = new NetworkManager(Core.OfflineMode, WebAddress.Parse(Core.Addresses.WebSite));
        settingsStorage = new PlayerPrefsAdapter(World.Preferences);
        nativeApiFactory = new NativeApiFactory();
        nativeAPI = nativeApiFactory.GetNativeApi();
        configurationManager = new ConfigurationManager(networkManager, resourcesManager, settingsStorage);
        soundService = new SoundService(settingsStorage);

        var lifeCycle = MakeKept<LifeCycleManager>();
        lifeCycleService = lifeCycle;
        trackingService = new TrackingService(networkManager, configurationManager, authenticationProvider, lifeCycle, Settings._hubInfo);
        screenService = new ScreenService(World.Rotation);
        asyncProcessor = MakeKept<AsyncProcessor>();
        asyncProcessor.Init(screenService);

        applicationConfigurationGuard = new ApplicationConfigurationGuard(configurationManager);
        networkServiceUtils = new NetworkServiceUtils(networkManager, configurationManager);

        GetComponent<LocalizationManager>()!.Init(resourcesManager, nativeAPI, settingsStorage);
    }

    /// <summary>On an object that is named after it: native plugins send their messages to that name.</summary>
    private static T MakeKept<T>()
        where T : Component, new() => new KeptComponent<T>(typeof(T).Name).Get();
}
