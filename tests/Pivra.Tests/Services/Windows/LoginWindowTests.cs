using Engine.Input;
using Kivo.Core.UI;
using StandIns.Services;
using StandIns.Services.Browser;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Windows;

public sealed class LoginWindowTests : WindowTest
{
    private LoginWindow Window => The<LoginWindow>();

    [Fact]
    public void AUserLogsInEditsTheProfileAndLogsOut_AndTheNextNeverSeesTheirPicture()
    {
        OpenWindow();
        Tap("Register");
        Tap("Log in");
        Assert.Equal(1, LoadingAnimations);
        ((LoginPage)Tab.Page!).Create("Ada", true);
        World.StepSeconds(2);
        Assert.Equal((0, "Ada", true, true), (LoadingAnimations, Window.AvatarName.Text, Window.AvatarImage.Enabled, Shows<FriendsFragment>()));

        Tap("Edit");
        Tap("Open page");
        Assert.Equal((1, false), (LoadingAnimations, The<EditProfilePanel>().CancelButton.Interactable));
        PressInTab();
        World.StepSeconds(2);
        Tap("Edit profile/Cancel");

        Tap("Room/Settings");
        Tap("Log out");
        World.StepSeconds(2);
        Assert.Equal((0, false, true), (LoadingAnimations, Shows<SettingsWindow>(), Window.LoginButton.IsActiveAndEnabled));

        Tap("Back");
        Server.Faults.Add(Hosts.Avatars, Fault.Status(500));
        LogIn("Bo");
        OpenWindow();
        Assert.Equal(("Bo", false), (Window.AvatarName.Text, Window.AvatarImage.Enabled));
    }

    [Fact]
    public void TheSwitchesChooseItsParts()
    {
        var switches = Settings<UiConfiguration>();
        switches.useFriendsListElement = switches.useSettingsElement = false;
        LogIn();
        OpenWindow();
        Tap("Badges tab");

        Assert.Equal((false, false, true), (Shows<FriendsUiTab>(), Window.SettingsButton.IsActiveAndEnabled, Shows<BadgesFragment>()));
        Assert.Equal(Window.BadgesTab.Selected.Background, Window.BadgesTab.Background.Color);
        Assert.Single(Calls("api/v1/rewards"));
    }

    [Fact]
    public void EachOpeningChecksTheConnection_AndAClosedWindowAsksForNothing()
    {
        Server.Switches.NoNetwork = true;
        OpenWindow();
        Assert.True(Window.NoConnectivityPanel.ActiveSelf);

        Server.Switches.NoNetwork = false;
        OpenWindow();
        Assert.False(Window.NoConnectivityPanel.ActiveSelf);

        World.Strike(KeyCode.Escape);
        LogIn();
        Assert.Empty(Calls(Hosts.Friends));
    }

    [Fact]
    public void ALoadingAnimationCoversItsScreenOrStandsAlone_AndIsUsedAgainOnceHidden()
    {
        OpenWindow();
        var pool = Root.cadreloManager.CadreloPool;
        var first = pool.GetFirstAvailable();
        first.Show();
        Assert.Equal((null, 0.5f), (first.Transform.Parent, first.Transform.LocalScale.X));
        Assert.NotSame(first, pool.GetFirstAvailable());

        first.Hide();
        pool.GetFirstAvailable().Show(Window.Transform);
        Assert.Equal((first.Transform, 1), (Window.Transform.Children.Last(), first.Transform.LocalScale.X));
    }

    [Fact]
    public void AnswersForAWindowThatWasDestroyedGoNowhere()
    {
        StandIns.Accounts.Add("Mira");
        LogIn();
        Server.Faults.Add("api/v1/", Fault.Slow(TimeSpan.FromSeconds(2)));
        OpenWindow();
        Tap("Badges tab");
        Ui.DestroyWindow();
        World.StepSeconds(3);

        OpenWindow();
        Assert.Equal(1, LoadingAnimations);
        World.StepSeconds(3);
        Assert.True(Says("Mira"));
    }
}
