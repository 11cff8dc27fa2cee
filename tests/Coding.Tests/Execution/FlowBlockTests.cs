/*
 * Checks the blocks that steer control: loops, forks, switches, waits, triggers, events,
 * interrupts and the end of a program. The tests build strips whose Note blocks write to Trace,
 * play them, step the simulated time and then look at which notes arrived. As Play has already
 * used two frames, the times stepped afterwards keep some distance from the limit under test, such
 * as 0.9 and then 0.2 seconds around a wait of one second.
 */
namespace Coding.Tests.Execution;

public sealed class FlowBlockTests : ExecutionTest
{
    /// <summary>
    /// Halves round up, so 2.5 makes three passes and 2.4 two. Zero and negative counts skip the
    /// body and go straight on.
    /// </summary>
    [Theory]
    [InlineData(2.5f, 3)]
    [InlineData(2.4f, 2)]
    [InlineData(0f, 0)]
    [InlineData(-1f, 0)]
    public void A_count_loop_rounds_its_count(float count, int passes)
    {
        var loop = Instruction("CountLoop", count);

        // The body sets the count to 100 during the first pass. The number of passes stays as it
        // was, because the loop reads its count once, on entry.
        Play(Strip(Loop(loop, Note("pass"), Do(() => Set(loop, 0, 100f))), Note("after")));

        Assert.Equal([.. Enumerable.Repeat("pass", passes), "after"], Trace);
    }

    [Fact]
    public void A_while_loop_looks_before_every_pass()
    {
        var loop = Instruction("WhileLoop", true);

        // The condition is read anew for each pass: it is still true with one or two notes in the
        // trace, and the third pass sets it to false.
        Play(Strip(Loop(loop, Note("pass"), Do(() => Set(loop, 0, Trace.Count < 3))), Note("after")));

        Assert.Equal(["pass", "pass", "pass", "after"], Trace);
    }

    [Fact]
    public void A_fork_waits_for_both_lanes_and_a_switch_takes_one()
    {
        var fork = Instruction("ForkJoin");
        Fill(fork, 0, Instruction("WaitForTime", 1f), Note("slow"));
        Fill(fork, 1, Note("fast"));
        var choice = Instruction("IfSwitch", true);
        // Only lane 1 is filled. With a true condition the switch takes the empty lane 0, so "no"
        // must not appear and the strip goes on to "chosen".
        Fill(choice, 1, Note("no"));

        Play(Strip(fork, Note("joined"), choice, Note("chosen")));
        Assert.Equal(["fast"], Trace);

        World.StepSeconds(1.1);
        Assert.Equal(["fast", "slow", "joined", "chosen"], Trace);
    }

    /// <summary>
    /// Expected is the end of the wait in seconds, compared with 1 after the first step and with 2
    /// after the second. A wait of 1 is therefore open at the first look and over at the second, a
    /// negative one is over at once, and 1e30 stays open.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(-1e30f, 0)]
    [InlineData(1f, 1)]
    [InlineData(1e30f, double.PositiveInfinity)]
    public void A_wait_ends_in_its_time(float seconds, double expected)
    {
        Play(Strip(Note("before"), Instruction("WaitForTime", seconds), Note("after")));

        World.StepSeconds(0.9);
        Assert.Equal(expected < 1, Trace.Contains("after"));
        World.StepSeconds(0.2);
        Assert.Equal(expected < 2, Trace.Contains("after"));
    }

    [Fact]
    public void An_edge_trigger_waits_for_a_change_and_restarts_its_strip()
    {
        var trigger = Instruction("StartOnEdge", true);
        Play(Headed(trigger, Note("fired"), Instruction("WaitForTime", 10f), Note("done")));
        Assert.Empty(Trace);

        // The trigger starts out true, which is no change and fires nothing. Of these values only
        // the second and the last rise from false to true. The last one comes while the strip is
        // still in its ten-second wait and restarts it, hence two "fired" but one "done".
        foreach (var condition in new[] { false, true, true, false, true })
        {
            Set(trigger, 0, condition);
            World.Step(3);
        }

        World.StepSeconds(11);
        Assert.Equal(["fired", "fired", "done"], Trace);
    }

    [Fact]
    public void A_trigger_starts_its_strip_anew_while_its_condition_holds()
    {
        var trigger = Instruction("StartOnTrue", true);
        Play(Headed(trigger, Note("fired"), Instruction("WaitForTime", 1f)));

        World.StepSeconds(2.5);

        // Each run of the strip lasts about a second and the next begins when it ends, so runs
        // start near 0, 1 and 2 seconds.
        Assert.Equal(3, Trace.Count);
    }

    [Fact]
    public void A_call_starts_the_strips_of_its_channel_and_goes_on()
    {
        Play(
            Headed(Instruction("EventStart", 3f), Note("first")),
            Headed(Instruction("EventStart", 3f), Note("second")),
            Headed(Instruction("EventStart", 4f), Note("other channel")),
            Strip(Instruction("EventTrigger", 3f), Note("caller")));

        // Sorting leaves the order of the strips open; the test fixes only that both strips of
        // channel 3 ran, that channel 4 stayed silent and that the caller went on.
        Assert.Equal(["caller", "first", "second"], Trace.Order());
    }

    [Fact]
    public void Interrupting_others_leaves_those_that_wait_for_it_and_what_triggers_have_started()
    {
        var trigger = Instruction("StartOnTrue", true);
        var fork = Instruction("ForkJoin");
        Fill(fork, 0, Instruction("WaitForTime", 1f), Instruction("InterruptOthers"), Note("interrupted them"));
        Fill(fork, 1, Instruction("WaitForTime", 2f), Note("other lane"));

        Play(
            Headed(trigger, Loop(Instruction("CountLoop", 1f), Instruction("WaitForTime", 2f)), Note("triggered")),
            Strip(fork, Note("joined")),
            Strip(Instruction("WaitForTime", 2f), Note("other strip")));
        World.StepSeconds(10);

        // After one second the interrupt ends the other lane and the other strip. The strip
        // holding the fork survives, since it waits for the interrupting lane. "triggered" appears
        // just once in ten seconds: the run already started finishes, but the trigger no longer
        // starts new ones.
        Assert.Equal(["interrupted them", "joined", "triggered"], Trace);
    }

    [Fact]
    public void An_end_ends_the_whole_program_and_tells_the_host()
    {
        var ends = 0;
        Engine.OnProgramExecutionEndedFromWithin += () => ends++;

        Play(Headed(Instruction("StartOnTrue", false)), Strip(Instruction("WaitForTime", 1f), Note("other")), Strip(Note("end"), Instruction("End")));
        World.StepSeconds(2);

        // Neither the waiting strip nor the trigger that still watches its condition keeps the
        // program alive after the End block.
        Assert.Equal(["end"], Trace);
        Assert.Equal((1, null), (ends, Engine.CurrentExecution));
    }
}
