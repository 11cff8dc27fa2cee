using Halix;

namespace Pivra.Tests.Journeys;

public sealed class ImpatientJourney : JourneyTest
{
    [Fact]
    public void Hammering_throws_nothing_away_and_whoever_starts_over_still_has_its_projects()
    {
        PlugInMotor();
        Whole.ToLobby();
        var activity = DataStorage.GetActivity(211)!;
        activity.SetCompleted(true);
        Child.Choose(ModelType.Cat);
        Child.Tap("Free-play box", "NewProject");
        Child.Connect();
        Child.LeaveCanvas();

        Child.Tap("Project/Edit");
        Child.Hammer("Keys/Delete");
        Assert.Single(FreePlayUtility.GetUserProjects());
        Child.LeaveMenu();

        Child.Tap("Tabs/Primary", "Advanced");
        Child.Hammer("Reset");
        Child.Hammer("Progress/Confirm");
        Assert.True(Prefs.GetActivityCompleted(activity));
        World.StepSeconds(1);
        Child.Tap("Progress/Confirm", "Side/Shade");
        Assert.False(Prefs.GetActivityCompleted(activity));

        Child.Choose(ModelType.Cat);
        Child.Tap("Free-play box", "Project/Edit", "Keys/Delete");
        World.StepSeconds(1);
        Child.Tap("Keys/Delete");
        Assert.Empty(FreePlayUtility.GetUserProjects());
    }
}
