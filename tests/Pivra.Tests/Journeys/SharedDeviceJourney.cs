using Halix;

namespace Pivra.Tests.Journeys;

/// <summary>Ada and Bo have accounts, and one device. Their little sister has none.</summary>
public sealed class SharedDeviceJourney : JourneyTest
{
    [Fact]
    public void Each_finds_their_own_lessons_again_after_others_have_begun_them_and_no_show_twice()
    {
        LogIn("Ada");
        foreach (var lesson in new[] { 211, 212 }.Select(DataStorage.GetActivity).OfType<ActivityData>())
        {
            Prefs.SetTutorialComplete(lesson, true);
            lesson.SetCompleted(true);
        }

        PlugInMotor();
        OpenLesson();
        Child.Build();
        Child.Connect();
        Child.PutAside("/Cat/Eat");
        Child.LeaveCanvas();
        LogOut();

        LogIn("Bo");
        LookIntoLesson();
        LogOut();

        Child.Tap("Tabs/Primary", "Advanced", "Reset");
        World.StepSeconds(1);
        Child.Tap("Progress/Confirm", "Side/Shade");
        LookIntoLesson();

        LogIn("Ada");
        var start = World.Clock.Time;
        OpenLesson();
        Assert.InRange(World.Clock.Time - start, 0, 8);
        Child.Connect();
        Assert.NotNull(Child.Find("/Cat/Eat"));
    }

    private void LookIntoLesson()
    {
        OpenLesson();
        Child.Build();
        Child.LeaveCanvas();
        Child.LeaveMenu();
    }

    private void OpenLesson()
    {
        Child.Choose(ModelType.Cat);
        Child.Tap("Theme 210", "Activity 211");
    }

    private void LogIn(string name)
    {
        Child.LogIn(name);
        World.StepSeconds(3);
    }

    private void LogOut()
    {
        Child.LeaveMenu();
        Child.Tap("Login/Account", "Account panel/Log out", "Account panel/Close");
    }
}
