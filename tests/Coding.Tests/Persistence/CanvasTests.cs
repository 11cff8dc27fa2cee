/*
 * Checks that canvas records survive being turned into blocks and saved back. Show deserializes a
 * canvas and gives each root block a view at its recorded place, CanvasOf hands those blocks to
 * the serializer, and Save writes them into a record and returns what was learned about parameters
 * and result type. One test goes through the real canvas view and another through files on disk.
 * The deserializer, serializer and block definitions are shared singletons, so a project's own
 * blocks are registered before its canvases are shown.
 */
using System.Numerics;
using Coding.Tests.Model;
using Modules.Common.Features;
using Modules.SnapSystem;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Persistence;

public sealed class CanvasTests : ProgramTest
{
    public static TheoryData<string> SampleNames => Samples.Names;

    [Theory]
    [MemberData(nameof(SampleNames))]
    public void Blocks_become_the_records_that_they_were_made_of(string name)
    {
        var project = PersistenceManager.Instance.LoadProject(Samples.Copy(World, name), false, failOnValidationError: true, failOnWarnings: true);
        BlockDefinitionManager.Instance.SetCustomBlockSet(project.compositeBlockDefinitions.ConvertAll(BlockModelFactory.CreateCompositeBlockDefinition));

        foreach (var canvas in project.compositeBlockDefinitions.Select(block => block.canvas).Append(project.program.mainCanvas))
        {
            // The text is taken first because Save writes into the same canvas that the blocks
            // were made from.
            var text = JsonParser.Parser.SerializeToJson(canvas);
            Save(Show(canvas), canvas);
            Assert.Equal(text, JsonParser.Parser.SerializeToJson(canvas));
        }
    }

    /// <summary>
    /// Positions are compared for exact equality, so a rounding error on the way to the view and
    /// back would fail the test.
    /// </summary>
    [Fact]
    public void Places_survive_the_canvas_to_their_last_digit()
    {
        var random = new Random(1);
        var canvas = new PCanvas();
        for (var i = 0; i < 30; i++)
        {
            // The fixed seed repeats the same places on each run. The factor i * i spreads them
            // from the origin, at i = 0, to at most 420.5 units along an axis, at i = 29, so small
            // and large coordinates are both covered.
            var place = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * i * i;
            canvas.positionedSequences.Add(new(new PSequence { instructions = [new PInstruction("Start", null)] }, place));
        }

        var (view, saved) = (CanvasHandler.Instance.CurrentProgrammingCanvasView, new PCanvas());
        Assert.Null(ProjectDeserializer.InstanceForVisibleCanvas.LoadBlockViews(canvas, view));
        // The camera moves between loading and saving to show that saved places do not depend on
        // where it looks.
        CameraManager.Instance.CameraWorldPosition = new Vector3(3.3f, -7.1f, 0);
        World.Step(2);
        Save(view, saved);

        Assert.Equal(canvas.positionedSequences.Select(strip => strip.position), saved.positionedSequences.Select(strip => strip.position));
    }

    [Fact]
    public void A_canvas_tells_how_its_parameters_are_used()
    {
        var canvas = new PCanvas(
            [Strip(
                new PInstruction("DrivebaseBothSpeedSteering", null).AddParameter(new PDataBlock("Parameter-N1")).AddParameter(new PDataBlock("Parameter-N1")),
                new PInstruction("DrivebaseBothSpeedTank", null).AddParameter(new PDataBlock("Parameter-N3")).AddParameter(new PDataBlock("Parameter-N3")))],
            [new(new PDataBlock("DrivebaseTiltGetImpactBool"), default), new(new PDataBlock("TimerRead"), default)],
            null);

        var (parameters, type, flavour) = Save(Show(canvas), canvas);

        // One entry per parameter number up to the highest in use: N1 fills both slots of the
        // steering block and comes out Plain, N2 is not used and is Plain too, and N3 fills both
        // slots of the tank block and comes out as Speed.
        Assert.Equal([ValueFlavourType.Plain, ValueFlavourType.Plain, ValueFlavourType.Speed], parameters.Select(parameter => parameter.Type));
        // The canvas type is Bool, as for the first of the two loose values; the line below shows
        // that a canvas without values counts as Num.
        Assert.Equal((PDataType.Bool, ValueFlavour.Plain), (type, flavour));
        Assert.Equal(PDataType.Num, Save(new CanvasOf([], []), new PCanvas()).Type);
    }

