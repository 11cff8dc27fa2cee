/*
 * Checks the easing curves and the tweens that use them: the values they pass, when they finish
 * and what happens if they are replaced, stopped or lose their target. Tweens advance only while
 * the world steps, so each test starts them, steps and then compares what their callbacks have
 * noted. The order in that list is often the point of the test.
 */
using System.Numerics;
using Engine.Objects;
using Engine.Ui;
using Modules.ConnectionCenter.Tweening;
using Modules.ConnectionCenter.Tweening.Model;

namespace Coding.Tests.Connection;

public sealed class TweenTests : AppTest
{
    [Theory]
    [InlineData("QuadraticInOut", 0.125, 0.5, 0.875)]
    [InlineData("CubicOut", 0.578125, 0.875, 0.984375)]
    [InlineData("CubicInOut", 0.0625, 0.5, 0.9375)]
    [InlineData("QaurticOut", 0.683594, 0.9375, 0.996094)]
    [InlineData("QuarticInOut", 0.03125, 0.5, 0.96875)]
    [InlineData("QuinticInOut", 0.015625, 0.5, 0.984375)]
    [InlineData("SineIn", 0.076120, 0.292893, 0.617317)]
    [InlineData("SineInOut", 0.146447, 0.5, 0.853553)]
    [InlineData("CircOut", 0.661438, 0.866025, 0.968246)]
    [InlineData("CircInOut", 0.066987, 0.5, 0.933013)]
    [InlineData("ExpoIn", 0.005524, 0.03125, 0.176777)]
    [InlineData("ExpoInOut", 0.015625, 0.5, 0.984375)]
    [InlineData("ElasticIn", -0.005104, -0.022097, 0.067650)]
    [InlineData("ElasticOut", 0.932351, 1.022097, 1.005104)]
    [InlineData("ElasticInOut", -0.011049, 0.5, 1.011049)]
    [InlineData("BackIn", -0.161152, -0.375, -0.108455)]
    [InlineData("BackInOut", -0.1875, 0.5, 1.1875)]
    [InlineData("BounceOut", 0.472656, 0.71875, 0.958863)]
    [InlineData("BounceIn", 0.041137, 0.28125, 0.527344)]
    [InlineData("BounceInOut", 0.140625, 0.5, 0.859375)]
    public void An_easing_takes_its_way(string name, double quarter, double half, double threeQuarters)
    {
        // Finds the easing by its property name, so the names in the data must match the
        // properties letter for letter, "QaurticOut" included. For example, CubicOut at 0.25 is 1
        // - 0.75³ = 0.578125. Elastic and Back curves may leave the range from 0 to 1 on their
        // way.
        var easing = (IEasingEquation)typeof(Easings).GetProperty(name)!.GetValue(null)!;

        Assert.Equal(quarter, easing.Evaluate(0.25f), 1e-5);
        Assert.Equal(half, easing.Evaluate(0.5f), 1e-5);
        Assert.Equal(threeQuarters, easing.Evaluate(0.75f), 1e-5);
    }

    /// <summary>
    /// Goes through all public properties of Easings, so a new easing is covered without being
    /// named here. The end has to be exactly 1, while the beginning has a tiny tolerance.
    /// </summary>
    [Fact]
    public void Every_easing_begins_at_0_and_ends_at_1() => Assert.All(typeof(Easings).GetProperties(), property =>
    {
        var easing = (IEasingEquation)property.GetValue(null)!;
        Assert.Equal(0, easing.Evaluate(0), 1e-9);
        Assert.Equal(1, easing.Evaluate(1));
    });

    [Fact]
    public void A_tween_counts_whole_milliseconds_of_unscaled_time_and_tells_its_end_after_its_last_value()
    {
        var (tweener, told) = (new FloatTweener(), new List<string>());
        // With scaled time standing still, any progress below must come from unscaled time.
        World.Clock.TimeScale = 0;
        World.Step();
        tweener.OnComplete += () => told.Add("event");

        tweener.Start(-5, -1, _ => told.Add("replaced"));
        // A second Start on the same tweener replaces the first, whose callback never runs. Going
        // from 0 to 50 in 50 milliseconds makes each value equal to the time counted.
        tweener.OverSeconds(0.05f).EvaluatedBy(Easings.Linear).Start(0, 50, value => told.Add($"{value:0.#}"), () => told.Add("completion"));
        World.Step(10);

        // A step counts as 16 milliseconds, and the fourth would reach 64 but is held at the end
        // value of 50. The event comes before the completion callback.
        Assert.Equal(["16", "32", "48", "50", "event", "completion"], told);
        Assert.True(tweener.IsCompleted());
    }

    [Fact]
    public void A_tween_that_another_stops_within_a_pass_gets_no_more_step()
    {
        var (first, second, steps) = (new FloatTweener(), new FloatTweener(), 0);
        // It is started first and so has its turn first in the pass, stopping the second before
        // that has made a step. A stopped tween runs no completion and does not count as
        // completed.
        first.Start(0, 1, _ => second.Stop());
        second.Start(0, 1, _ => steps++, () => steps++);

        World.StepSeconds(1);

        Assert.Equal((0, true, false), (steps, first.IsCompleted(), second.IsCompleted()));
    }

    [Fact]
    public void Without_a_duration_a_target_ends_at_once_and_a_destroyed_one_never()
    {
        var (image, told) = (World.CreateObject("Image").AddComponent<Image>(), new List<string>());

        TweenerExtensions.TweenWait(0, () => told.Add("wait"));
        // Half a millisecond is no whole millisecond, so this fade counts as having no duration.
        // Its end is told before that of the wait started earlier, and the colour is already set
        // by then.
        image.TweenFade(0.25f, 0.0005f, () => told.Add($"faded to {image.Color.A}"));
        image.TweenFillAmount(0, 0.2f, () => told.Add("filled"));
        World.Step(2);
        // The fill has run for two steps of its 0.2 seconds; without its target it ends silently.
        World.Destroy(image.Object);
        World.StepSeconds(1);

        Assert.Equal(["faded to 0.25", "wait"], told);
    }

    [Fact]
    public void A_turn_goes_on_from_the_angles_at_which_its_target_stands()
    {
        var rect = World.CreateObject("Ring").AddComponent<RectTransform>();
        rect.TweenEulerAngles(new Vector3(20, 30, 40), 0);
        var before = rect.Rotation;

        rect.TweenEulerAngles(new Vector3(20, 30, 40), 1);
        World.StepSeconds(0.5);

        // Start and goal are the same angles, so the rotation halfway must be unchanged. The
        // absolute value is needed because a quaternion and its negative describe the same
        // rotation.
        Assert.Equal(1, Math.Abs(Quaternion.Dot(before, rect.Rotation)), 1e-5);
    }
}
