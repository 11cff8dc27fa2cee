/*
 * Checks when routines run, pause and end. Routines are started on a Host component or on the
 * world's own Runner, and the world is then stepped by frames or seconds; the iterators write to
 * the shared list, whose order is the result. An iterator runs up to its first pause within the
 * start call and goes on in later steps, until it finishes, throws, is stopped or loses its
 * object.
 */
using System.Collections;
using Engine.Objects;
using Engine.Routines;

namespace Engine.Tests.Routines;

public sealed class RoutineTests
{
    private readonly World world = TestWorld.Create();
    private readonly List<string> heard = [];
    private readonly Host host;

    public RoutineTests() => host = world.CreateObject("host").AddComponent<Host>();

    [Fact]
    public void A_delayed_call_outlasts_being_switched_off_but_not_being_taken_back_or_destroyed()
    {
        host.CallAfter(0.5, () => heard.Add("switched off"));
        host.StopRoutine(host.CallAfter(0.5, () => heard.Add("taken back")));
        host.CallAfter(1, () => heard.Add("destroyed"));
        host.Object.SetActive(false);

        world.StepSeconds(0.4);
        Assert.Empty(heard);
        world.StepSeconds(0.2);
        // By now 0.6 seconds have passed: the call due at 0.5 was heard although its object is
        // inactive, and the one due at 1 must be lost with its host.
        world.Destroy(host);
        world.StepSeconds(1);
        Assert.Equal(["switched off"], heard);
    }

    [Fact]
    public void The_first_step_runs_inside_the_start_call_and_an_empty_iterator_costs_no_frame()
    {
        host.StartRoutine(Script());
        // Both entries are there before any step: waiting for an iterator that ends at once does
        // not pause the outer one.
        Assert.Equal(["begun", "went on"], heard);
        world.Step();
        Assert.Equal("next frame", heard[^1]);

        IEnumerator Script()
        {
            heard.Add("begun");
            yield return Nothing();
            heard.Add("went on");
            yield return null;
            heard.Add("next frame");
        }

        IEnumerator Nothing()
        {
            yield break;
        }
    }

    [Fact]
    public void Stopped_from_inside_it_runs_to_its_next_pause_and_then_cleans_up_once()
    {
        Routine? routine = null;
        routine = host.StartRoutine(Outer());
        world.Step(3);
        // The stop takes effect at the next pause. The inner iterator is cleaned up before the
        // outer, and the remaining steps add nothing.
        Assert.Equal(["stopping", "still here", "inner cleaned", "outer cleaned"], heard);
        Assert.True(routine.IsDone);

        IEnumerator Outer()
        {
            try
            {
                yield return Inner();
                heard.Add("never");
            }
            finally
            {
                heard.Add("outer cleaned");
            }
        }

        IEnumerator Inner()
        {
            try
            {
                // This pause is needed: the variable is assigned only when StartRoutine returns,
                // and the code below uses it.
                yield return null;
                heard.Add("stopping");
                host.StopRoutine(routine);
                heard.Add("still here");
                yield return null;
                heard.Add("never");
            }
            finally
            {
                heard.Add("inner cleaned");
            }
        }
    }

    [Fact]
    public void End_of_frame_comes_after_drawing_and_begun_there_in_the_next_frame()
    {
        world.Phases.Drawing = () => heard.Add("drawn");
        host.StartRoutine(Script());
        world.Step(2);
        // The second wait begins after the first frame was drawn, so it lasts until the second
        // frame has been drawn.
        Assert.Equal(["drawn", "end", "drawn", "end again"], heard);

        IEnumerator Script()
        {
            yield return Pause.EndOfFrame;
            heard.Add("end");
            yield return Pause.EndOfFrame;
            heard.Add("end again");
        }
    }

    [Fact]
    public void Whoever_waits_goes_on_in_the_frame_in_which_the_other_ends_however_it_ends()
    {
        // Takes up its second pause in the first step and ends in the second.
        var ends = host.StartRoutine(Wait(2));
        host.StartRoutine(Follow(ends, "ended"));
        // This one runs on another component than its follower, so waiting works across owners.
        var fails = world.Runner.StartRoutine(Fail());
        host.StartRoutine(Follow(fails, "failed"));
        var stopped = world.Runner.StartRoutine(Wait(100));
        host.StartRoutine(Follow(stopped, "stopped"));

        world.Step();
        Assert.Equal(["failed"], heard);
        world.Step();
        Assert.Equal(["failed", "ended"], heard);
        world.Runner.StopRoutine(stopped);
        world.Step();
        // The stop came between two steps, so the follower goes on in the next one.
        Assert.Equal(["failed", "ended", "stopped"], heard);
        Assert.Single(world.TakeErrors());

        IEnumerator Follow(Routine other, string how)
        {
            yield return other;
            heard.Add(how);
        }

        IEnumerator Fail()
        {
            yield return null;
            throw new InvalidOperationException("broken");
        }
    }

    [Fact]
    public void It_ends_with_its_objects_activity_not_with_its_component()
    {
        var routine = host.StartRoutine(Wait(100));
        // Disabling the component leaves its routine running; only the inactive object below ends
        // it, and at once, without a step.
        host.Enabled = false;
        Assert.False(routine.IsDone);
        host.Object.SetActive(false);
        Assert.True(routine.IsDone);

        // On an inactive object the start gives a routine that is already done, and reports one
        // error.
        Assert.True(host.StartRoutine(Wait(1)).IsDone);
        Assert.Single(world.TakeErrors());
    }

    [Fact]
    public void One_that_the_last_hook_starts_goes_with_its_object()
    {
        var leaving = world.CreateObject("leaving").AddComponent<Leaving>();
        world.Destroy(leaving.Object);
        world.Step();
        // The farewell would wait for 100 frames, so being done after one step means that it was
        // ended along with its object.
        Assert.True(leaving.Farewell!.IsDone);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0.5, 30)]
    public void Seconds_of_game_time(double seconds, int frames)
    {
        var routine = host.StartRoutine(Script());
        // Half a second is 30 frames of a sixtieth each: not done after 29, done by 31. The extra
        // frame leaves room for rounding.
        world.Step(frames - 1);
        Assert.False(routine.IsDone);
        world.Step(2);
        Assert.True(routine.IsDone);

        IEnumerator Script()
        {
            yield return Pause.Seconds(seconds);
        }
    }

    private static IEnumerator Wait(int frames)
    {
        // Pauses once per frame asked for, so Wait(2) ends during the second step after its start;
        // zero would end within the start call.
        while (frames-- > 0)
            yield return null;
    }

    private sealed class Host : Component;

    private sealed class Leaving : Component
    {
        public Routine? Farewell { get; private set; }

        protected override void OnDestroyed() => Farewell = StartRoutine(Wait(100));
    }
}
