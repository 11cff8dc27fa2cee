/*
 * Builds composite blocks from stored canvases, registers them with Define and runs them by name
 * in strips or as values. Define has to come before the Instruction or Value that names the block.
 * After Play, StepSeconds moves the world's time on, and Trace then holds, in order, what the
 * notes and the canvases have left. Several canvases contain a send that must not happen, so an
 * entry that is missing from Trace says as much as one that is there.
 */
using Coding.Tests.Framework.Logging;
using Kivo.Logger;
using Programming;
using Programming.AtomicBlocks;
using Programming.Persistence;
using static Coding.Tests.Execution.StoredBlocks;

namespace Coding.Tests.Execution;

/// <summary>Blocks that were built from other blocks. Their canvases tell the trace by sending values to the host.</summary>
public sealed class CompositeBlockTests : ExecutionTest
{
    public CompositeBlockTests()
    {
        // A float is written without needless decimals, so 7f arrives in the trace as "7".
        SendValueOutOfZIBInstruction.OnBlockExecuted += (_, value) => Trace.Add($"{value}");
    }

    [Fact]
    public void A_composite_block_runs_its_canvas_with_what_it_is_given()
    {
        // The first strip sends the parameter, runs the lane twice and reaches End. That ends the
        // whole block, so the second strip, still in its wait of one second, never sends its 99.
        Define(new PCompositeBlockDefinition
        {
            typeName = "Twice",
            numberOfInnerSequences = 1,
            parameters = [new PFormalParameter { name = "value", type = PDataType.Num, defaultValue = new PProgramValue(new ProgramValue(0f)) }],
            canvas = Running(
                [Step("Start"), Fed("SendValueOutOfZIB", null, new PDataBlock("Parameter-N1")), Step("StripParameter-1"), Step("StripParameter-1"), Step("End")],
                [Step("Start"), Step("WaitForTime", 1f), Send(99f)]),
        });
        var twice = Loop(Instruction("Twice", 7f), Note("lane"));

        Play(Strip(twice, Note("after")));
        World.StepSeconds(2);

        Assert.Equal(["7", "lane", "lane", "after"], Trace);
    }

    [Fact]
    public void What_stands_in_a_lane_ends_with_the_composite_block()
    {
        // The first strip runs the lane while the second ends the block after one second. The
        // lane's loop passes at 0 and 0.7 seconds, and the pass due at 1.4 is cut off. What
        // follows the block still runs.
        Define(new PCompositeBlockDefinition
        {
            typeName = "Cut",
            numberOfInnerSequences = 1,
            canvas = Running([Step("Start"), Step("StripParameter-1")], [Step("Start"), Step("WaitForTime", 1f), Step("End")]),
        });
        var lane = Loop(Instruction("CountLoop", 5f), Note("pass"), Instruction("WaitForTime", 0.7f));

        Play(Strip(Loop(Instruction("Cut"), lane), Note("after")));
        World.StepSeconds(5);

        Assert.Equal(["pass", "pass", "after"], Trace);
    }

    [Theory]
    [InlineData("Start")]
    [InlineData("EventStart")]
    [InlineData("StartOnEdge")]
    public void Taking_a_running_block_out_of_a_lane_ends_the_strip_whatever_runs_the_lane(string head)
    {
        // Three ways to start the strip that runs the lane: with the block, on event 0, or when a
        // condition on v1 becomes true.
        var first = head switch
        {
            "EventStart" => Step(head, 0f),
            "StartOnEdge" => Fed(head, Operator("GreaterThanOperator", new PDataBlock("GlobalVariableFetch", [1f]))),
            _ => Step(head),
        };
        // The other strip triggers event 0 after 0.1 seconds and then waits ten more, which keeps
        // the block running throughout the test.
        Define(new PCompositeBlockDefinition
        {
            typeName = "Own",
            numberOfInnerSequences = 1,
            canvas = Running([Step("Start"), Step("WaitForTime", 0.1f), Step("EventTrigger", 0f), Step("WaitForTime", 10f)], [first, Step("StripParameter-1")]),
        });
        var wait = Instruction("WaitForTime", 2f);
        Play(Strip(Loop(Instruction("Own"), wait, Note("lane")), Note("after")));
        // Set only after Play, so that the condition changes while the strip is listening.
        Engine.Environment.RootValueScope.GlobalVariableScope.SetValue("v1", true);
        World.StepSeconds(0.5);

        // At 0.5 seconds the lane is still in its wait of two seconds. Removing that block must
        // end the outer strip as well, so neither "lane" nor "after" may come later.
        ExecutionManager.InterruptStrip([wait]);

        Assert.False(Engine.RootScope.HasAnyActivities);
        World.StepSeconds(3);
        Assert.Empty(Trace);
    }

    [Fact]
    public void A_stop_reaches_into_composite_blocks()
    {
        Define(new PCompositeBlockDefinition { typeName = "Slow", canvas = Running([Step("Start"), Step("WaitForTime", 1f), Send(1f)]) });
        Play(Strip(Instruction("Slow"), Note("after")));

        // The canvas is still in its first second, so neither its send nor the note behind the
        // block has run.
        Manager.GlobalStop();
        World.StepSeconds(2);

        Assert.Empty(Trace);
    }

