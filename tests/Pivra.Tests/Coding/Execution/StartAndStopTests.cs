/*
 * Follows a program from the press of play to the stop: calibration, the blocks that run before
 * and beside it, starts that fail or are refused, and what a stop ends. Tests build strips from
 * stored blocks, set up the surrounding blocks with SetupPreExecution, play, and compare what the
 * Note blocks and listeners wrote to Trace. The constructor supplies a strip that notes "strip"
 * and a block, "Humming", that waits for a condition that stays false and so doesn't end by
 * itself.
 */
using Programming;
using Programming.Persistence;
using static Pivra.Tests.Coding.Execution.StoredBlocks;

namespace Pivra.Tests.Coding.Execution;

/// <summary>What happens between a press of the play button and the first block, and after a press of stop.</summary>
public sealed class StartAndStopTests : ExecutionTest
{
    private readonly IInstructionBlock strip;

    public StartAndStopTests()
    {
        strip = Strip(Note("strip"));
        Define(new PCompositeBlockDefinition { typeName = "Humming", canvas = Running([Step("Start"), Step("WaitForTrue", false)]) });
    }

    [Fact]
    public void OnlyTheFirstPlayCalibrates()
    {
        Engine.RegisterExecutionStatusChangedAction((execution, isRunning) => Trace.Add($"{execution.ExecutionType} {(isRunning ? "starts" : "ends")}"));

        Play(strip);
        Assert.Equal(["Calibration starts", "Calibration ends", "Program starts", "strip", "Program ends"], Trace);

        Trace.Clear();
        Play(strip);
        Assert.Equal(["Program starts", "strip", "Program ends"], Trace);
    }

    [Fact]
    public void AProgramThatHasEndedByItselfPlaysAgainAfterTheHardwareHasChanged()
    {
        Play(strip);
        Manager.ResetCalibrationState();

        Play(strip);

        Assert.Equal(["strip", "strip"], Trace);
    }

    [Fact]
    public void ARunningProgramGoesOnWhenItCantBeCalibrated()
    {
        var slow = Strip(Instruction("WaitForTime", 1f), Note("slow"));
        Play(slow);
        Manager.ResetCalibrationState();

        // Calibration is due again, but the slow strip is still in its wait of one second. The
        // whole request is dropped: "strip" doesn't appear and "slow" appears once.
        Play(slow, strip);
        World.StepSeconds(2);

        Assert.Equal(["slow"], Trace);
    }

    [Fact]
    public void BlocksRunBeforeTheProgramAndBesideIt()
    {
        // The second and third arguments name blocks that run before the program, the last those
        // that run beside it. "Humming" can stand in the last without holding up the strip, and a
        // name that isn't defined is passed over.
        Manager.SetupPreExecution(new PProgram(new PCanvas(), ["TimerStop"], ["TimerStop", "InterruptOthers"], ["Humming", "no such block"]));

        Play(strip);

        Assert.Equal(["strip"], Trace);
        Assert.True(Engine.RootScope.HasAnyActivities);
    }

    [Fact]
    public void AStartThatFailsLeavesTheWayFreeForTheNext()
    {
        Manager.SetupPreExecution(new PProgram(new PCanvas(), ["WaitForTime"], null, null));
        Play(strip);
        Assert.Empty(Trace);

        Manager.SetupPreExecution(new PProgram(new PCanvas(), null, null, null));
        Play(strip);
        Assert.Equal(["strip"], Trace);
    }

    [Fact]
    public void AStartIsRefusedWhileAnotherIsBeingPrepared()
    {
        // "Humming" doesn't end, so this start stays in preparation.
        Manager.SetupPreExecution(new PProgram(new PCanvas(), null, ["Humming"], null));
        Play(strip);
        // With nothing left to wait for, the next two starts would play the strip at once if they
        // were accepted. The empty trace shows that they weren't.
        Manager.SetupPreExecution(new PProgram(new PCanvas(), null, null, null));
        Manager.GlobalStart();
        Manager.GlobalStart();
        World.Step(2);
        Assert.Empty(Trace);

        // The stop gives up the start in preparation, which frees the way for the next.
        Manager.GlobalStop();
        Play(strip);
        Assert.Equal(["strip"], Trace);
    }

    [Fact]
    public void TappingARunningTriggerEndsTheStripThatItHasStarted()
    {
        var trigger = Headed(Instruction("StartOnTrue", true), Note("fired"), Instruction("WaitForTime", 1f), Note("done"));

        // The first tap starts the strip, which notes "fired" and waits a second. The second tap
        // comes after half a second, so "done" must not appear, even two seconds later.
        for (var taps = 0; taps < 2; taps++)
        {
            Manager.ToggleTriggerThread(trigger);
            World.StepSeconds(0.5);
        }

        World.StepSeconds(2);
        Assert.Equal(["fired"], Trace);
        Assert.True(Engine.CurrentExecution!.IsComplete);
    }

    [Fact]
    public void AStopLeavesNothingRunning()
    {
        var fork = Instruction("ForkJoin");
        Fill(fork, 0, Instruction("WaitForTime", 1f), Note("late"));
        Fill(fork, 1, Loop(Instruction("LoopForever"), Instruction("TimerPreset", 1f)));
        // Each strip is busy in its own way when the stop comes: parallel branches with a timed
        // wait and an endless loop, a condition that stays false, a started trigger, and a global
        // variable set to 5.
        Play(
            Strip(fork, Note("late")),
            Strip(Loop(Instruction("CountLoop", 3f), Instruction("WaitForTrue", false)), Note("late")),
            Headed(Instruction("StartOnTrue", true), Instruction("WaitForTime", 1f), Note("late")),
            Strip(Instruction("GlobalVariableStore", 1f, 5f)));
        // Kept here because the engine lets go of its current execution at the stop.
        var run = Engine.CurrentExecution!;

        Manager.GlobalStop();

        Assert.Equal((true, 0, null), (run.IsComplete, Dispatcher.Instance.Count, Engine.CurrentExecution));
        Assert.Null(Engine.RootScope.GlobalVariableScope.GetValue("v1"));
        // Pushing the stopped run by hand and waiting past the one-second delays would bring out
        // "late" if a thread had survived.
        run.RunForAWhile();
        World.StepSeconds(3);
        Assert.Empty(Trace);
    }

    [Fact]
    public void AStopSwitchesOffOneThingAfterAnother()
    {
        RecordingOutputs.Register(Trace);
        Play(Strip(Instruction("WaitForTime", 1f)));
        Engine.RegisterExecutionStatusChangedAction((_, isRunning) => Trace.Add("threads"));
        Engine.OnProgramExecutionEndedFromWithin += () => Trace.Add("host");
        // Clears what the start wrote. The listeners above joined after it, so "threads" and
        // "host" can come from the stop alone.
        Trace.Clear();

        Manager.FullStop();

        Assert.Equal(["effects", "clips", "widgets", "threads", "volume", "host"], Trace);
    }
}
