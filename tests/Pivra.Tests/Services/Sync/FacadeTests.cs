using Cardboard;
using Engine.Input;
using Engine.Platform;
using Engine.Ui.Building;
using Kivo.Core.Promises;
using Kivo.Sync;
using Newtonsoft.Json.Linq;
using StandIns.Services;

namespace Pivra.Tests.Services.Sync;

public class FacadeTests : AccountTest
{
    private readonly List<string> heard = [];
    private readonly Cloud cloud = new();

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

    [Theory]
    [InlineData("https://maker.test/a", "desktop")]
    [InlineData("https://www.pivra.example/en-us/help/connection", "Connecting your hub")]
    [InlineData("file:///etc/passwd", "")]
    public void ALinkOpensBehindTheGate_IfItIsAWebPage(string address, string shown)
    {
        StartFacade();
        World.Browser.Opening += _ => heard.Add("desktop");
        var label = World.Canvas("Canvas", 0).Text("Link", $"<link=\"{address}\">Read more</link>", Letters.Body.Rich.Centered).TakingHits();
        label.With<LinkControllerWithParentalGate>();
        World.Step();

        World.Tap(label);
        Assert.Empty(heard);
        AnswerGate(rightly: true);
        World.StepSeconds(1.1);

        Assert.Equal(shown, string.Concat(heard) + Tab.Page?.Heading);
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
        var replies = new List<AppStateDownloadResponse>();
        for (var i = 0; i < 4; i++)
            Facade.PullAppState(replies.Add, "Progress");

        cloud.Downloads[0].Resolve(new AppStateModel { Content = new JObject { ["content"] = "{}" } });
        cloud.Downloads[1].Resolve(null);
        cloud.Downloads[2].Reject(new IOException());
        Await(Id.Logout());
        cloud.Downloads[3].Resolve(null);

        Assert.Equal([new("{}", true), new("", true), new(null, false), new(null, false)], replies);
    }

    [Theory]
    [InlineData("works", 1)]
    [InlineData("fails", 4)]
    [InlineData("throws", 4)]
    [InlineData("user leaves", 1)]
    public void AnUploadIsTriedAgainWhileItsUserStays(string outcome, int requests)
    {
        StartFacade();

        Facade.PushAppState("{}", "Progress", numOfRetries: 3);
        if (outcome == "user leaves")
            Await(Id.Logout());
        while (cloud.Uploads.Find(upload => !upload.IsDone) is { } open)
        {
            if (outcome == "throws")
                open.Reject(new IOException());
            else
                open.Resolve(outcome == "works");
        }

        Assert.Equal(requests, cloud.Uploads.Count);
    }

    [Fact]
    public void WhatWasSharedIsListedForTwoWeeks()
    {
        StartFacade();
        cloud.Projects = [.. new[] { 15, 13 }.Select(days => new ProjectModel { UpdatedAt = (World.Clock.UtcNow.AddDays(-days) - DateTime.UnixEpoch).TotalSeconds })];

        Facade.GetProjectListSharedWithMe(reply => heard.Add($"shared {cloud.Projects.IndexOf(reply.ProjectModels!.Single())}"));
        Facade.GetMyProjectList(reply => heard.Add($"own {reply.ProjectModels!.Count}"));
        Facade.DownloadProject("1", "folder", reply => heard.Add($"download {reply.Successful}"));
        Facade.UploadProjectForSharing("folder", "1", "Cat", "Name", ["bo"], (reply, friends) => heard.Add($"upload {reply.Successful} {friends[0]}"));

        Assert.Equal(["shared 1", "own 2", "download False", "upload False bo"], heard);
    }

    private void StartFacade(bool isOffline = false)
    {
        KivoIntegrationHandler.OnPreInitializationComplete += configure => configure(isOffline, "kivo-pivra", "en-US");
        StartWithHands();
        (Root.appStateService, Root.pivraService) = (cloud, cloud);
    }

    /// <summary>States are answered by the test; of projects it has lists, and fails all else.</summary>
    private sealed class Cloud : IAppStateService, IPivraService
    {
        public List<Promise<bool>> Uploads { get; } = [];

        public List<Promise<AppStateModel?>> Downloads { get; } = [];

        public List<ProjectModel> Projects { get; set; } = [];

        public Promise<bool> UpdateState(string stateName, JObject json) => Added(Uploads, stateName);

        public Promise<AppStateModel?> DownloadState(string stateName) => Added(Downloads, stateName);

        public Promise<ProjectsListModel?> GetMyProjectList() => Promise<ProjectsListModel?>.Resolved(new(Projects));

        public Promise<ProjectsListModel?> GetProjectsSharedWithMe() => GetMyProjectList();

        public Promise<ProjectModel?> UploadFolderAsBSTFile(string folderPath, string category, string buildName, string ID, string projectName) => throw new IOException();

        public Promise<ProjectModel?> UpdateProjectWithFolder(string folderPath, string category, string buildName, string projectCodeId, bool updateOriginalFileName, string projectName) =>
            throw new IOException();

        public Promise<bool> DeleteProject(string projectID) => throw new IOException();

        public Promise<string> DownloadProject(string projectCodeID, string archiveSavePath) => Promise<string>.Resolved("");

        public Promise<bool> UpdatePermissions(string projectCodeID, IReadOnlyList<string>? friendsToAdd, IReadOnlyList<string>? friendsToRemove) => throw new IOException();

        private static Promise<T> Added<T>(List<Promise<T>> promises, string stateName)
        {
            Assert.Equal("progress", stateName);
            promises.Add(new());
            return promises[^1];
        }
    }
}