    [Fact]
    public void A_composite_trigger_fires_with_the_trigger_on_its_canvas()
    {
        Define(new PCompositeBlockDefinition
        {
            typeName = "OnSignal",
            blockType = BlockType.Trigger,
            canvas = Running([Fed("StartOnEdge", Operator("GreaterThanOperator", new PDataBlock("GlobalVariableFetch", [1f]))), Step("WaitForTime", 1f), Send(1f)]),
        });
        // The block heads the strip like any trigger. "behind" must wait for the canvas to finish,
        // including its pause of one second, and so comes after the 1.
        Play(Headed(Instruction("OnSignal"), Note("behind")));

        Engine.Environment.RootValueScope.GlobalVariableScope.SetValue("v1", true);
        World.StepSeconds(2);

        Assert.Equal(["1", "behind"], Trace);
    }

    [Fact]
    public void A_reporter_gives_the_value_of_what_its_canvas_has_got_since()
    {
        // The record is kept because its canvas is filled only after the block is defined and in
        // use. The empty canvas gives null.
        var record = new PCompositeBlockDefinition { typeName = "Mine", blockType = BlockType.Reporter, outputType = PDataType.Num, canvas = new PCanvas() };
        Define(record);
        var mine = Value("Mine").ParameterValueProvider!;
        Assert.Null(mine.Evaluate(Engine.RootScope));

        // Neither the definition nor the block is made again, so Evaluate has to look at the
        // record's present canvas.
        record.canvas.positionedDataBlocks = Giving(new PDataBlock("PlusOperator", [1f, 2f])).positionedDataBlocks;

        Assert.Equal(3f, mine.Evaluate(Engine.RootScope));
    }

    [Fact]
    public void Blocks_that_use_each_other_end_somewhere()
    {
        // The appender and the root logger both have to let INFO through, or the message would not
        // be recorded.
        var log = new RecordingAppender { LevelFilter = LogLevel.INFO };
        LogManager.AddAppender(log);
        LogManager.RootLevel = LogLevel.INFO;
        // Ping needs Pong twice and Pong needs Ping twice, so the evaluations double at each
        // level. The limit must make the result 0 and be logged once, not once for every branch.
        Define(
            new PCompositeBlockDefinition { typeName = "Ping", blockType = BlockType.Reporter, outputType = PDataType.Num, canvas = Giving(Sum("Pong", "Pong")) },
            new PCompositeBlockDefinition { typeName = "Pong", blockType = BlockType.Reporter, outputType = PDataType.Num, canvas = Giving(Sum("Ping", "Ping")) },
            new PCompositeBlockDefinition { typeName = "Again", canvas = Running([Step("Start"), Step("Again"), Step("Again")]) });

        Assert.Equal(0f, Value("Ping").ParameterValueProvider!.Evaluate(Engine.RootScope));
        Assert.Single(log.Records, record => record.Text == "Recursion depth reached");

        Play(Strip(Instruction("Again")));
        World.Step(5);
        // The strip is still busy after five frames, so only the stop ends it. The records add up
        // over the test: one from the evaluation and one from this run make two.
        Assert.True(Engine.RootScope.HasAnyActivities);
        Manager.GlobalStop();
        Assert.False(Engine.RootScope.HasAnyActivities);
        Assert.Equal(2, log.Records.Count(record => record.Text == "Recursion depth reached"));
    }

    /// <summary>At each level, there are twice as many of them.</summary>
    [Fact]
    public void Blocks_that_use_each_other_side_by_side_fill_no_memory()
    {
        // Both strips of a block start the other block, so without a limit there would be 2, 4, 8
        // and so on, with 1024 at the tenth level.
        Define(
            new PCompositeBlockDefinition { typeName = "Left", canvas = Running([Step("Start"), Step("Right")], [Step("Start"), Step("Right")]) },
            new PCompositeBlockDefinition { typeName = "Right", canvas = Running([Step("Start"), Step("Left")], [Step("Start"), Step("Left")]) });
        // A forced collection leaves only what is still referenced, so growth means memory that is
        // really held.
        var before = GC.GetTotalMemory(forceFullCollection: true);
        Play(Strip(Instruction("Left")));
        World.StepSeconds(5);
        Assert.True(Growth() < 60, $"{Growth()} MB");

        Manager.GlobalStop();
        // One frame passes after the stop before memory is measured again.
        World.Step();
        Assert.True(Growth() < 10, $"{Growth()} MB");

        // Measured anew at each call against the figure taken before Play. The division drops
        // fractions, so 59.9 MB counts as 59.
        long Growth() => (GC.GetTotalMemory(forceFullCollection: true) - before) / 1_000_000;
    }

    /// <summary>
    /// The value goes in as the second argument, the same place that the first test feeds from a
    /// parameter.
    /// </summary>
    private static PInstruction Send(float value) => Step("SendValueOutOfZIB", 1f, value);

    private static PDataBlock Sum(string a, string b) => Operator("PlusOperator", new PDataBlock(a), new PDataBlock(b));
}
