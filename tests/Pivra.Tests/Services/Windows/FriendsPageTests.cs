using System.Numerics;
using Engine.Input;
using Engine.Ui.Controls;
using Kivo.Core.UI;
using StandIns.Services;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Windows;

public sealed class FriendsPageTests : WindowTest
{
    private readonly Account ada;

    public FriendsPageTests() => ada = StandIns.Accounts.Add("Ada");

    private FriendsFragment Page => The<FriendsFragment>();

    private List<string> Rows => [.. Page.ListParent.Object.GetComponentsInChildren<UserRow>().Select(row => $"{row.Object.Name.Replace("(Clone)", "")} {row.NameText.Text}")];

    [Fact]
    public void RequestsAreAnsweredInTheirRowsWithoutAskingForTheListsAgain()
    {
        AskAda("Mira");
        AskAda("Noor");
        OpenAsAda("Jonas");
        Assert.Equal(["Request Mira", "Request Noor", "Friend Jonas"], Rows);

        Server.Faults.Add("/accept", Fault.Status(500), times: 1);
        Tap("Yes");
        Tap("Yes");
        Tap("No");

        Assert.Equal(["Friend Jonas", "Friend Mira"], Rows);
        Assert.Single(Calls("/accepted"));
        Assert.All(World.FindComponents<FriendElement>(), row => Assert.True(row.AvatarImage.Enabled));
        Assert.Empty(Await(Root.friendsListService.GetPendingFriends()).Items!);
    }

    [Fact]
    public void ASwipedRowFollowsThePointerAndUncoversTheWayToRemoveAFriend()
    {
        OpenAsAda("Mira");
        var row = World.FindComponent<FriendElement>()!;
        var start = World.PointOn(row.Panel);
        World.Click(start);
        World.PressMouse(start);
        World.MoveMouse(start - new Vector2(90, 0));
        Rest();
        Assert.Equal(0, row.Panel.AnchoredPosition.X);
        World.MoveMouse(start - new Vector2(110, 0));
        Rest();
        Assert.Equal(-110, row.Panel.AnchoredPosition.X, 0.1);
        World.ReleaseMouse(start - new Vector2(110, 0));
        Rest();

        Tap("Remove");
        Tap("Remove friend/Cancel");
        Assert.Equal(0, row.Panel.AnchoredPosition.X);

        Server.Faults.Add(call => call.Url.Contains(row.UserId), Fault.Status(500), times: 1);
        World.Drag("Friend(Clone)", by: new Vector2(-200, 0));
        Rest();
        Tap("Remove");
        Tap("Confirm");
        Assert.Equal(["Friend Mira"], Rows);
        Assert.Contains(Logged, line => line.StartsWith("Could not remove friend with exception: "));

        Tap("Remove");
        Tap("Confirm");
        Assert.Empty(Rows);
        Assert.True(Page.NoFriendsView.ActiveInHierarchy);
    }

    [Fact]
    public void DraggingARowUpwardsScrollsTheList()
    {
        OpenAsAda([.. Enumerable.Range(1, 12).Select(number => $"Friend {number}")]);
        var row = World.FindComponents<FriendElement>()[3];
        var start = World.PointOn(row.Panel);
        World.Drag(start, start + new Vector2(-5, 40), start + new Vector2(-20, 150));
        Rest();

        Assert.True(row.Object.GetComponentInParent<ScrollView>()!.VerticalNormalizedPosition < 0.9);
        Assert.Equal(0, row.Panel.AnchoredPosition.X);
    }

    [Fact]
    public void ASearchBeginsAtFourLettersAndLeadsToARequest()
    {
        var mira = StandIns.Accounts.Add("Miranda");
        LogIn();
        Await(Root.friendsListService.RemoveFriend(mira.Id));
        Ui.OpenFriendsWindow("Mira");
        Rest();
        Tap("Search/Field");
        World.Type("Mir");
        Rest();
        Assert.Empty(Calls(Hosts.Search));

        World.Type("x");
        Rest();
        Assert.True(Page.NoResultsView.ActiveSelf);
        Tap("Clear");
        World.Type("Mira");
        Rest();
        Tap("Add");
        World.Strike(KeyCode.Escape);
        Tap("Add");
        Tap("Confirm");
        Assert.Equal((true, false), (Says("Request sent"), Shows<AddFriendPopup>()));

        Tap("Search/Cancel");
        Assert.Equal(("", true), (Page.Search.Field.Text, Page.NoFriendsView.ActiveSelf));
        LogIn("Miranda");
        Rest();
        Assert.Equal(["Request Ada"], Rows);
    }

    [Fact]
    public void LatePicturesGoToTheirOwnPeople_AndLateListsLeaveTheHitsAlone()
    {
        var (first, second) = (StandIns.Accounts.Add("Jonas"), StandIns.Accounts.Add("Miranda"));
        LogIn();
        Server.Faults.Add(first.Id + "/Head", Fault.Slow(TimeSpan.FromSeconds(3)));
        Server.Faults.Add("/accepted", Fault.Slow(TimeSpan.FromSeconds(3)));
        OpenWindow();
        Page.SearchUsers("Jonas");
        Rest();
        Page.SearchUsers("Miranda");
        Rest();
        var row = World.FindComponent<SearchUserElement>()!;
        var own = row.AvatarImage.Sprite;
        World.StepSeconds(4);

        Assert.Equal(["Hit Miranda"], Rows);
        Assert.NotNull(own);
        Assert.Equal((second.Id, own), (row.UserId, row.AvatarImage.Sprite));
    }

    private void AskAda(string name)
    {
        LogIn(name);
        Await(Root.friendsListService.RemoveFriend(ada.Id));
        Await(Root.friendsListService.RequestFriendship(ada.Id));
    }

    private void OpenAsAda(params string[] friends)
    {
        foreach (var name in friends)
            StandIns.Accounts.Add(name);
        LogIn();
        OpenWindow();
    }
}
