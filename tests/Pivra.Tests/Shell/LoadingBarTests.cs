/*
 * Checks that a loading bar's fill approaches its goal at a limited speed, and when its text
 * follows.
 */
using Cardboard;
using Engine.Ui.Building;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class LoadingBarTests : AppTest
{
    [Fact]
    public void Its_number_follows_the_fill_to_the_goal_and_a_jump_or_a_text_is_left_alone()
    {
        var bar = World.Canvas("Canvas", CanvasOrder.Panels).LoadingBar("Bar").Center(width: 808);
        (bar.ProgressText, bar.MaxFillSpeed) = (bar.Text("Share", "", Letters.Small), 30);

        bar.SetProgress(0.125f, immediate: false);
        World.Step(3);
        // Each step adds at most 30 of the full 800: three give 90, or 11.25 %. The goal of 0.125
        // is 100 wide.
        Assert.Equal(("11 %", 90), (bar.ProgressText.Text, bar.Fill.Width));
        World.Step(3);
        Assert.Equal(("12 %", 100), (bar.ProgressText.Text, bar.Fill.Width));

        bar.SetProgress(0.5f, immediate: true);
        Assert.Equal(("12 %", 400), (bar.ProgressText.Text, bar.Fill.Width));

        bar.SetProgress(1, immediate: false);
        // A text set by hand ends the counting, so the later fill leaves it alone.
        bar.SetText("Nearly there", "");
        World.StepSeconds(1);
        Assert.Equal(("Nearly there", 800), (bar.ProgressText.Text, bar.Fill.Width));
    }
}
