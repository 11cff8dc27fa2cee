using Desktop;
using Engine.Objects;
using Halix;
using Pivra.Services.Sync;
using StandIns.Hubs;
using StandIns.Hubs.Devices;

namespace Pivra.Tests.Journeys;

public sealed class SharingJourney : JourneyTest
{
    [Fact]
    public void Progress_and_a_project_follow_a_child_to_its_second_device_and_from_there_the_project_goes_to_a_friend()
    {
        PlugInMotor();
        Child.Choose(ModelType.Cat);
        Child.Tap("Theme 210", "Activity 211");
        Child.Build();
        Child.Connect();
        new HandFollower(Whole) { WithoutHand = () => (Hub.State.Distance, Hub.State.Color) = (1, SensedColor.Red) }.FinishTutorial();
        Child.LeaveCanvas();

        Child.Tap("Lobby back button/Back", "Free-play box", "NewProject");
        Child.Connect();
        Child.PutBehind(Child.Find("Start"), "/Cat/Beg");
        Child.LeaveCanvas();
        Child.Tap("Project/Edit", "Card/Name");
        Child.Type("Tiger");
        Child.LeaveMenu();
        LogIn("Ada");

        TakeNewDevice(2);
        LogIn("Bo");

        // It is the first day on this one, until the progress arrives.
        TakeNewDevice(3);
        Whole.Until(() => World.FindComponent<LobbyArrowAnimation>() is not null);
        LogIn("Ada");
        Assert.Null(World.FindComponent<LobbyArrowAnimation>());
        Child.Choose(ModelType.Cat);
        Child.Tap("Theme 210", "Activity 212");
        Child.Connect();
        Child.LeaveCanvas();

        // The block comes from the activity that was done on the first device.
        Child.Tap("Lobby back button/Back", "Free-play box");
        Child.TapProject("Tiger");
        Child.Connect();
        Child.PutBehind(Child.Find("/Cat/Beg"), "/Cat/Eat");
        Child.LeaveCanvas();
        Child.Tap("Project/Edit", "Keys/Share");
        Child.TapFriend("Bo");
        Child.Tap("Share panel/Send");
        World.StepSeconds(2);

        // Bo has never played, but the present is more than the first day's one model.
        Whole.SwitchTo(2);
        PlugInMotor();
        Whole.Until(() => World.FindComponent<LobbyArrowAnimation>() is not null);
        Child.Tap("Tabs/Secondary", "Inbox/Take");
        World.StepSeconds(2);
        Child.Tap("Side/Shade");
        Child.Choose(ModelType.Cat);
        Child.Tap("Free-play box", "Wrapping/Parcel", "Project/Card");
        Child.Connect();
        Assert.NotNull(Child.Find("/Cat/Eat"));
        Assert.False(Turns(Socket.D, within: 1));
        Child.Tap("Socket/Play");
        Assert.True(Turns(Socket.D, within: 1));
    }

    [Fact]
    public void Who_logs_in_to_share_gets_no_project_of_the_user_before()
    {
        LogIn("Ada");
        var project = FreePlayUtility.CreateProjectDuplicate(DataStorage.GetActivity(291)!.GetProjectFolder(), updateCreationDate: true, "", copyThumbnail: false);
        project.PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, Prefs.GetCurrentlyLoggedInAs(), newIcon: null, autoUpdateDateTime: false);
        Child.Tap("Login/Account", "Account panel/Log out", "Account panel/Close");
        Child.Choose(ModelType.Cat);
        Child.Tap("Free-play box", "Project/Edit", "Keys/Share");

        Child.LogIn("Bo", "Share panel/Log in");
        World.StepSeconds(3);

        Assert.True(UIManager.Instance.Get<UIFriendsListPanel>()!.IsCollapsed);
        Assert.Empty(World.FindComponents<UIProjectActivityButton>());
    }

    private void TakeNewDevice(int device)
    {
        Whole.SwitchTo(device);
        PlugInMotor();
    }

    /// <summary>And lets the bar of the synchronisation pass.</summary>
    private void LogIn(string name)
    {
        Child.LogIn(name);
        World.StepSeconds(3);
    }
}
