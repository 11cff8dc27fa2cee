/*
 * Checks the timing of the modifiers and what the particular kinds do with a value. The base class
 * turns time into a number from 0 to 1 and passes it to DoAnimation; Probe just keeps that number,
 * while the scale, move, fade and material kinds apply it. Make builds one on a canvas and writes
 * its events into Heard. Tests of a single value call DoAnimation directly and need no time.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Drawing.Looks;
using Engine.Objects;
using Engine.Ui;
using Halix;

namespace Pivra.Tests.Shell;

public sealed class UIModifierTests : ShellTest
{
    /// <summary>
    /// Tolerance for values read after whole steps, which need not meet the exact moment.
    /// </summary>
    private const float Close = 0.02f;

    /// <summary>
    /// Ends at 1.2 instead of 1, which shows whether a modifier overshoots or stops at its end.
    /// </summary>
    private static readonly Curve TooFar = Curve.Linear(0, 0, 1, 1.2f);

    [Fact]
    public void It_waits_for_its_delay_and_runs_back_from_where_it_was_reversed()
    {
        var move = Make<Probe>(probe => probe.Delay = 0.5f);

        move.Go(reverse: false, isImmediate: false);
        World.StepSeconds(0.45);
        Assert.Equal((0, true), (move.Shown, move.IsAnimating));
        Assert.Empty(Heard);

        World.StepSeconds(0.64);
        // 1.09 s less the delay of 0.5 leaves about 0.6 of a duration of 1. Reversed there, 0.3 s
        // later it is at 0.3.
        Assert.Equal(0.6f, move.Shown, Close * 2);
        move.Go(newDelay: 0, reverse: true, isImmediate: false);
        World.StepSeconds(0.3);
        Assert.Equal(0.3f, move.Shown, Close * 2);

        World.StepSeconds(0.4);
        Assert.Equal((0, false), (move.Shown, move.IsAnimating));
        // Go was called twice, but turning round midway tells no second start.
        Assert.Equal(["started", "complete"], Heard);
    }

    [Theory]
    [InlineData(false, -1, "started complete")]
    [InlineData(false, 2, "started complete")]
    [InlineData(false, 5, "started")]
    [InlineData(true, 1, "started loop started loop started")]
    public void Cycles_tell_their_ends_only_in_a_loop(bool loops, int iterations, string told)
    {
        Make<Probe>(probe =>
        {
            // It begins on waking, before Make has attached the handlers. The delay keeps the
            // first start from being missed.
            probe.PlayOnAwake = probe.DelayInLoop = true;
            (probe.Delay, probe.IsLoopable, probe.Iterations) = (0.2f, loops, iterations);
        });

        World.StepSeconds(3);
        Assert.Equal(told, string.Join(' ', Heard));
    }

    [Fact]
    public void An_immediate_play_is_silent_and_one_without_duration_ends_although_time_stands_still()
    {
        var move = Make<Probe>(probe => probe.Duration = 0);
        move.Go(reverse: false, isImmediate: true);
        Assert.Equal((1, false), (move.Shown, move.IsAnimating));
        Assert.Empty(Heard);

        World.Clock.TimeScale = 0;
        // No time passes at a scale of 0, so the end must not depend on time moving on.
        move.Go(reverse: true, isImmediate: false);
        World.Step();
        Assert.Equal((0, false), (move.Shown, move.IsAnimating));
    }

    [Fact]
    public void A_pause_holds_it_and_a_handler_may_play_it_again()
    {
        var move = Make<Probe>();
        // Replaces the handler from Make. The play ends after 1 s and starts again, so 1.25 s
        // shows 0.25.
        move.onComplete = ended => new[] { ended }.PlayModifiers(reverse: false, immediate: false);
        move.Go(reverse: false, isImmediate: false);
        move.SetPauseState(true);
        World.StepSeconds(2);
        Assert.Equal(0, move.Shown);

        move.SetPauseState(false);
        World.StepSeconds(1.25);
        Assert.Equal(0.25f, move.Shown, Close);
    }

    [Fact]
    public void Synchronised_ones_show_the_clocks_phase_whenever_they_began()
    {
        var (forwards, back) = (Make<Probe>(InStep), Make<Probe>(InStep));
        forwards.Go(reverse: false, isImmediate: false);
        World.StepSeconds(2.2);
        back.Go(reverse: true, isImmediate: false);
        World.StepSeconds(2.3);

        // After 4.5 s the clock is 0.5 s into a cycle of 2, which is 0.25, and 0.75 in reverse.
        // Counted from its own start, the second would show about 0.85.
        Assert.Equal(0.25f, forwards.Shown, Close);
        Assert.Equal(0.75f, back.Shown, Close);
        Assert.Empty(Heard);

        static void InStep(Probe probe) => (probe.IsSynchronized, probe.Duration) = (true, 2);
    }

    [Fact]
    public void A_scale_between_equal_ends_takes_its_curve_as_a_factor_but_not_when_it_is_reset()
    {
        var pulse = Make<UIScaleModifier>(scale => (scale.From, scale.To, scale.Curve) = (2, 2, TooFar));
        pulse.DoAnimation(1);
        // Blending from 2 to 2 would hide the curve, so it multiplies: 2 × 1.2. Reset gives the
        // bare end.
        Assert.Equal(new Vector3(2.4f), pulse.Transform.LocalScale);

        pulse.Reset(isReverse: true);
        Assert.Equal(new Vector3(2), pulse.Transform.LocalScale);
    }

    [Fact]
    public void A_move_overshoots_leaves_an_unused_axis_alone_and_draws_its_random_end_after_the_first_value()
    {
        var move = Make<UITranslateModifier>(made => (made.To, made.Curve, made.UseYPosition) = (new Vector2(10), TooFar, false));
        (move.UseRandomRange, move.RandomXMin, move.RandomXMax) = (true, 100, 200);
        var place = (RectTransform)move.Transform;
        place.AnchoredPosition = new Vector2(0, 7);

        move.Go(reverse: false, isImmediate: true);
        // 10 × 1.2 gives 12, so the first value still uses the fixed end. The random one takes
        // effect afterwards, as the reset shows.
        Assert.Equal(new Vector2(12, 7), place.AnchoredPosition);

        move.Reset(isReverse: true);
        Assert.InRange(place.AnchoredPosition.X, 100, 200);
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0.01f, 0.012f, true)]
    [InlineData(1, 1, true)]
    public void A_fade_stops_at_its_ends_and_blocks_while_anything_shows(float time, float alpha, bool blocks)
    {
        // 0.01 × 1.2 gives 0.012, enough to block hits; at 1 the curve's 1.2 is cut to 1.
        var fade = Make<UICanvasGroupModifier>(made => (made.To, made.Curve, made.BlockRaycastWhenVisible) = (1, TooFar, true));
        fade.DoAnimation(time);

        var group = fade.GetComponent<CanvasGroup>()!;
        Assert.Equal(alpha, group.Alpha, 1e-5f);
        Assert.Equal((blocks, blocks), (group.BlocksHits, group.IsInteractable));
    }

    [Fact]
    public void A_material_gets_only_a_value_that_it_has()
    {
        var material = new Material(new GreyLook()) { ["_Known"] = 0f };
        Make<UIMaterialPropertyModifier>(made => (made.Material, made.PropertyName, made.Curve) = (material, "_Known", TooFar)).DoAnimation(1);
        Make<UIMaterialPropertyModifier>(made => (made.Material, made.PropertyName) = (material, "_Other")).DoAnimation(1);

        Assert.Equal(1.2f, material["_Known"].Number);
        // A missing property must not be added by writing to it.
        Assert.False(material.Has("_Other"));
    }

    private T Make<T>(Action<T>? setUp = null) where T : UIModifier, new()
    {
        var modifier = OnCanvas(canvas => Square(canvas, setUp: setUp));
        modifier.onStarted = _ => Heard.Add("started");
        modifier.onComplete = _ => Heard.Add("complete");
        modifier.onLoopComplete = _ => Heard.Add("loop");
        return modifier;
    }

    private sealed class Probe : UIModifier
    {
        /// <summary>
        /// NaN until a value arrives, so a modifier that never showed anything cannot pass for one
        /// at 0.
        /// </summary>
        public float Shown { get; private set; } = float.NaN;

        public override void DoAnimation(float normalizedTime) => Shown = normalizedTime;
    }
}
