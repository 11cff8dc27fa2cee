using System.Collections;
using Programming;

namespace Coding.Tests.Canvases;

public sealed class AnimationHelperTests : CanvasTest
{
    private readonly List<string> heard = [];

    private static AnimationHelper Helper => AnimationHelper.Instance;

    [Theory]
    [InlineData(0, "start 1 end", 2)]
    [InlineData(0.04, "start 0 0.4 0.8 1 end", 5)]
    public void An_animation_tells_its_progress_and_ends_a_frame_later(float time, string expected, int frames)
    {
        Helper.StartRoutine(Animation(time));
        World.Step(frames - 2);
        Assert.DoesNotContain("end", heard);

        World.Step();
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void Queued_animations_follow_each_other_while_input_is_locked()
    {
        Helper.AddToQueue(Animation(0.05f, "a"), blocking: true, 0.05f);
        Helper.AddToQueue(null, blocking: true, 5);
        Helper.AddToQueue(Animation(0.05f, "b"), blocking: false, 0);
        Helper.AddToQueue(Animation(0.05f, "c"), blocking: false, 0);
        Helper.DoRunAnimationQueue();
        Assert.Empty(heard);

        World.Step(2);
        Assert.False(World.Input.EventSystem!.Enabled);
        World.StepSeconds(0.2);
        Assert.True(World.Input.EventSystem!.Enabled);
        Assert.Equal(["a start", "a end", "b start", "c start", "b end", "c end"], heard);

        Helper.AddToQueue(Animation(0, "again"), blocking: true, 0);
        Helper.DoRunAnimationQueue();
        World.Step(3);
        Assert.Contains("again end", heard);
    }

    private IEnumerator Animation(float time) => Helper.CreateAnimation(
        () => heard.Add("start"), progress => heard.Add(progress.ToString("0.#")), () => heard.Add("end"), Helper.LinearCurve, time);

    private IEnumerator Animation(float time, string name) =>
        Helper.CreateAnimation(() => heard.Add(name + " start"), _ => { }, () => heard.Add(name + " end"), time);
}
