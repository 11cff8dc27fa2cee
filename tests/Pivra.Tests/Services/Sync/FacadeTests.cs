using Engine.Platform;
using Engine.Ui.Building;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

public class FacadeTests : AccountTest
{
    private readonly List<string> heard = [];

    private static KivoIntegrationHandler Facade => KivoIntegrationHandler.Instance;

    [Fact]
    public void EachHandlerIsCalledOnce_WheneverItComes()
    {
        KivoIntegrationHandler.OnInitializationComplete += facade => heard.Add($"early {facade.OfflineMode}");
        KivoIntegrationHandler.OnPreInitializationComplete += _ => heard.Add("ready");
        var hidden = World.CreateObject("Online only").AddComponent<HideIfOffline>().Object;
        Start();
        Assert.False(KivoIntegrationHandler.IsInitialized);

        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(true, "app", "en-US");
        KivoIntegrationHandler.OnInitializationComplete += _ => heard.Add("late");
        Facade.ConfigureHandler(false, "app", "en-US");

        Assert.Equal(["ready", "early True", "late"], heard);
        Assert.Equal((false, false), (Facade.OfflineMode, hidden.ActiveSelf));
    }

    [Theory]
    [InlineData("contentpromotion", ContentType.Video, 420, "https://content.pivra.example/api/v1/contentpromotion/video/kivo-pivra/androidphone/14?languageVersion=da-dk")]
    [InlineData("contentpromotion", ContentType.Video, 0, "https://content.pivra.example/api/v1/contentpromotion/video/kivo-pivra/androidtablet/14?languageVersion=da-dk")]
    [InlineData("connectionsupport", ContentType.Application, 420, "https://www.pivra.example/da-dk/help/connection")]
    [InlineData("quorletservice", ContentType.Application, 420, Hosts.Search)]
    [InlineData("MediaPlayer", ContentType.Video, 420, "")]
    [MayLog("KivoIntegrationEndPointHandler")]
    public void AnEndpointIsGivenInTheAppsLanguage(string key, ContentType type, float dpi, string address)
    {
        World.Platform = World.Platform with { SystemLanguage = new("de-DE"), Screen = new Screen(1080, 1920, dpi) };
        StartFacade();

        Assert.Equal(address, Facade.GetEndPointURL(key, "da-DK", type));
    }

    [Fact]
    public void TheEndpointsFollowTheConfiguration()
    {
        StartFacade();
        var moved = global::StandIns.Services.Core.ConfigurationService.Document("fr-FR");
        moved["configuration"]!["endpoints"]!["blockhelp"] = "https://Help.test/FR-fr/Blocks";

        Facade.ConfigurationLoaded(new(moved.ToJsonString()));

        Assert.Equal("https://help.test/sv-se/blocks", Facade.GetEndPointURL(EndPointIdentifiers.BlockHelp, "sv-SE", ContentType.Application));
    }

    [Fact]
    public void ACultureGetsTheClosestLocale()
    {
        StartFacade();

        Assert.Equal(["pt_BR", "de_DE", "zh_hans_CN", "en_US"], new[] { "PT-br", "de-AT", "zh-TW", "sw-KE" }.Select(culture => Facade.GetClosestLocale(culture).FullLocale));
        Assert.Throws<ArgumentException>(() => Facade.SetLocale("en"));
    }

    [Theory]
    [InlineData(false, true, "passed")]
    [InlineData(false, false, "failed")]
    [InlineData(true, true, "")]
    public void TheGateCallsBack_UnlessTheAppIsOffline(bool isOffline, bool isRight, string told)
    {
        StartFacade(isOffline);

        Facade.ShowParentalGate(() => heard.Add("passed"), () => heard.Add("failed"));
        AnswerGate(isRight);
        World.StepSeconds(1.1);

        Assert.Equal(told, string.Concat(heard));
    }

    [Fact]
    public void ACallbackThatThrowsIsNotCalledAgain()
    {
        StartFacade();
        Facade.GetFriends(reply => heard.Add($"{reply.Successful}"));

        Facade.GetAvatar(LogIn().Id, reply =>
        {
            heard.Add($"{reply.Successful}");
            throw new InvalidOperationException("Oops");
        });

        Assert.Equal(["False", "True"], heard);
        Assert.Contains("Oops", Assert.Single(World.Log.Errors).Text);
        World.Log.ClearErrors();
    }

    [Fact]
    public void NoStateYetIsNotTheSameAsAFailedDownload()
    {
        StartFacade();
        LogIn();
        var replies = new List<AppStateDownloadResponse>();
        Facade.PushAppState("""{"a":1}""", "Progress", numOfRetries: 0);
        World.Step(2);

        Pull("Progress");
        Pull("Unknown");
        Pull("Progress", Fault.Instead(_ => new(200, "{}")));
        Pull("Progress", Fault.Status(500));
        Pull("Progress", Fault.Nonsense);
        Pull("Progress", Fault.LateAnswer(TimeSpan.FromSeconds(1)));
        Await(Id.Logout());
        World.StepSeconds(2);

        Assert.Equal([new("""{"a":1}""", true), new("", true), new("", true), new(null, false), new(null, false), new(null, false)], replies);
        Assert.Equal("""{"experience":"pivra","stateType":"progress","content":{"a":1}}""", Calls(Hosts.AppState)[0].BodyText);

        void Pull(string name, Fault? fault = null)
        {
            if (fault is not null)
                Server.Faults.Add(Hosts.AppState, fault, times: 1);
            Facade.PullAppState(replies.Add, name);
            World.Step(2);
        }
    }

    [Theory]
    [InlineData(0, false, 1)]
    [InlineData(2, false, 3)]
    [InlineData(9, false, 4)]
    [InlineData(9, true, 1)]
    public void AnUploadIsTriedAgainWhileItsUserStays(int failures, bool userLeaves, int requests)
    {
        StartFacade();
        LogIn();
        Server.Faults.Add(Hosts.AppState, Fault.Status(500), failures);
        Server.Faults.Add(Hosts.CodeProjects, Fault.Unreachable, failures);
        Server.Faults.Add(Hosts.CodeProjects, Fault.Status(200));

        Facade.PushAppState("{}", "Progress", numOfRetries: 3);
        Facade.UpdatePermissions("1", ["bo"], null, numOfRetries: 3);
        if (userLeaves)
            Await(Id.Logout());
        World.Step(20);

        Assert.Equal((requests, requests), (Calls(Hosts.AppState).Count, Calls(Hosts.CodeProjects).Count));
    }

    private void StartFacade(bool isOffline = false)
    {
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(isOffline, "kivo-pivra", "en-US");
        StartWithHands();
    }
}
