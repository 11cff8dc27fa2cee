/*
 * Creates the app's services and wires them to each other, on one component that outlives scene
 * changes. OnCreated lets only the first root live and calls Init, which goes on to BuildServices
 * at once or after the developers' login. BuildServices constructs the services in order of need.
 * UpdateConfigurations has to wait for both the end of the build and the first update; hasStarted
 * and isBuilt let whichever comes last call it. Other code reaches the services through Instance.
 */
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Configuration;
using Kivo.Core.GameEvents;
using Kivo.Core.Localization;
using Kivo.Core.Native;
using Kivo.Core.Network;
using Kivo.Core.Sound;
using Kivo.Core.Tracking;
using Kivo.Core.UI;
using Kivo.Core.UI.Cadrelo;
using Kivo.Core.VideoService;
using Kivo.Gallery;
using Kivo.Leaderboards;
using Kivo.Like;
using Kivo.ProximityService;
using Kivo.Social;
using Kivo.Sync;
using Pivra;

namespace Kivo;

/// <summary>Builds every service, once and in a fixed order, and holds them until the app ends.</summary>
[Needs(typeof(ResourcesManager))]
[Needs(typeof(CadreloManager))]
[Needs(typeof(LocalizationManager))]
public sealed class KivoRoot : Component
{
    private static readonly ClassWide<KivoRoot> Registered = new();

    /// <summary>
    /// If this is true at the end of BuildServices, OnFirstUpdate has already passed without a
    /// finished build, and the call is left to BuildServices.
    /// </summary>
    private bool hasStarted;
    private bool isBuilt;

    /// <summary>Null until the services' scene is loaded. While the root is being built, later members are null too.</summary>
    public static KivoRoot? Instance => Registered.Value;

    /// <summary>
    /// Set in Init, ahead of the login, because Core and Settings read through it.
    /// </summary>
    public ResourcesManager resourcesManager { get; private set; } = null!;

    /// <summary>Null unless the developers' access is switched on.</summary>
    public IOstrelService? ostrelService { get; private set; }

    /// <summary>What requests make of its keys.</summary>
    public DeveloperAccess developerAccess => field ??= new(ostrelService?.OstrelKeys ?? OstrelTon.Instance.OstrelKeys, Core.Addresses.NonProductionWebHosts);

    /// <summary>
    /// Like the other services that start as null!, this is null until BuildServices reaches its
    /// line, whatever the type says.
    /// </summary>
    public CadreloManager cadreloManager { get; private set; } = null!;

    public INetworkManager networkManager { get; private set; } = null!;

    public ISettingsStorage settingsStorage { get; private set; } = null!;

    public NativeApiFactory nativeApiFactory { get; private set; } = null!;

    public INativeAPI nativeAPI { get; private set; } = null!;

    public ConfigurationManager configurationManager { get; private set; } = null!;

    public ISoundService soundService { get; private set; } = null!;

    public IIntegrationHubUIService integrationHubUIService { get; private set; } = null!;

    public ISession session { get; private set; } = null!;

    public IAuthenticationProvider authenticationProvider { get; private set; } = null!;

    /// <summary>
    /// The same LifeCycleManager that trackingService is given, here seen through its interface.
    /// </summary>
    public ILifeCycleService lifeCycleService { get; private set; } = null!;

    public ITrackingService trackingService { get; private set; } = null!;

    public IAvatarService avatarService { get; private set; } = null!;

    public IProfileService profileService { get; private set; } = null!;

    public ScreenService screenService { get; private set; } = null!;

    public AsyncProcessor asyncProcessor { get; private set; } = null!;

    public IKivoIDService kivoidService { get; private set; } = null!;

    public IDeviceFlowService deviceFlowService { get; private set; } = null!;

    public IFriendsListService friendsListService { get; private set; } = null!;

    public ILeaderboardService leaderboardService { get; private set; } = null!;

    public IGalleryService galleryService { get; private set; } = null!;

    public ILikeService likeService { get; private set; } = null!;

    public ApplicationConfigurationGuard applicationConfigurationGuard { get; private set; } = null!;

    public IAppStateService appStateService { get; private set; } = null!;

    public IGameEventsService gameEventService { get; private set; } = null!;

    public IPivraService pivraService { get; private set; } = null!;

