/*
 * Checks that deep nesting is refused with an error at each entrance: when a file is read, when a
 * record is written, and when blocks are snapped together on the canvas. Loops builds a tower of
 * nested loops as a record, and Show turns it into blocks on the current canvas. The snapping
 * tests measure from NestingLimit.MaxLevels, so they follow that limit if it changes, while the
 * file tests use fixed depths. Deep files are loaded on a thread with a small stack, where
 * unbounded recursion would show soon.
 */
using System.Numerics;
using Coding.Tests.Model;
using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Newtonsoft.Json;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Persistence;

/// <summary>Loops inside loops inside loops.</summary>
public sealed class DeepProgramTests : ProgramTest
{
    /// <summary>
    /// In bytes. A stack overflow cannot be caught in .NET and ends the process, so a regression
    /// here would take down the whole test run and not just one case.
    /// </summary>
    private const int SmallStack = 256 * 1024;

    [Theory]
    [InlineData(124, """{ "operation": "WaitForTime" }""", null)]
    [InlineData(124, "{ }", "operation")]
    [InlineData(124, "null", "instructions")]
    [InlineData(124, "{ broken", "Invalid")]
    [InlineData(127, "", "nested too deeply")]
    [InlineData(20_000, "", "nested too deeply")]
    public void No_file_overflows_the_stack(int loops, string innermost, string? refusal)
    {
        var folder = Samples.Copy(World, "StopAtRed");
        // Each loop opens four JSON levels, and the text around them opens six: 124 loops reach
        // 502 levels before the innermost text, and 127 reach 514.
        var opening = string.Concat(Enumerable.Repeat("""{ "operation": "CountLoop", "innerSequences": [{ "instructions": [""", loops));
        var closing = string.Concat(Enumerable.Repeat("] }] }", loops));
        folder.SaveText(
            "program.json",
            $$"""{ "mainCanvas": { "positionedSequences": [{ "PositionedObject": { "instructions": [{{opening}}{{innermost}}{{closing}}] } }] } }""");

        Exception? error = null;
        // The exception is caught inside the thread, since one that escaped it would end the
        // process. Join makes the result visible before it is checked.
        var thread = new Thread(() => error = Record.Exception(() => Load(folder)), SmallStack);
        thread.Start();
        thread.Join();

        if (refusal is null)
            Assert.Null(error);
        else
            Assert.Contains(refusal, Assert.IsAssignableFrom<JsonException>(error).Message);
    }

    [Fact]
    public void What_could_not_be_read_again_is_not_written() =>
        Assert.Contains("nested too deeply", Assert.ThrowsAny<JsonException>(() => JsonParser.Parser.SerializeToJson(Loops(130))).Message);

    /// <param name="pointName">Of the innermost loop of the tower.</param>
    [Theory]
    [InlineData(1, 1, "inner_start_0", true)]
    [InlineData(0, 1, "inner_start_0", false)]
    [InlineData(1, 2, "inner_start_0", false)]
    [InlineData(1, 2, "flow_out", true)]
    [InlineData(1, 3, "flow_out", false)]
    [MayLog("BlockSetCalculator")]
    public void Blocks_snap_into_others_only_as_deeply_as_can_be_saved(int levelsLeft, int draggedLevels, string pointName, bool snaps)
    {
        // The tower uses all levels but levelsLeft. Inside its innermost loop one dragged level
        // fits if one is left. After that loop, at flow_out, the dragged blocks stand beside it
        // and not in it, so two levels fit and three do not.
        var innermost = Show(Loops(NestingLimit.MaxLevels - levelsLeft));
        // An empty inner strip deserializes to null, which ends the walk at the innermost loop.
        while (innermost.Inners![0] is { } inner)
            innermost = inner;
        var dragged = Show(Loops(draggedLevels));

        Assert.Equal(snaps, IsOffered(Point(dragged, "flow_in"), Point(innermost, pointName)));

        var folder = Samples.Copy(World, "StopAtRed");
        var project = Load(folder);
        // The drag was computed but not dropped, so tower and dragged loops are still two strips,
        // and both must survive saving and loading.
        ProjectSerializer.Instance.Save(CanvasHandler.Instance.CurrentProgrammingCanvasView, project.program.mainCanvas, out _, out _, out _);
        PersistenceManager.Instance.SaveProjectToDisk(project, evenIfReadOnly: false);
        Assert.Equal(2, Load(folder).program.mainCanvas.positionedSequences.Count);
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    [MayLog("BlockSetCalculator")]
    public void The_same_holds_for_a_loop_around_them_and_for_values(int levelsLeft, bool snaps)
    {
        var tower = Show(Loops(NestingLimit.MaxLevels - levelsLeft));
        var around = Show(Loops(1));
        // Taken before the value is created, so the index from the end counts loops alone: the
        // loop of around comes last and the tower's innermost loop before it. A change in the
        // order of GetAllSnapBlocks would break that lookup.
        var blocks = SnapBlockManager.Instance.GetAllSnapBlocks().ToList();
        var value = Value("TimerRead");
        var nesting = new NestingLimit(blocks);

        Assert.Equal(snaps, nesting.Allows(SnapModelLogic.ValidateSnapCandidate(Point(around, "inner_start_0"), Point(tower, "flow_in"))!));
        // A value in a loop's parameter takes up a level just as an inner block does.
        Assert.Equal(snaps, nesting.Allows(SnapModelLogic.ValidateSnapCandidate(value.AnchorSnapPoint!, Point((IBlock)blocks[^2], "parameter_0"))!));
    }

    private static PProject Load(IProjectFolder folder) =>
        PersistenceManager.Instance.LoadProject(folder, allowProjectUpgrade: false, failOnValidationError: true, failOnWarnings: true);

    /// <summary>
    /// Zero gives an empty strip, so the innermost loop has an inner strip without blocks.
    /// </summary>
    private static PSequence Loops(int count) =>
        count == 0 ? new() : new() { instructions = [new PInstruction("CountLoop", null) { innerSequences = [Loops(count - 1)] }] };

    private static IInstructionBlock Show(PSequence strip)
    {
        var deserializer = ProjectDeserializer.InstanceForVisibleCanvas;
        var first = deserializer.DeserializeSequence(strip)!;
        deserializer.CreateAndPlaceStrip(first, Vector2.Zero, CanvasHandler.Instance.CurrentProgrammingCanvasView);
        return first;
    }

    /// <summary>Whether a drag that brings the two points together aims at the placed one.</summary>
    private static bool IsOffered(SnapPoint dragged, SnapPoint placed)
    {
        // The drag starts at the dragged point's own position and is then moved onto the placed
        // point, so the two points coincide when candidates are compared.
        var drag = new DragProcess(SnapModelLogic.PickUp(dragged.SnapBlock), SnapBlockManager.Instance.GetAllSnapBlocks(), dragged.VisualPosition);
        drag.ComputeBestCandidate(placed.VisualPosition);
        return drag.CurrentlyValidatedCandidate?.AllPairs.Any(pair => pair.Placed == placed) == true;
    }
}
