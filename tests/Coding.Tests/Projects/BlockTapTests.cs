/*
 * Clicks a StartOnTrue block once or twice and checks whether any trigger is armed afterwards.
 */
using Engine.Input;
using Programming;

namespace Coding.Tests.Projects;

public sealed class BlockTapTests : ProjectTest
{
    /// <summary>
    /// Two clicks without a pause count as one tap and arm the trigger; 0.45 seconds apart, the
    /// second disarms it.
    /// </summary>
    [Theory]
    [InlineData(1, 0, true)]
    [InlineData(2, 0, true)]
    [InlineData(2, 0.45, false)]
    public void A_double_click_arms_a_trigger_as_a_tap_does_and_the_next_tap_disarms_it(int clicks, double pause, bool isArmed)
    {
        Open("StartOnTrue");
        var trigger = Grip(BlockOf("StartOnTrue"));

        for (var i = 0; i < clicks; i++)
        {
            World.Click(trigger);
            World.StepSeconds(pause);
        }

        World.StepSeconds(0.5);

        Assert.Equal(isArmed, ExecutionEngine.Instance.RootScope.HasAnyActiveTriggers);
    }
}
