using Desktop;
using Halix;

namespace Tool.Screens;

/// <summary>The hand in the first activity. Each is caught so that it is under way when the picture is taken.</summary>
internal static class TutorialScreens
{
    public static IEnumerable<ListedScreen> All { get; } =
    [
        new("tutorial-drag", stage => PlayTo(stage, action: 2, seconds: 0.1)),
        new("tutorial-snap", stage => PlayTo(stage, action: 3, seconds: 0.3)),
        new("tutorial-tap", stage => PlayTo(stage, action: 4, seconds: 0.7)),
    ];

    private static void PlayTo(Stage stage, int action, double seconds)
    {
        stage.Whole.Open(111);
        var child = new HandFollower(stage.Whole);
        child.PlayUntil(() => stage.World.FindComponent<TutorialController>()!.CurrentStepIndex >= action);
        stage.World.StepSeconds(seconds);
    }
}
