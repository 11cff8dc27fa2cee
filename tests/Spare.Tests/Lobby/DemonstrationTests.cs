using Engine.Ui;
using Engine.Ui.Building;
using Halix;
using Pivra.Tests.Shell;

namespace Spare.Tests.Lobby;

public sealed class DemonstrationTests() : ShellTest(AppResources.Load())
{
    [Fact]
    public void The_pictured_score_runs_over_and_starts_again_with_three_digits()
    {
        var counter = OnCanvas(canvas => canvas.Add<ipadCounter>("Score", made => (made.Text, made.PlayTarget) = (made.With<Label>(), made.Object)));
        World.Step();

        counter.IntLeap = 800;
        counter.doCounter();
        Assert.Equal("1K!", counter.Text.Text);

        counter.IntLeap = 7;
        counter.doCounter();
        Assert.Equal("007", counter.Text.Text);
    }
}
