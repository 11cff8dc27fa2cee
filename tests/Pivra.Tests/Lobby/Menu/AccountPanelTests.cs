using Engine.Objects;
using Halix;
using Kivo;
using Kivo.Accounts;
using Pivra.Services.Sync;
using Pivra.Tests.Services;
using StandIns.Services.Browser;
using StandIns.Services.Server;

namespace Pivra.Tests.Lobby.Menu;

public sealed class AccountPanelTests : MenuTest
{
    private static KivoIntegrationServicePanel Panel => UIManager.Instance.Get<KivoIntegrationServicePanel>()!;

    [Fact]
    public void A_login_leads_through_the_gate_closes_the_panel_and_shows_everywhere()
    {
        ToLobby();
        var page = World.Make(() => World.PanelCanvas("Elsewhere", order: -5).NotLoggedInPage("Test"));
        var elsewhere = page.GetComponent<ContextualLoginButton>()!.LogInButton.Object;
        var manualSync = World.FindComponent<SettingsMenu>()!.ManualSyncBtn;
        var mark = World.FindComponent<LobbyLoginButton>()!.LoggedInMark;
        Tap("Corner/Account");
        PassGate("Account panel/Log in", rightly: false);
        Assert.Null(Whole.Services.Tab.Page);
        Assert.Equal((true, false, false), (elsewhere.ActiveSelf, manualSync.Interactable, mark.ActiveSelf));

        LogIn("Ada");
        Assert.Equal((false, true, true), (elsewhere.ActiveSelf, manualSync.Interactable, mark.ActiveSelf));

        Tap("Corner/Account");
        Assert.Equal("Ada", Panel.NickNameText.Text);
        var avatar = Panel.AvatarImage.Sprite;
        Panel.UpdateAvatar(new AvatarDownloadResponse(null, Successful: false));
        Assert.Same(avatar, Panel.AvatarImage.Sprite);

        Tap("Log out");
        Whole.Until(() => elsewhere.ActiveSelf);
        Assert.True(Panel.IsVisible && Panel.LogInButton.Object.ActiveSelf && !Panel.NickNameText.Object.ActiveSelf);
    }

    [Fact]
    public void A_logout_first_sends_what_has_not_left_yet()
    {
        ToLobby();
        Tap("Corner/Account");
        LogIn("Ada");
        Whole.Until(() => !SynchronisationController.Instance.IsBusy);
        var isSent = false;
        Whole.Services.Server.Called += call => isSent |= call is { Verb: "POST", BodyText: var text } && text.Contains("refused parcel", StringComparison.Ordinal);

        SynchronisationController.Instance.PivraSharingIgnoreListSynchroniser.AddToIgnoreList("refused parcel");
        Tap("Corner/Account", "Log out");
        Whole.Until(() => Panel.LogInButton.Object.ActiveSelf);

        Assert.True(isSent);
    }

    [Fact]
    public void Who_has_no_face_yet_never_gets_that_of_the_user_before()
    {
        ToLobby();
        Tap("Corner/Account");
        var nobody = Panel.AvatarImage.Sprite;
        LogIn("Ada");
        Tap("Corner/Account");
        Assert.NotSame(nobody, Panel.AvatarImage.Sprite);

        Tap("Log out");
        Whole.Until(() => Panel.LogInButton.Object.ActiveSelf);
        Whole.Services.Server.Faults.Add("avatars", Fault.Nonsense);
        LogIn("Ben");
        Tap("Corner/Account");
        Assert.Equal(("Ben", nobody), (Panel.NickNameText.Text, Panel.AvatarImage.Sprite));
    }

    [Fact]
    public void The_lobby_gets_its_input_back_only_when_the_panel_closes_and_a_closed_login_page_is_no_error()
    {
        ToLobby();
        Tap("Corner/Account");
        PassGate("Register", rightly: true);
        Whole.Services.Tab.Close();
        Settle();
        Assert.False(LobbyCameraController.Instance.IsClickEnabled);

        Tap("Account panel/Close");
        Assert.True(LobbyCameraController.InputEnabled);
    }

    [Fact]
    public void A_failed_login_says_so_where_it_began_and_only_until_one_succeeds()
    {
        ToLobby();
        var page = World.Make(() => World.PanelCanvas("Elsewhere", order: -5).NotLoggedInPage("Test"));
        page.GetComponent<ContextualLoginButton>()!.Login();
        Whole.Services.Tab.Close();
        Tap("Corner/Account");
        Panel.Login();
        Whole.Services.Tab.Close();
        Settle();
        const string failed = "That didn’t work, so nobody is logged in. You can try again.";
        Assert.Equal((failed, failed), (page.MessageText.Text, Panel.Invitation.Text));

        LogIn("Ada");
        Tap("Corner/Account");
        Tap("Log out");
        Settle();
        Assert.Equal("With an account you can keep your projects safe and send them to your friends.", Panel.Invitation.Text);
        Assert.Equal("Log in with a grown-up to swap projects with your friends.", page.MessageText.Text);
    }

    [Fact]
    public void A_login_that_ends_by_itself_is_told_of_wherever_one_can_log_in()
    {
        ToLobby();
        var page = World.Make(() => World.PanelCanvas("Elsewhere", order: -5).NotLoggedInPage("Test"));
        Tap("Corner/Account");
        LogIn("Ada");
        KivoRoot.Instance!.session.SetAuthData(new AuthenticationModel(null, "expired", RefreshToken: null, 1, "Bearer"));

        KivoRoot.Instance.profileService.Download().Catch(_ => { }).Done();
        Tap("Corner/Account");

        const string ended = "Your login has ended. Please log in again.";
        Assert.Equal((ended, ended), (page.MessageText.Text, Panel.Invitation.Text));
    }

    [Fact]
    public void A_start_without_a_network_is_told_of_wherever_one_can_log_in()
    {
        ToLobby();
        Tap("Corner/Account");
        LogIn("Ada");
        Whole.Services.Server.Switches.NoNetwork = true;
        Whole.Restart();
        ToLobby();
        var page = World.Make(() => World.PanelCanvas("Elsewhere", order: -5).NotLoggedInPage("Test"));
        Tap("Corner/Account");

        const string outOfReach = "The online services can’t be reached right now. Please try again later.";
        Assert.Equal((outOfReach, outOfReach), (page.MessageText.Text, Panel.Invitation.Text));
    }

    private void LogIn(string name)
    {
        PassGate("Account panel/Log in", rightly: true);
        ((LoginPage)Whole.Services.Tab.Page!).Create(name, true);
        Whole.Until(() => !Panel.IsVisible);
        Settle();
    }

    private void PassGate(string button, bool rightly)
    {
        Tap(button);
        World.AnswerGate(rightly);
        World.StepSeconds(2.5);
    }
}
