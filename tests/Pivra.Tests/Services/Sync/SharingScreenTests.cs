using Engine.Input;
using Engine.Objects;
using Halix;
using Kivo;
using Pivra.Services.Sync;
using StandIns.Services;
using StandIns.Services.Browser;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

/// <summary>Ada, Bo and Cy are friends, and take turns in one lobby.</summary>
public class SharingScreenTests : WholeAppTest
{
    private readonly Dictionary<string, string> ids;

    public SharingScreenTests()
    {
        ids = new[] { "Ada", "Bo", "Cy" }.ToDictionary(name => name, name => Whole.Services.Accounts.Add(name).Id);
        SkipIntroductions();
        Whole.ToLobby();
    }

    private static SynchronisationController Sync => SynchronisationController.Instance;

    private static UIFriendsListPanel Panel => UIManager.Instance.Get<UIFriendsListPanel>()!;

    private InboxMenu Inbox => World.FindComponent<InboxMenu>()!;

    private string? Badge => Inbox.CounterText.Object.ActiveInHierarchy ? Inbox.CounterText.Text : null;

    private List<InboxItemFriend> Groups => World.FindComponents<InboxItemFriend>(withInactive: true);

    private string Waiting => string.Join(' ', Groups.Select(group => $"{group.NickName.Text}:{group.Items.Count}").Order());

    private static SorelProjectFolder NewProject() => FreePlayUtility.CreateProjectDuplicate(FreePlayUtility.GetCreativeCanvasEmptyProject()!, true, "", copyThumbnail: false);

    [Fact]
    public void AProjectGoesUpWhenItIsLeft_AndLaterRunsMoveTheLobbysBar()
    {
        LogIn("Ada");
        var project = NewProject();
        Whole.Open(new CodeCanvasSceneInfo(project.FolderPath, FreePlayUtility.GetProjectTemplateActivity(project)!), ELoadingPanelType.CreativeCanvas);

        Whole.Leave();
        World.StepSeconds(1);
        var list = KivoRoot.Instance!.pivraService.GetMyProjectList();
        Whole.Until(() => list.IsDone);
        Assert.Equal(FreePlayUtility.GetProjectID(project), list.GetResult()!.data!.Single().ID);

        var bar = UIManager.Instance.Get<LobbyLoadingBar>()!;
        Whole.Services.Server.Faults.Add("code/list", Fault.Slow(TimeSpan.FromSeconds(2)));
        World.RaiseFocus(false);
        World.StepSeconds(1);
        Assert.Equal(0.75, bar.LoadingBar.Fill.Width / bar.LoadingBar.FillBackground.Width, precision: 2);
        World.StepSeconds(2);
        Assert.False(bar.Object.ActiveSelf);
    }

    [Fact]
    public void OnlyTheFirstRunRenewsTheCreativeCanvassPalettes()
    {
        var project = NewProject();
        var shipped = project.LoadText("palette.json", isRequired: true);

        var afterRuns = new[] { "Ada", "Ada" }.Select(name =>
        {
            project.SaveText("palette.json", shipped + " ");
            LogIn(name);
            return project.LoadText("palette.json", isRequired: true);
        });

        Assert.Equal([shipped, shipped + " "], afterRuns.ToList());
    }

    [Fact]
    public void ThePanelSendsToThoseWhoAreTicked()
    {
        OpenPanel(NewProject());
        Assert.Equal((true, false), (Panel.NotLoggedInPage.ActiveSelf, Panel.AcceptButton.Object.ActiveSelf));
        LogIn("Ada");
        var rows = World.FindComponents<FriendListItem>();
        Assert.False(Panel.AcceptButton.Interactable);

        Tap("Share panel/Everybody");
        World.Tap(rows.Single(row => row.UserId == ids["Cy"]));
        Assert.Equal((false, true), (Panel.SelectAllToggle.IsOn, Panel.AcceptButton.Interactable));
        Tap("Share panel/Send");
        Assert.True(UIManager.Instance.Get<LobbyLoadingBar>()!.IsVisible);
        World.StepSeconds(1.5);

        Assert.Equal((true, false), (Panel.IsCollapsed, UIManager.Instance.Get<LobbyLoadingBar>()!.IsVisible));
        Assert.Equal(["Ada:1", ""], new[] { "Bo", "Cy" }.Select(WaitingFor));
    }

