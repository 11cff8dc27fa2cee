using Engine.Input;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class DeveloperSceneTests() : WholeAppTest(toLevelSelect: true)
{
    [Fact]
    public void The_level_select_opens_a_locked_activity_and_then_another()
    {
        Whole.ToLobby();
        foreach (var (model, theme, activity) in ((string, int, int)[])[("Cat", 220, 222), ("GettingStarted", 110, 111)])
        {
            foreach (var name in (string[])[$"Models/{model}", $"Theme {theme}/Head", $"Activity {activity}"])
                TapAndWait(name);
            Assert.Equal((activity, true), (ZIBHub.Instance.CurrentActivityData?.Id, ZIBHub.ProjectHandle is not null));

            TapAndWait("Return");
            Assert.Equal((null, false), (ZIBHub.ProjectHandle, World.Scenes.IsLoaded("CanvasUI")));
        }
    }

    private void TapAndWait(string name)
    {
        World.Tap(name);
        World.StepSeconds(0.3);
    }
}
