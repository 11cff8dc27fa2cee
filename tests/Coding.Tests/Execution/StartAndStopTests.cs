/*
 * Follows a run from the start request to its end: calibration, blocks that run ahead of the
 * program or beside it, starts that fail or are refused, and the clearing up after a stop. The
 * one-note strip made in the constructor shows whether the program itself was reached. Tests that
 * need extra blocks hand them to SetupPreExecution before the start that is to use them.
 */
using Programming;
using Programming.Persistence;
using static Coding.Tests.Execution.StoredBlocks;

namespace Coding.Tests.Execution;

/// <summary>What happens between a press of the play button and the first block, and after a press of stop.</summary>
public sealed class StartAndStopTests : ExecutionTest
{
    /// <summary>
    /// Some tests play these same block instances twice, so a run must leave nothing in them that
    /// hinders the next.
    /// </summary>
    private readonly IInstructionBlock strip;

    public StartAndStopTests()
    {
        strip = Strip(Note("strip"));
        // Humming waits for a condition that stays false and so never completes; it keeps busy
        // whatever has to wait for it.
        Define(new PCompositeBlockDefinition { typeName = "Humming", canvas = Running([Step("Start"), Step("WaitForTrue", false)]) });
    }

    [Fact]
    public void Only_the_first_play_calibrates()
    {
        Engine.RegisterExecutionStatusChangedAction((execution, isRunning) => Trace.Add($"{execution.ExecutionType} {(isRunning ? "starts" : "ends")}"));

        Play(strip);
        Assert.Equal(["Calibration starts", "Calibration ends", "Program starts", "strip", "Program ends"], Trace);

        Trace.Clear();
        Play(strip);
        Assert.Equal(["Program starts", "strip", "Program ends"], Trace);
    }

    [Fact]
    public void A_program_keeps_the_world_awake_until_it_has_ended()
    {
        Play(Strip(Instruction("WaitForTime", 5f)));

        World.StepSeconds(4);
        Assert.True(World.IsAwake);
        World.StepSeconds(4);
        // The wait of five seconds is over by now, eight seconds in, and nothing else asks for
        // further frames.
        Assert.False(World.IsAwake);
    }

    [Fact]
    public void A_program_that_has_ended_by_itself_plays_again_after_the_hardware_has_changed()
    {
        Play(strip);
        Manager.ResetCalibrationState();

        Play(strip);

        // The reset makes a new calibration necessary, and the finished first program doesn't
        // stand in its way.
        Assert.Equal(["strip", "strip"], Trace);
    }

    [Fact]
    public void A_running_program_goes_on_when_it_cant_be_calibrated()
    {
        var slow = Strip(Instruction("WaitForTime", 1f), Note("slow"));
        Play(slow);
        Manager.ResetCalibrationState();

        Play(slow, strip);
        World.StepSeconds(2);

        // The second start needs a calibration, which the running program prevents. The start is
        // dropped as a whole: "strip" is missing, and "slow" comes once, from the run that was
        // left alone.
        Assert.Equal(["slow"], Trace);
    }

    [Fact]
    [MayLog("HeadlessExecution")]
    public void Blocks_run_before_the_program_and_beside_it()
    {
        Manager.SetupPreExecution(new PProgram(new PCanvas(), ["TimerStop"], ["TimerStop", "InterruptOthers"], ["Humming", "no such block"]));

        Play(strip);

        Assert.Equal(["strip"], Trace);
        // The program has ended, but Humming from the last list still runs. There it holds nothing
        // up, and the unknown name beside it doesn't spoil the start either.
        Assert.True(Engine.RootScope.HasAnyActivities);
    }

