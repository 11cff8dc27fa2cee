using Engine.Objects;
using StandIns.Services.Accounts;
using StandIns.Services.Browser;
using StandIns.Services.Core;
using StandIns.Services.Native;
using StandIns.Services.Server;
using StandIns.Services.Social;
using StandIns.Services.Sync;

namespace StandIns.Services;

/// <summary>
/// The online services, for those without real ones: they answer for all hosts under ".example", in this process. With
/// them come the native classes that the app's services layer calls.
/// </summary>
public sealed class SimulatedServices
{
    /// <param name="folder">Where they keep their state. Apps that are given the same one meet the same services.</param>
    /// <param name="answers">Off beside real services, which no simulated one may mix with.</param>
    public SimulatedServices(World app, string folder, Phone phone, bool answers = true)
    {
        Server = new ServiceServer(new SharedState(folder), app.Clock);
        Native = new NativeHelpers(app, phone);
        Accounts = new AccountBook(Server);
        Tab = new BrowserTab(app, Server, Accounts);

        WebSite.Serve(Server);
        ConfigurationService.Serve(Server);
        AccountDocuments.Serve(Server);
        TrackingService.Serve(Server);
        PromotedVideos.Serve(Server);
        new AccountService(Server).Serve();
        new DeviceLogins(Server).Serve();
        new AvatarService(Server, Accounts).Serve();
        new FriendsService(Server, Accounts).Serve();
        new ProximityService(Server, Accounts).Serve();
        new RewardsService(Server).Serve();
        new RegistrationService(Server).Serve();
        new GalleryService(Server).Serve();
        new UserVideoService(Server).Serve();
        new HighscoreService(Server).Serve();
        new LikeService(Server).Serve();
        new AppStateService(Server).Serve();
        new CodeProjectService(Server, Accounts).Serve();

        if (!answers)
            return;

        app.Web.StandInForDomain("example", Server.Answer);
        app.Browser.StandInForDomain("example", Tab.Show);
    }

    public ServiceServer Server { get; }

    public NativeHelpers Native { get; }

    public AccountBook Accounts { get; }

    public BrowserTab Tab { get; }
}
