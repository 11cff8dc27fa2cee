using Cardboard;
using Engine.Ui.Building;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class LoadingBarTests : AppTest
{
    [Fact]
    public void It_tells_its_goal_at_once_and_glides_there_and_a_jump_leaves_the_text_alone()
    {
        var bar = World.Canvas("Canvas", CanvasOrder.Panels).LoadingBar("Bar").Center(width: 808);
        (bar.ProgressText, bar.MaxFillSpeed) = (bar.Text("Share", "", Letters.Small), 30);

        bar.SetProgress(0.125f, immediate: false);
        World.Step(3);
        Assert.Equal(("12 %", 90), (bar.ProgressText.Text, bar.Fill.Width));
        World.Step(3);
        Assert.Equal(100, bar.Fill.Width);

        bar.SetProgress(1, immediate: true);
        Assert.Equal(("12 %", 800), (bar.ProgressText.Text, bar.Fill.Width));
    }
}
