/*
 * Tests how an animator follows its plan, in a stepped world. The constructor builds one plan with
 * two states and an object "door" that plays it, and takes a step so that the animator has begun
 * in Idle. Tests then set parameters, let time pass and look at the current state, the object's
 * place and the count of rings.
 */
using System.Collections;
using System.Numerics;
using Engine.Animation;
using Engine.Objects;
using Engine.Routines;

namespace Engine.Tests.Animation;

public sealed class AnimatorTests
{
    private readonly World world = TestWorld.Create();
    private readonly Animator animator;
    private readonly AnimatorPlan plan;
    private int rings;

    public AnimatorTests()
    {
        plan = new AnimatorPlan()
            .Takes(ParameterKind.Trigger, "Open")
            .Takes(ParameterKind.Bool, "Locked")
            .State("Idle")
            .State("Opening", new Clip(0.5f)
                .Move<Transform>("x", Curve.Linear(0, 0, 0.5f, 10), (place, value) => place.LocalPosition = new Vector3(value, 0, 0))
                .Call<Transform>(0.25f, _ => rings++))
            .Go("Idle", "Opening", Condition.Is("Open"), Condition.IsNot("Locked"))
            .Go("Opening", "Idle", Condition.Is("Locked"), Condition.Ended);
        animator = world.CreateObject("door").AddComponent<Animator>(made => made.Plan = plan);
        world.Step();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_trigger_makes_the_new_state_current_by_the_end_of_the_same_frame(bool isNew)
    {
        var seen = new List<string>();
        world.Runner.StartRoutine(OpenAndLook());
        world.Step();
        Assert.Equal(["Idle", "Opening"], seen);

        IEnumerator OpenAndLook()
        {
            // The trigger is set in the middle of a frame, so the state is still Idle right after
            // it and Opening only at the frame's end. That must hold even for an animator made in
            // that same frame.
            yield return null;
            var door = isNew ? world.CreateObject("new door").AddComponent<Animator>(made => made.Plan = plan) : animator;
            door.SetTrigger("Open");
            seen.Add(door.Current.Name);
            yield return Pause.EndOfFrame;
            seen.Add(door.Current.Name);
        }
    }

    [Fact]
    public void A_clip_moves_and_calls_once_and_its_time_goes_on_past_its_end()
    {
        animator.SetTrigger("Open");
        // Half of the clip moves x to about 5 of 10; the range leaves room for whole frames.
        world.StepSeconds(0.25);
        animator.Speed = 0;
        world.StepSeconds(1);
        Assert.InRange(animator.Transform.LocalPosition.X, 4, 6);

        animator.Speed = 1;
        // With the 0.25 seconds from before, this makes 1 second of a clip of 0.5, hence a
        // normalized time near 2, while x stays at 10.
        world.StepSeconds(0.75);
        Assert.Equal((10, 1), (animator.Transform.LocalPosition.X, rings));
        Assert.InRange(animator.Current.NormalizedTime, 1.8f, 2.1f);

        var left = new List<string>();
        plan["Opening"].Left += (_, info) => left.Add(info.Name);
        // Locked lets the ended clip go back to Idle, and also keeps Open from starting it again.
        animator.SetBool("Locked", true);
        animator.SetTrigger("Open");
        world.Step(3);
        Assert.Equal("Idle", animator.Current.Name);
        Assert.Equal(["Opening"], left);
        Assert.False(animator.HasParameter("Shut"));
    }
}
