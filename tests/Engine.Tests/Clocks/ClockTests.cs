/*
 * Makes one frame at least 0.1 seconds long and expects the smoothed time to rise to less than
 * half of it, then to be back at the usual after 60 frames.
 */
using Engine.Clocks;

namespace Engine.Tests.Clocks;

public sealed class ClockTests
{
    [Fact]
    public void The_smoothed_frame_time_takes_little_notice_of_one_long_frame_and_forgets_it()
    {
        using var world = TestWorld.Create();
        world.Step(10);
        var usual = world.Clock.Delta;

        ((SteppedClockSource)world.Clock.Source).Advance(TimeSpan.FromSeconds(0.1));
        world.Step();
        Assert.InRange(world.Clock.SmoothDelta, 1.5f * usual, world.Clock.Delta / 2);

        world.Step(60);
        Assert.Equal(usual, world.Clock.SmoothDelta, 0.0001f);
    }
}
