using Engine.Platform;
using Engine.Ui;
using Kivo.Core.UI;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Windows;

public sealed class BadgesPageTests : WindowTest
{
    public BadgesPageTests()
    {
        LogIn();
        OpenWindow();
    }

    private BadgesFragment Page => The<BadgesFragment>();

    /// <summary>The number of badges in each row, and "-" for the separator.</summary>
    private string Layout => string.Concat(Page.ExperienceContent.Children.Where(row => row.Object.ActiveInHierarchy)
        .Select(row => row.Object == Page.Separator ? "-" : $"{row.Object.GetComponentsInChildren<BadgeItem>().Count}"));

    [Fact]
    public void AllOwnBadgesComeBeforeTheEarnedOnesOfOtherApps_InRowsThatSuitTheScreen()
    {
        World.Rotation.Orientation = ScreenOrientation.Portrait;
        Tap("Badges tab");
        Assert.Equal("32-1", Layout);
        Assert.Equal((true, false), (Says("On the grid"), Says("Lightning")));

        World.Rotation.Orientation = ScreenOrientation.PortraitUpsideDown;
        Tap("Friends tab");
        Tap("Badges tab");
        Assert.Equal("5-1", Layout);

        Tap(World.FindComponents<Label>().Single(label => label.Text == "Builder").Object.GetComponentInParent<BadgeItem>()!);
        Assert.Equal(("", true), (Layout, Says("Build a model.")));
        Tap("Details/Close");
        Assert.Equal("5-1", Layout);
    }

    [Fact]
    public void TheNextUserNeitherWaitsForNorSeesTheBadgesOfTheOneBefore()
    {
        Server.Faults.Add("api/v1/rewards", Fault.Slow(TimeSpan.FromSeconds(10)), times: 1);
        Tap("Badges tab");
        LogIn("Bo");
        Rest();
        Tap("Badges tab");
        Assert.Equal(("5-1", 0), (Layout, LoadingAnimations));

        World.StepSeconds(10);
        Assert.Equal("5-1", Layout);
    }

    [Fact]
    [MayLog("UserRewardsService")]
    public void OneLoadRunsAtATime_AndItsFailureLeavesANote()
    {
        Server.Faults.Add("api/v1/rewards", Fault.Hang, times: 1);
        Tap("Badges tab");
        Tap("Friends tab");
        Tap("Badges tab");
        Assert.Equal((1, 1), (Calls("api/v1/rewards").Count, LoadingAnimations));

        World.StepUntil(() => LoadingAnimations == 0, seconds: 70);
        Assert.Equal(("", true), (Layout, Page.NoRewardsView.ActiveInHierarchy));
    }
}
