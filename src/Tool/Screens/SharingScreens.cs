/*
 * Plays through sharing between friends against the simulated server: logging in, sending a
 * project, and finding parcels in the inbox. Each screen is a name and a row of steps, which
 * InLobby runs in order once the app has reached the lobby. Steps such as LogIn, MeetFriends and
 * GetParcels prepare the accounts, and later ones open a panel or provoke a failure. Their order
 * matters, because each works on the login, server switches and panels that the earlier ones left.
 */
using Desktop;
using Engine.Input;
using Halix;
using Kivo;
using Pivra.Services.Sync;
using StandIns.Services.Browser;
using StandIns.Services.Server;

namespace Tool.Screens;

/// <summary>Sending projects to friends and getting theirs, in the whole app.</summary>
internal static class SharingScreens
{
    public static IEnumerable<ListedScreen> All { get; } =
    [
        InLobby("share-logged-out", OpenSharePanel),
        InLobby("share-no-friends", app => LogIn(app, "Ada"), OpenSharePanel),
        InLobby("share-no-network", app => LogIn(app, "Ada"), app => app.Services.Server.Switches.NoNetwork = true, OpenSharePanel),
        InLobby("share-friends", MeetFriends, OpenSharePanel, app => app.World.FindComponents<FriendListItem>()[1].Toggle.IsOn = true),
        InLobby("share-not-sent", MeetFriends, OpenSharePanel, FailToSend),
        InLobby("share-warning", _ => UIManager.Instance.Show<ShareWarningPanel>()),
        InLobby("share-sync-warning", _ => UIManager.Instance.Show<SyncWarningPanel>()),
        InLobby("share-bar", ShowBar),
        InLobby("inbox-logged-out", OpenInbox),
        InLobby("inbox-empty", app => LogIn(app, "Ada"), OpenInbox),
        InLobby("inbox-parcels", GetParcels, OpenInbox, app => app.World.FindComponent<InboxItemProject>()!.RejectButton.OnClicked()),
        InLobby("inbox-not-unpacked", GetParcels, OpenInbox, TakeBroken),
        InLobby("inbox-lobby-parcel", GetParcels, OpenInbox, TakeOne),
    ];

    /// <summary>
    /// Each read makes another copy of the empty project, so no two parcels share one.
    /// </summary>
    private static SorelProjectFolder NewProject => FreePlayUtility.CreateProjectDuplicate(FreePlayUtility.GetCreativeCanvasEmptyProject()!, true, "", copyThumbnail: false);

    private static ListedScreen InLobby(string name, params Action<HeadlessApp>[] steps) => new(name, stage =>
    {
        var app = stage.Whole;
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        app.ToLobby();
        // The pause after each step, the last included, gives panels time to move before the next
        // step uses them.
        foreach (var step in steps)
        {
            step(app);
            app.World.StepSeconds(0.6);
        }
    });

    private static void LogIn(HeadlessApp app, string name)
    {
        var login = KivoRoot.Instance!.kivoidService.Login(adult: true);
        var page = (LoginPage)app.Services.Tab.Page!;
        // An account that exists is chosen rather than made again. This lets GetParcels log in as
        // Bo twice and come back to the Ada it added first.
        if (page.Accounts.FirstOrDefault(account => account.Name == name) is { } known)
            page.Choose(known);
        else
            page.Create(name, true);
        // The login sets off a synchronisation, so both have to be over before a step goes on.
        app.Until(() => login.IsDone && !SynchronisationController.Instance.IsBusy);
    }

    private static void MeetFriends(HeadlessApp app)
    {
        // The friends must have accounts before Ada logs in. One long name shows how the list
        // copes with it.
        foreach (var name in new[] { "Bo", "Cleo", "Maximiliane-Sophie", "Enzo", "Fay", "Gus" })
            app.Services.Accounts.Add(name);
        LogIn(app, "Ada");
    }

    private static void GetParcels(HeadlessApp app)
    {
        // Ada comes first because her id is needed to address the parcels.
        var ada = app.Services.Accounts.Add("Ada");
        // Two parcels from Bo and one from Cleo make three, each sent while its sender is logged
        // in.
        foreach (var friend in new[] { "Bo", "Bo", "Cleo" })
        {
            LogIn(app, friend);
            SynchronisationController.Instance.PivraProjectSharingController.ShareProject(NewProject, [ada.Id]);
            // Sending is not waited for by a condition, so ten steps are left for it before the
            // next login.
            app.World.Step(10);
        }

        LogIn(app, "Ada");
    }

    private static void OpenSharePanel(HeadlessApp app)
    {
        var panel = UIManager.Instance.Get<UIFriendsListPanel>()!;
        // The project is set before the panel expands, so that it has something to share.
        panel.ProgramToShare = NewProject;
        panel.Expand();
    }

    private static void FailToSend(HeadlessApp app)
    {
        app.World.FindComponents<FriendListItem>()[1].Toggle.IsOn = true;
        // The network goes after the login and the choice of a friend, so that it is the sending
        // that fails.
        app.Services.Server.Switches.NoNetwork = true;
        app.World.Tap("Share panel/Send");
        app.World.StepSeconds(1);
    }

    /// <summary>
    /// This is a toggle: a call while the inbox is open closes it, which TakeOne makes use of.
    /// </summary>
    private static void OpenInbox(HeadlessApp app) => UIManager.Instance.Get<UIRightSidePanel>()!.ToggleSecondary();

    private static void TakeBroken(HeadlessApp app)
    {
        // Swaps the server's answer to a download for this one. It has to be in place before the
        // tap that takes the parcel.
        app.Services.Server.Faults.Add("/download", Fault.Instead(_ => Answers.Json(new { data = new { originalFileName = "1.bst", file = new { data = "" } } })));
        app.World.Tap("Inbox/Take");
    }

    private static void TakeOne(HeadlessApp app)
    {
        app.World.Tap("Inbox/Take");
        app.World.StepSeconds(2);
        OpenInbox(app);
        app.World.StepSeconds(0.6);
        // Turns the lobby's camera to the creative canvas button after the inbox has been toggled
        // away.
        LobbyCameraController.Instance.SetCameraPosition(LobbyRoot.Instance.GetModelButton(ModelType.CreativeCanvas)!.Transform.Position);
    }

    private static void ShowBar(HeadlessApp app)
    {
        var bar = UIManager.Instance.Get<LobbyLoadingBar>()!;
        bar.Begin(TextLocaliser.GetLocalisedString("Progress/Synchronizing"));
        // Sets the bar to half at once. No synchronisation is behind it, so nothing here moves it
        // on or ends it.
        bar.LoadingBar.SetProgress(0.5f, immediate: false);
    }
}