    [Fact]
    public void What_a_record_leaves_open_keeps_its_default()
    {
        var deserializer = ProjectDeserializer.InstanceForVisibleCanvas;
        var block = deserializer.DeserializeSequence(new PSequence { instructions = [new PInstruction("DrivebaseBothSpeedSteeringDuration", [null, 7L])] })!;

        // The null in the first slot and the missing third entry leave the defaults 50 and 1 in
        // place, while the given 7 replaces the second.
        Assert.Equal([50f, 7L, 1f], block.Parameters.Select(parameter => parameter.DefaultValueProvider.Value));
        Assert.Equal(
            "unknown operation: Nothing",
            Assert.Throws<ArgumentException>(() => deserializer.DeserializePDataBlock(new PDataBlock("Nothing"))).Message);
        // Start is a known operation but an instruction, so it fails as a value with a cast error
        // and not as an unknown operation.
        Assert.Throws<InvalidCastException>(() => deserializer.DeserializePDataBlock(new PDataBlock("Start")));
    }

    /// <summary>
    /// JSON has no number literal for NaN or infinity, so the values make the whole trip through
    /// the file to show that they return as floats and not as text.
    /// </summary>
    [Fact]
    public void A_number_that_is_not_finite_comes_back_as_a_number()
    {
        var folder = Samples.Copy(World, "StopAtRed");
        var canvas = new PCanvas([Strip(new PInstruction("DrivebaseBothSpeedTank", [float.NaN, float.NegativeInfinity]))], null, null);
        PersistenceManager.Instance.SaveProjectToDisk(new PProject(null, folder, new PProgram(canvas, null, null, null), null, null), false);

        var project = PersistenceManager.Instance.LoadProject(folder, false, failOnValidationError: true, failOnWarnings: true);

        var block = ProjectDeserializer.InstanceForVisibleCanvas.CreateSequences(project.program.mainCanvas)[0]!;
        Assert.Equal([float.NaN, float.NegativeInfinity], block.Parameters.Select(parameter => parameter.DefaultValueProvider.Value));
    }

    /// <summary>
    /// The view shows no comments in either case. With the feature off, Save leaves the stored ones
    /// alone; with it on, the empty view is taken at its word and they are removed.
    /// </summary>
    [Fact]
    public void Stored_comments_stay_while_they_are_not_shown()
    {
        var canvas = new PCanvas { positionedCommentBlocks = [new(new PCommentBlock("Comment", "id"), default)] };
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.None);
        Save(new CanvasOf([], []), canvas);
        Assert.Single(canvas.positionedCommentBlocks);

        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, FeatureManager.Mode.Release);
        Save(new CanvasOf([], []), canvas);
        Assert.Empty(canvas.positionedCommentBlocks);
    }

    private static Positioned<PSequence> Strip(params PBlock[] blocks) => new(new PSequence { instructions = [.. blocks.Cast<PInstruction>()] }, default);

    /// <summary>
    /// Overwrites the canvas with what the view holds and bundles the serializer's three out
    /// values, so that a test can take just the one it needs.
    /// </summary>
    private static (IReadOnlyList<ValueFlavour> Parameters, PDataType Type, ValueFlavour Flavour) Save(IReadableCanvasView view, PCanvas canvas)
    {
        ProjectSerializer.Instance.Save(view, canvas, out var parameters, out var type, out var flavour);
        return (parameters, type, flavour);
    }

    /// <summary>
    /// ConvertAll builds both lists at once, so the result no longer depends on the canvas and Save
    /// may write into that same canvas.
    /// </summary>
    private CanvasOf Show(PCanvas canvas)
    {
        var deserializer = ProjectDeserializer.InstanceForVisibleCanvas;
        return new CanvasOf(
            canvas.positionedSequences.ConvertAll(strip => Place(deserializer.DeserializePositionedSequence(strip))!),
            canvas.positionedDataBlocks.ConvertAll(block => Place(deserializer.DeserializePositionedDataBlock(block))!));
    }

    /// <summary>
    /// The blocks handed to CanvasOf carry no position of their own there, so each root gets a view
    /// at the recorded place for the serializer to read it back from. The block is set while the
    /// component is being added, before the view is moved.
    /// </summary>
    private T Place<T>(Positioned<T> item)
        where T : IBlock?
    {
        var view = World.CreateObject("View").AddComponent<SnapBlockView>(view => view.SnapBlock = item.PositionedObject);
        view.SetWorldPosition(item.position);
        return item.PositionedObject;
    }

    private sealed record CanvasOf(IEnumerable<IInstructionBlock> Strips, IEnumerable<IDataBlock> Expressions) : IReadableCanvasView
    {
        public IEnumerable<IInstructionBlock> GetSequences() => Strips;

        public IEnumerable<IDataBlock> GetExpressionRoots() => Expressions;

        public IEnumerable<ICommentBlock> GetCommentBlocks() => [];
    }
}