    [Fact]
    public void WhoeverLogsInToShareSeesOnlyTheirOwnProjects_AlsoIfOneCantBeReadThen()
    {
        LogIn("Ada");
        var adas = NewProject().FolderPath;
        LogIn("Bo");
        NewProject();
        var refused = NewProject().PathWithinFolder(SorelProjectFolder.PivraProjectMetaDataFileName);
        KivoRoot.Instance!.kivoidService.Logout().Done();
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        World.StepSeconds(2);
        Tap("Project/Edit");
        Tap("Keys/Share");

        using (File.Open(refused, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            LogIn("Ada");
        Sync.Synchronise();
        World.StepSeconds(2);

        Assert.Equal(adas, World.FindComponents<UIProjectActivityButton>().Single().ProjectFolder.FolderPath);
        Assert.True(Panel.IsCollapsed);
    }

    [Fact]
    public void AnOpenGridFollowsWhatOtherDevicesHaveDone_OnceNoTileIsEdited()
    {
        LogIn("Ada");
        var (renamed, deleted) = (NewProject(), NewProject());
        renamed.SetName("Old");
        deleted.SetName("Gone");
        Sync.AutoSynchronisationEnabled = false;
        Synchronise();

        Whole.SwitchTo(2);
        SkipIntroductions();
        Whole.ToLobby();
        LogIn("Ada");
        Synchronise();
        foreach (var project in FreePlayUtility.GetUserProjects())
        {
            if (project.MetaData!.name == "Gone")
                FreePlayUtility.DeleteActivity(project, deleteRemotely: true);
            else
                project.SetName("New");
        }

        NewProject().SetName("Added");
        Synchronise();

        Whole.SwitchTo(1);
        Whole.ToLobby();
        UIManager.Instance.Show<UICreativeCanvasPanel>();
        World.StepSeconds(2);
        Tap("Project/Edit");
        Synchronise();
        Assert.Equal("Gone Old", Names());
        Tap("Lobby back button/Back");

        Assert.Equal("Added New", Names());
    }

    [Theory]
    [InlineData("code/upload")]
    [InlineData("/permissions")]
    public void WhatCouldntBeSentDoesntLookSent(string address)
    {
        LogIn("Ada");
        OpenPanel(NewProject());
        Tap("Share panel/Everybody");
        Whole.Services.Server.Faults.Add(address, new(async (call, _) =>
        {
            await call.Delay(TimeSpan.FromSeconds(2));
            throw new HttpRequestException();
        }), times: address == "/permissions" ? 4 : 1);

        Tap("Share panel/Send");
        World.StepSeconds(1);
        Assert.False(Panel.AcceptButton.Interactable);
        Whole.Until(() => Panel.AcceptButton.Interactable);
        Assert.Equal("It wasn’t sent. Try again!", UIManager.Instance.Get<LobbyLoadingBar>()!.LoadingBar.ContentText!.Text);
        Assert.Equal((false, true), (Panel.IsCollapsed, Panel.SelectAllToggle.IsOn));

        Tap("Share panel/Send");
        World.StepSeconds(1);
        Assert.True(Panel.IsCollapsed);
        Assert.Equal("Ada:1", WaitingFor("Bo"));
    }

    [Fact]
    [MayLog("The network is unreachable")]
    public void WithoutANetworkTheBarSaysSo_WhateverTheChildAsksFor()
    {
        SendToAda("Bo");
        LogIn("Ada");
        Whole.Services.Server.Switches.NoNetwork = true;

        foreach (var ask in new Action[] { () => OpenPanel(NewProject()), Groups[0].Items[0].DownloadButton.OnClicked, World.FindComponent<SettingsMenu>()!.ManualSync })
        {
            ask();
            World.StepSeconds(2);
            var bar = UIManager.Instance.Get<LobbyLoadingBar>()!;
            Assert.Equal((true, "Is the internet working?"), (bar.IsVisible, bar.LoadingBar.ContentText!.Text));
            World.StepSeconds(4);
            Assert.False(bar.IsVisible);
        }

        World.Log.ClearErrors();
    }

    [Theory]
    [InlineData("Close", "")]
    [InlineData("Go on", "Ada:1")]
    public void AProjectWithARecordingIsSentOnlyAfterAWarning(string answer, string waiting)
    {
        var project = NewProject();
        project.SaveBinaryData("RecordedAudio/1/audioSamples.bytes", [1]);
        LogIn("Ada");
        OpenPanel(project);

        Tap("Share panel/Everybody");
        Tap("Share panel/Send");
        Tap("Share warning/" + answer);

        Assert.Equal(waiting, WaitingFor("Bo"));
    }

    [Fact]
    public void TheBackButtonClosesThePanel_AndWorksAfterwards()
    {
        var back = World.FindComponent<LobbyBackButton>(withInactive: true)!;
        OpenPanel(NewProject());

        back.OnClicked();
        World.StepSeconds(0.5);

        Assert.Equal((true, true), (Panel.IsCollapsed, back.Interactable));
    }

    [Fact]
    public void TakingInstallsOneCopy_AndRefusingAsksFirst()
    {
        SendToAda("Bo", "Bo");
        var before = FreePlayUtility.GetUserProjects().Count;
        LogIn("Ada");
        Assert.Equal("2", Badge);
        Tap("Tabs/Secondary");
        Tap("Inbox/Head");
        Assert.Null(World.FindComponent<InboxItemProject>());
        Tap("Inbox/Head");
        var (taken, refused) = (Groups[0].Items[0], Groups[0].Items[1]);
        Whole.Services.Server.Faults.Add("/download", Fault.LateAnswer(TimeSpan.FromSeconds(1)));

        taken.DownloadButton.OnClicked();
        taken.DownloadButton.OnClicked();
        World.StepSeconds(3);
        Assert.Equal((before + 1, "1"), (FreePlayUtility.GetUserProjects().Count, Badge));
        Assert.NotNull(World.FindComponent<LobbyParcel>());

        Tap("Inbox/Refuse");
        Tap("Inbox/Throw away");
        Assert.DoesNotContain(refused.ProjectId, Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList());
        World.StepSeconds(1);
        Tap("Inbox/Throw away");
        Assert.Equal(("", "0"), (Waiting, Badge));
        World.StepSeconds(InboxMenu.RefreshIntervalInSeconds);
        Assert.Equal(("", null), (Waiting, Badge));

        LogIn("Bo");
        Assert.Null(World.FindComponent<LobbyParcel>());
    }

    [Fact]
    public void AParcelThatWontOpenSaysSo_AndStays()
    {
        SendToAda("Bo");
        LogIn("Ada");
        Tap("Tabs/Secondary");
        Whole.Services.Server.Faults.Add("/download", Fault.Instead(_ => Answers.Json(new { data = new { originalFileName = "1.bst", file = new { data = "" } } })));

        Tap("Inbox/Take");

        var bar = UIManager.Instance.Get<LobbyLoadingBar>()!;
        Assert.Equal((true, "This parcel won’t open."), (bar.IsVisible, bar.LoadingBar.ContentText!.Text));
        Assert.Equal((true, "1"), (Groups[0].Items[0].DownloadButton.Interactable, Badge));
    }

    [Fact]
    public void TheInboxFollowsWhatIsShared()
    {
        SendToAda("Bo", "Cy");
        LogIn("Ada");
        var first = Groups.Single(group => group.UserId == ids["Bo"]).Items[0];
        Whole.Services.Server.Faults.Add("shared-with-me", Offers(("a", "Bo", 13), ("old", "Bo", 15), ("b", "Cy", 0), ("stranger", "Ada", 0)));

        Refresh();
        Assert.Equal(("Bo:1 Cy:1", "2", false), (Waiting, Badge, first.IsAlive()));
        Assert.All(Groups, group => Assert.Equal("models/walker", group.Items[0].ModelImage.ShownBundle));

        KivoRoot.Instance!.friendsListService.RemoveFriend(ids["Cy"]).Done();
        World.Step(3);
        Refresh();
        Assert.Equal("Bo:1", Waiting);

        Whole.Services.Server.Faults.Add(Hosts.Friends, Fault.Unreachable);
        Refresh();
        Assert.Equal("Bo:1", Waiting);

        KivoRoot.Instance.kivoidService.Logout().Done();
        World.Step();
        Assert.Equal(("", null, true), (Waiting, Badge, Inbox.NotLoggedInPage.ActiveSelf));
    }

    private Fault Offers(params (string Id, string From, int DaysAgo)[] offers) => Fault.Instead(_ => Answers.Json(new
    {
        data = offers.Select(offer => new
        {
            appGeneratedId = offer.Id,
            userId = ids[offer.From],
            buildName = "Submarine",
            updatedAt = (World.Clock.UtcNow.AddDays(-offer.DaysAgo) - DateTime.UnixEpoch).TotalSeconds,
        }),
    }));

    private static void SkipIntroductions()
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
    }

    private void Synchronise()
    {
        Sync.Synchronise();
        Whole.Until(() => !Sync.IsBusy);
        World.StepSeconds(1);
    }

    private string Names() => string.Join(' ', World.FindComponents<UIProjectActivityButton>().Select(tile => tile.NameTag.Label.Text).Order());

    private void Refresh()
    {
        Inbox.PullFromBackend();
        World.Step(8);
    }

    private void Tap(string name)
    {
        World.Tap(name);
        World.StepSeconds(0.6);
    }

    private void OpenPanel(SorelProjectFolder project)
    {
        Panel.ProgramToShare = project;
        Panel.Expand();
        World.StepSeconds(0.5);
    }

    private void LogIn(string name)
    {
        var login = KivoRoot.Instance!.kivoidService.Login(adult: true);
        var page = Assert.IsType<LoginPage>(Whole.Services.Tab.Page);
        page.Choose(page.Accounts.Single(account => account.Name == name));
        Whole.Until(() => login.IsDone && !Sync.IsBusy);
        World.StepSeconds(1);
    }

    private string WaitingFor(string name)
    {
        LogIn(name);
        return Waiting;
    }

    private void SendToAda(params string[] friends)
    {
        foreach (var friend in friends)
        {
            LogIn(friend);
            Sync.PivraProjectSharingController.ShareProject(NewProject(), [ids["Ada"]]);
            World.Step(10);
        }
    }
}
