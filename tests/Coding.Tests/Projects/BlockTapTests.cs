using Engine.Input;
using Programming;

namespace Coding.Tests.Projects;

public sealed class BlockTapTests : ProjectTest
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void A_double_click_arms_a_trigger_as_a_tap_does_and_a_later_tap_disarms_it(int clicks, bool isArmed)
    {
        Open("StartOnTrue");
        var trigger = Grip(BlockOf("StartOnTrue"));
        if (!isArmed)
        {
            World.Click(trigger);
            World.StepSeconds(1);
        }

        for (var i = 0; i < clicks; i++)
            World.Click(trigger);
        World.StepSeconds(0.5);

        Assert.Equal(isArmed, ExecutionEngine.Instance.RootScope.HasAnyActiveTriggers);
    }
}
