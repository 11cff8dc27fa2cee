/*
 * Plays several strips side by side and checks that they share the time fairly and that a failure
 * or an interruption stays within the strip it hits. Failures come from a Do block that throws, or
 * from a FailingValue that stands in for the result of a plugged condition. Besides the trace, the
 * failure tests look at HasAnyActivities, which would reveal a thread left hanging without any
 * note.
 */
using Programming;

namespace Coding.Tests.Execution;

/// <summary>How the threads of a run take turns, and how they end.</summary>
public sealed class RunTests : ExecutionTest
{
    [Fact]
    public void Endless_strips_alternate_block_by_block()
    {
        Play(
            Strip(Loop(Instruction("LoopForever"), Note("a"), Note("b"))),
            Strip(Loop(Instruction("LoopForever"), Note("1"), Note("2"))));

        // Each strip runs one block and then gives way to the other, so the notes interleave
        // instead of coming as "ab12".
        Assert.StartsWith("a1b2a1b2a1b2", string.Concat(Trace));
        var afterOneFrame = Trace.Count;
        World.Step();
        // A frame runs many blocks but not without limit, so endless loops neither freeze the
        // world nor crawl along at one block per frame.
        Assert.InRange(Trace.Count - afterOneFrame, 500, 1000);
    }

    [Fact]
    [MayLog("ExecutionThread")]
    public void A_failing_block_ends_its_strip_and_no_other()
    {
        var condition = Value("Negate");
        condition.ParameterValueProvider = new FailingValue();
        var wait = Instruction("WaitForTrue");
        Plug(condition, wait, 0);
        var fork = Instruction("ForkJoin");
        // The exception arises two levels down, in a loop inside a lane. It ends the loop, the
        // fork and the second lane that is still waiting, so neither "other lane" nor "after the
        // fork" is noted.
        Fill(fork, 0, Loop(Instruction("CountLoop", 2f), Do(() => throw new InvalidOperationException("broken"))));
        Fill(fork, 1, Instruction("WaitForTime", 1f), Note("other lane"));

        Play(Strip(fork, Note("after the fork")), Strip(wait, Note("after the wait")), Strip(Instruction("WaitForTime", 1f), Note("other")));
        World.StepSeconds(2);

        Assert.Equal(["other"], Trace);
        Assert.False(Engine.RootScope.HasAnyActivities);
    }

    [Fact]
    [MayLog("ExecutionThread")]
    public void A_condition_that_fails_while_it_is_waited_for_ends_its_strip_and_no_other()
    {
        var value = new FailingValue { Fails = false };
        var condition = Value("Negate");
        condition.ParameterValueProvider = value;
        var wait = Instruction("WaitForTrue");
        Plug(condition, wait, 0);

        Play(Strip(wait, Note("after the wait")), Strip(Instruction("WaitForTime", 1f), Note("other")));
        // The strip has read false and is already waiting, so the exception comes from a later
        // look at the condition and not from starting the block.
        value.Fails = true;
        World.StepSeconds(2);

        Assert.Equal(["other"], Trace);
        Assert.False(Engine.RootScope.HasAnyActivities);
    }

    [Fact]
    public void A_strip_that_starts_again_starts_afresh()
    {
        var strip = Strip(Note("a"), Instruction("WaitForTime", 1f), Note("b"));
        Play(strip);

        Manager.StartRootExecutionThread(strip, completionAction: null);
        World.StepSeconds(3);

        // The first run stood in its wait when the second began. Had it gone on beside the second,
        // there would be two "b".
        Assert.Equal(["a", "a", "b"], Trace);
    }

    [Fact]
    public void Taking_away_a_block_interrupts_the_strip_that_stands_there_with_all_that_it_started()
    {
        var wait = Instruction("WaitForTime", 1f);
        var other = Strip(Instruction("WaitForTime", 1f), Note("other"));
        var fork = Instruction("ForkJoin");
        Fill(fork, 0, Loop(Instruction("CountLoop", 3f), wait), Note("lane"));
        Fill(fork, 1, Instruction("WaitForTime", 2f), Note("other lane"));
        Play(Strip(fork, Note("after")), other);

        // The block stands in a loop within a lane, yet naming it ends the whole strip around it:
        // the rest of its lane, the second lane and what follows the fork.
        ExecutionManager.InterruptStrip([wait]);
        World.StepSeconds(5);

        Assert.Equal(["other"], Trace);
    }

    private sealed class FailingValue : AbstractValueProvider
    {
        public bool Fails { get; set; } = true;

        public override object GetValue(IValueReadAccess scope) => Fails ? throw new InvalidOperationException("broken") : false;
    }
}
