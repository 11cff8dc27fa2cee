/*
 * Walks through the developers' level select twice, opening an activity by model, theme and
 * number, running its program by a tap on the start block and returning, so that the second round
 * also proves that the first has cleaned up after itself.
 */
using Engine.Input;
using Halix;
using Modules.SnapSystem;
using Programming;

namespace Pivra.Tests.Shell;

public sealed class DeveloperSceneTests() : WholeAppTest(toLevelSelect: true)
{
    [Fact]
    public void The_level_select_opens_a_locked_activity_and_then_another_and_a_tap_runs_their_programs()
    {
        Whole.ToLobby();
        foreach (var (model, theme, activity) in ((string, int, int)[])[("QuellithRemix", 720, 721), ("Vehicle", 620, 623)])
        {
            foreach (var name in (string[])[$"Models/{model}", $"Theme {theme}/Head", $"Activity {activity}"])
                TapAndWait(name);
            Assert.Equal((activity, true), (ZIBHub.Instance.CurrentActivityData?.Id, ZIBHub.ProjectHandle is not null));

            // Single throws unless exactly one Start block is on the canvas, so a block left over
            // from the first round would fail here.
            World.Tap(World.FindComponents<SnapBlockView>().Single(view => view.SnapBlock is IBlock { Definition.TypeName: "Start" }));
            World.Step();
            Assert.NotNull(ExecutionEngine.Instance.CurrentExecution);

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