    [Fact]
    [MayLog("HeadlessExecution")]
    public void A_start_that_fails_leaves_the_way_free_for_the_next()
    {
        Manager.SetupPreExecution(new PProgram(new PCanvas(), ["WaitForTime"], null, null));
        Play(strip);
        Assert.Empty(Trace);

        // Without this the next start would get the failing block again. The strip must then run,
        // which shows that the failed start no longer counts as one in preparation.
        Manager.SetupPreExecution(new PProgram(new PCanvas(), null, null, null));
        Play(strip);
        Assert.Equal(["strip"], Trace);
    }

    [Fact]
    public void A_start_is_refused_while_another_is_being_prepared()
    {
        // In this list Humming has to finish before the program may begin, so the start stays in
        // preparation until it is stopped.
        Manager.SetupPreExecution(new PProgram(new PCanvas(), null, ["Humming"], null));
        Play(strip);
        Manager.SetupPreExecution(new PProgram(new PCanvas(), null, null, null));
        // The setup is free of Humming by now, but the earlier start is still being prepared, so
        // both requests are refused.
        Manager.GlobalStart();
        Manager.GlobalStart();
        World.Step(2);
        Assert.Empty(Trace);

        Manager.GlobalStop();
        Play(strip);
        Assert.Equal(["strip"], Trace);
    }

    [Fact]
    public void Tapping_a_running_trigger_ends_the_strip_that_it_has_started()
    {
        var trigger = Headed(Instruction("StartOnTrue", true), Note("fired"), Instruction("WaitForTime", 1f), Note("done"));

        for (var taps = 0; taps < 2; taps++)
        {
            // The first tap starts the trigger. The second comes half a second later, during the
            // wait of one second, and ends trigger and strip together, so "done" is never noted.
            Manager.ToggleTriggerThread(trigger);
            World.StepSeconds(0.5);
        }

        World.StepSeconds(2);
        Assert.Equal(["fired"], Trace);
        Assert.True(Engine.CurrentExecution!.IsComplete);
    }

    [Fact]
    public void A_stop_leaves_nothing_running()
    {
        var fork = Instruction("ForkJoin");
        Fill(fork, 0, Instruction("WaitForTime", 1f), Note("late"));
        Fill(fork, 1, Loop(Instruction("LoopForever"), Instruction("TimerPreset", 1f)));
        Play(
            Strip(fork, Note("late")),
            Strip(Loop(Instruction("CountLoop", 3f), Instruction("WaitForTrue", false)), Note("late")),
            Headed(Instruction("StartOnTrue", true), Instruction("WaitForTime", 1f), Note("late")),
            Strip(Instruction("GlobalVariableStore", 1f, 5f), Instruction("LocalVariableStore", 1f, 6f)));
        // The run is kept here because CurrentExecution is null after the stop, and the test still
        // needs to prod the old run.
        var run = Engine.CurrentExecution!;
        Assert.Equal(6f, Engine.RootScope.LocalVariableScope.GetValue("v1"));

        Manager.GlobalStop();

        // The stop takes effect at once, before any further frame: the run is complete, no call is
        // left in the dispatcher and both kinds of variables are emptied.
        Assert.Equal((true, 0, null), (run.IsComplete, Dispatcher.Instance.Count, Engine.CurrentExecution));
        Assert.Null(Engine.RootScope.GlobalVariableScope.GetValue("v1"));
        Assert.Null(Engine.RootScope.LocalVariableScope.GetValue("v1"));
        // Even when driven by hand, the stopped run must not execute another block.
        run.RunForAWhile();
        World.StepSeconds(3);
        Assert.Empty(Trace);
    }

    [Fact]
    public void A_stop_switches_off_one_thing_after_another()
    {
        Play(Strip(Instruction("WaitForTime", 1f)));
        Engine.RegisterExecutionStatusChangedAction((_, isRunning) => Trace.Add("threads"));
        Engine.OnProgramExecutionEndedFromWithin += () => Trace.Add("host");
        Trace.Clear();

        Manager.FullStop();

        // The threads have reported their end before the host is told, so a host that reacts to
        // the event finds them finished.
        Assert.Equal(["threads", "host"], Trace);
    }
}
