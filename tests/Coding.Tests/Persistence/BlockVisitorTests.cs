/*
 * Builds small projects in memory and checks which blocks a visitor reports, and in what order.
 * Project puts the given blocks on the main canvas and turns each tuple into a composite
 * definition with a strip of its own. Visit runs the traversal between its before and after calls
 * and joins the operations that Recorder collected, so the expected strings are the traversal
 * order itself.
 */
using Coding.Tests.Model;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Persistence;

public sealed class BlockVisitorTests : ProgramTest
{
    /// <summary>
    /// The first ping is followed into its definition (Start, pong), and pong into its own (ping,
    /// End). The ping inside pong and the second one in the loop are reported but not entered
    /// again, which also ends the recursion between the two definitions. The loop's parameters come
    /// after its inner strips, and the null one adds nothing.
    /// </summary>
    [Fact]
    public void Each_block_of_ones_own_is_entered_once()
    {
        var loop = new PInstruction("CountLoop", null) { innerSequences = [Strip(new PInstruction("ping", null), new PInstruction("ping", null))] };
        loop.AddParameter(new PDataBlock("TimerRead")).AddParameter(null);
        var project = Project([loop], ("ping", ["Start", "pong"]), ("pong", ["ping", "End"]));

        Assert.Equal("CountLoop ping Start pong ping End ping TimerRead", Visit(project));
    }

    [Fact]
    public void What_runs_beside_the_program_counts_too()
    {
        var project = Project([new PInstruction("Start", null)], ("hum", ["PlaySound"]), ("unused", ["Negate"]));
        project.program.backdrops = ["DrivebaseBothBrake", "hum"];
        project.program.calibration = ["hum"];
        BlockDefinitionManager.Instance.SetCustomBlockSet(project.compositeBlockDefinitions.ConvertAll(BlockModelFactory.CreateCompositeBlockDefinition));

        // The block hum is both a backdrop and a calibration block yet appears once;
        // DrivebaseBothBrake, which has no definition in the project, does not appear.
        Assert.Equal("Start hum PlaySound", Visit(project));
        Assert.True(project.UsesOperationInstance("PlaySound"));
        Assert.False(project.UsesOperationInstance("Negate"));
        Assert.True(project.UsesOperationDefinition("Negate"));
        // The canvas itself holds just Start; PlaySound is reached through the program's
        // backdrops.
        Assert.False(project.program.mainCanvas.UsesOperationInstance("PlaySound", project.compositeBlockDefinitions));
    }

    private static string Visit(PProject project)
    {
        var visitor = new Recorder();
        visitor.BeforeVisitingAllBlocks();
        project.AcceptBlockVisitor(visitor);
        visitor.AfterVisitingAllBlocks();
        return string.Join(' ', visitor.Visited);
    }

    private static PProject Project(PInstruction[] blocks, params (string TypeName, string[] Blocks)[] definitions) => new(
        null,
        null!,
        new PProgram(Canvas(blocks), null, null, null),
        null,
        [.. definitions.Select(definition => new PCompositeBlockDefinition(
            BlockType.Instruction, Category.Composite, 0, null, null, null, definition.TypeName, null, 0, false)
        {
            canvas = Canvas([.. definition.Blocks.Select(typeName => new PInstruction(typeName, null))]),
        })]);

    private static PCanvas Canvas(params PInstruction[] blocks) => new([new Positioned<PSequence>(Strip(blocks), default)], null, null);

    private static PSequence Strip(params PInstruction[] blocks) => new() { instructions = [.. blocks] };

    private sealed class Recorder : PBlockVisitor
    {
        public List<string> Visited { get; } = [];

        public override void VisitBlock(PBlock block) => Visited.Add(block.operation);
    }
}