    public IProductRegistrationService productRegistrationService { get; private set; } = null!;

    public IProductRegistrationChinaService productRegistrationChinaService { get; private set; } = null!;

    public IUserRewardsService rewardsService { get; private set; } = null!;

    public NetworkServiceUtils networkServiceUtils { get; private set; } = null!;

    public IProximityService proximityService { get; private set; } = null!;

    public IAvatarInventoryService avatarInventoryService { get; private set; } = null!;

    public IKivoVideoService videoService { get; private set; } = null!;

    /// <summary>
    /// Made at the first read and then kept, so that read must come after networkManager is set.
    /// </summary>
    public SpriteCache SpriteCache => field ??= new SpriteCache(networkManager);

    /// <summary>
    /// Made at the first read, and again if the panel has been destroyed since. A null check
    /// wouldn't do, as the field still refers to a destroyed panel.
    /// </summary>
    public DialogPanel DialogPanel => field.IsAlive() ? field : field = MakeDialogPanel();

    private KivoFixedSettingsInstaller Settings => resourcesManager.KivoSettings;

    private CoreConfiguration Core => resourcesManager.CoreConfiguration;

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            // Returning before Init keeps a second root from building a second set of services.
            // Its isBuilt stays false, so its OnFirstUpdate would request nothing either.
            World.Destroy(Object);
            return;
        }

        // Detached first, so that the root doesn't hang on a parent that belongs to a scene.
        Transform.SetParent(null);
        Object.KeepAcrossScenes();
        // Set before Init, so that Instance already answers while the services are being built.
        Registered.Value = this;
        Init();
    }

    protected override void OnFirstUpdate()
    {
        hasStarted = true;
        // Without the developers' login the build has run inside OnCreated and is over by now.
        // With it the login may still be pending, and BuildServices then makes the call at its
        // end.
        if (isBuilt)
            configurationManager.UpdateConfigurations();
    }

    /// <summary>With the developers' access the build waits for their login, so that the very first request is signed.</summary>
    private void Init()
    {
        resourcesManager = GetComponent<ResourcesManager>()!;
        if (!Core.useOSTREL)
        {
            BuildServices();
            return;
        }

        // Assigned before the login starts, so that developerAccess finds its keys here. That
        // property keeps what its first read gave it: read any earlier, it would hold on to the
        // keys of OstrelTon.
        ostrelService = new OstrelService(this, Core.Addresses.DeveloperAccess, Settings.ostrelSettings);
        ostrelService.LoginToOstrel().Then(BuildServices).Done();
    }

    /// <summary>A service gets what it needs from the lines above its own.</summary>
    private void BuildServices()
    {
        cadreloManager = GetComponent<CadreloManager>()!;
        // Parse throws a UriFormatException unless the configured site is an absolute http or
        // https address, and the build ends here.
        networkManager = new NetworkManager(Core.OfflineMode, WebAddress.Parse(Core.Addresses.WebSite));
        settingsStorage = new PlayerPrefsAdapter(World.Preferences);
        nativeApiFactory = new NativeApiFactory();
        nativeAPI = nativeApiFactory.GetNativeApi();
        configurationManager = new ConfigurationManager(networkManager, resourcesManager, settingsStorage);
        soundService = new SoundService(settingsStorage);
        integrationHubUIService = new IntegrationHubUIService(resourcesManager.UiConfiguration, Settings.uiPrefabs, Core);

        var http = networkManager.HTTPService;
        // The session gets an adapter over World.Secrets, apart from the one over
        // World.Preferences that holds the settings.
        session = new Session(http, Settings.sessionSettings, configurationManager, new PlayerPrefsAdapter(World.Secrets));
        authenticationProvider = new AuthenticationProvider(session, settingsStorage);
        // Closes a circle: the session needs the HTTP service, the provider needs the session, and
        // the HTTP service needs the provider. It can't come by constructor, so requests sent
        // before this line go without it.
        http.SetAuthentificationProvider(authenticationProvider);

        // A component, so that the engine's calls reach it; services subscribe to the events it
        // makes of them.
        var lifeCycle = MakeKept<LifeCycleManager>();
        lifeCycleService = lifeCycle;
        trackingService = new TrackingService(networkManager, configurationManager, authenticationProvider, lifeCycle, Settings._hubInfo);
        avatarService = new AvatarService(networkManager, configurationManager);
        profileService = new ProfileService(networkManager, configurationManager, Settings._profileSettings, avatarService, session);
        screenService = new ScreenService(World.Rotation);
        asyncProcessor = MakeKept<AsyncProcessor>();
        // From here on the processor updates screenService on each of its own updates; before, it
        // skips that step.
        asyncProcessor.Init(screenService);
        // Has to follow the session, profile, tracking and asyncProcessor lines, since
        // GetKivoIdService reads those properties instead of taking parameters.
        kivoidService = GetKivoIdService();
        // The flag is ignored, so ReachUser is called whichever way the focus changes.
        lifeCycle.ApplicationFocus += _ => kivoidService.ReachUser();
        deviceFlowService = new DeviceFlowService(networkManager, configurationManager, Settings.kivoidSettings);

        friendsListService = new FriendsListService(networkManager, kivoidService, configurationManager);
        // Needs both friendsListService and kivoidService, which fixes the order of these lines.
        leaderboardService = new LeaderboardService(configurationManager, friendsListService, kivoidService, profileService, networkManager, Settings.leaderboardSettings);
        galleryService = new GalleryService(networkManager, session, configurationManager);
        likeService = new LikeService(networkManager, session, configurationManager, profileService);
        applicationConfigurationGuard = new ApplicationConfigurationGuard(configurationManager);
        appStateService = new AppStateService(networkManager, session, configurationManager);
        gameEventService = new GameEventsService(networkManager, session, configurationManager);
        pivraService = new PivraService(networkManager, session, configurationManager, Core.Addresses.CodeProjects);
        productRegistrationService = new ProductRegistrationService(networkManager, session, Core.Addresses.ProductRegistration);
        productRegistrationChinaService = new ProductRegistrationChinaService(networkManager, Core.Addresses.ProductRegistrationChina);
        rewardsService = new UserRewardsService(networkManager, session, kivoidService, configurationManager);
        networkServiceUtils = new NetworkServiceUtils(networkManager, configurationManager);
        // Qualified because inside the namespace Kivo the bare name means the namespace
        // Kivo.ProximityService, not the class in it.
        proximityService = new ProximityService.ProximityService(networkManager, session, configurationManager, Core.Addresses.Proximity);
        avatarInventoryService = new AvatarInventoryService(networkManager, session, Core.Addresses.AvatarInventory);
        videoService = new KivoVideoService(networkManager, configurationManager);

        // Chooses the current locale from the saved setting, the configuration or the device.
        // Until then CurrentLocale is the default value with an empty FullLocale, so the
        // constructors above can't rely on it, and UpdateConfigurations must come later.
        GetComponent<LocalizationManager>()!.Init(resourcesManager, nativeAPI, settingsStorage);

        // Set only when every service is in place, since OnFirstUpdate takes it as leave to use
        // configurationManager.
        isBuilt = true;
        if (hasStarted)
            configurationManager.UpdateConfigurations();
    }

    /// <summary>Real services can't hand their redirect to a tab of this machine, but to a port of it.</summary>
    private IKivoIDService GetKivoIdService()
    {
        var parts = new AccountParts(
            networkManager, session, profileService, configurationManager, Settings.kivoidSettings, authenticationProvider, trackingService, Core, resourcesManager.ServicesConfiguration);
        // The "or" belongs to the pattern: addresses from a file are enough by themselves, and so
        // is either editor platform. A built app with addresses from a file thus gets the editor's
        // login too.
        return Core.Addresses.AreFromFile || World.Platform.Name is PlatformNames.WindowsEditor or PlatformNames.MacEditor
            ? new EditorKivoIDService(parts, asyncProcessor, Settings.editorLoginSettings)
            : new NativeKivoIDService(parts, asyncProcessor);
    }

    private DialogPanel MakeDialogPanel()
    {
        var panel = UiPrefabs.Make<DialogPanel>(Settings.uiPrefabs.dialogPanel);
        // Without this a change of scene would destroy the panel, and the next read of DialogPanel
        // would make another.
        panel.Object.KeepAcrossScenes();
        return panel;
    }

    /// <summary>On an object that is named after it: native plugins send their messages to that name.</summary>
    private static T MakeKept<T>()
        where T : Component, new() => new KeptComponent<T>(typeof(T).Name).Get();
}
