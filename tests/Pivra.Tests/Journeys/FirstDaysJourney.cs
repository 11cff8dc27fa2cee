using Desktop;
using Engine.Objects;
using Halix;

namespace Pivra.Tests.Journeys;

public sealed class FirstDaysJourney : JourneyTest
{
    public FirstDaysJourney()
        : base(withIntroductions: true)
    {
    }

    [Fact]
    public void No_reward_of_a_familys_first_two_days_is_lost_behind_an_introduction()
    {
        Child.Choose(ModelType.GettingStarted);
        Child.Tap("Activity 111");
        Child.Build();
        Child.Connect();
        new HandFollower(Whole).FinishTutorial();
        Child.Tap("Way back/Back");
        Whole.Until(() => Prefs.GetActivityCompleted(DataStorage.GetActivity(111)!));

        // It is bedtime, before the lobby is back.
        Whole.Restart();
        Whole.Until(() => UIManager.Instance?.Get<WhatsNewPanel>() is { IsVisible: true });
        World.StepSeconds(8);
        Assert.False(IsNextOpen());

        while (World.Spy("What's new/Ok") is null)
            Child.Tap("What's new/Next");
        Child.Tap("What's new/Ok", "Activity 112");
        Assert.True(IsNextOpen());
        Child.LeaveCanvas();
        Child.LeaveMenu();

        Child.Choose(ModelType.QuellithRemix);
        Child.Tap("BoxSetRequirement/Ok");
        Child.LeaveMenu();
        Child.Choose(ModelType.Cat);
        Child.Tap("Theme 210", "Activity 211");

        static bool IsNextOpen() => Prefs.GetHasPlayedUnlockAnimation(DataStorage.GetActivity(112)!);
    }
}
