/*
 * Walks a canvas view and fills the given PCanvas with records of its strips, free expressions,
 * view state and, where enabled, comments. Each root block gets a position; what hangs below it is
 * converted recursively, instructions through their inner lanes and data blocks through their
 * plugged-in parameters. The same walk notes how formal parameters are used, in a list that all
 * conversions of this instance share. The flavour and output properties are therefore to be read
 * after the conversion.
 */
using Modules.Common.Features;
using Modules.SnapSystem;

namespace Programming.Persistence;

/// <summary>Turns the blocks of one canvas into records. Make a new one each time.</summary>
internal sealed class SaveContext(PCanvas destPCanvas)
{
    private readonly ValueFlavourCalculator.CalculatorInstance valueFlavourCalculator = new();
    /// <summary>
    /// Index 0 stands for parameter number 1. A null entry means that no use with a known flavour
    /// has been met so far.
    /// </summary>
    private readonly List<ValueFlavour?> parameterValueFlavours = [];

    /// <summary>
    /// For each formal parameter that stands on the canvas, and those before it, what it is used as: plain where it is
    /// used in different ways or not at all.
    /// </summary>
    public IReadOnlyList<ValueFlavour> ParameterValueFlavours => parameterValueFlavours.ConvertAll(flavour => flavour ?? ValueFlavour.Plain);

    /// <summary>Of the first free expression.</summary>
    public PDataType OutputType { get; private set; } = PDataType.Num;

    /// <inheritdoc cref="OutputType"/>
    public ValueFlavour OutputValueFlavour { get; private set; } = ValueFlavour.Plain;

    public void Save(IReadableCanvasView view)
    {
        destPCanvas.positionedSequences =
            [.. view.GetSequences().Select(first => DuplicateSerializablePositionedSequence(first, stopCondition: null))];

        var expressions = view.GetExpressionRoots().ToList();
        // Only the first root decides the output. A canvas without free expressions keeps the
        // defaults, Num and Plain.
        if (expressions is [var output, ..])
            (OutputType, OutputValueFlavour) = (ModelUtil.PDataTypeFor(output.ValueType), valueFlavourCalculator.CalculateOutputValueFlavour(output));
        destPCanvas.positionedDataBlocks = expressions.ConvertAll(CreateSerializablePositionedDataBlock);
        // Replaces the draw order alone; the rest of the stored view state is carried over.
        destPCanvas.viewState = destPCanvas.viewState with { raised = DrawOrder.Of(view) };

        // Comments that aren't shown stay as they were stored.
        if (FeatureManager.Instance?.FeatureIsEnabled(FeatureManager.Feature.CommentBlocks) == true)
            destPCanvas.positionedCommentBlocks = [.. view.GetCommentBlocks().Select(CreateSerializablePositionedComment)];
    }

    /// <param name="stopCondition">The strip ends before the first block whose definition meets it.</param>
    public Positioned<PSequence> DuplicateSerializablePositionedSequence(IInstructionBlock first, Predicate<IBlockDefinition>? stopCondition) =>
        WithPosition(first, CreateSerializableSequence(first, stopCondition));

    public Positioned<PDataBlock> CreateSerializablePositionedDataBlock(IDataBlock block) => WithPosition(block, CreateSerializableDataBlock(block));

    private static Positioned<PCommentBlock> CreateSerializablePositionedComment(ICommentBlock block) =>
        WithPosition(block, new PCommentBlock(block.Definition.TypeName, block.Identifier));

    /// <summary>
    /// The block needs a view here, since its position is taken from there and isn't kept in the
    /// block's record.
    /// </summary>
    private static Positioned<T> WithPosition<T>(IBlock block, T record) => new(record, block.View!.GetWorldPosition());

    /// <summary>None when every parameter is without a value.</summary>
    private static IEnumerable<object?>? LiteralsOf(IBlock block)
    {
        // Nulls stay in the list so that a value's index remains that of its parameter: an empty
        // first and a 5 in the second give [null, 5], while two empty ones give null.
        var values = block.Parameters.Select(parameter => parameter.DefaultValueProvider.Value).ToList();
        return values.Exists(value => value is not null) ? values : null;
    }

    private PSequence CreateSerializableSequence(IInstructionBlock? first, Predicate<IBlockDefinition>? stopCondition = null)
    {
        var sequence = new PSequence();
        // A null first block gives an empty sequence, as for an empty lane. The stop condition is
        // tested before a block is added and isn't passed on to inner lanes, which are converted
        // to their end.
        for (var block = first; block is not null && stopCondition?.Invoke(block.Definition) != true; block = block.NextInstruction)
            sequence.instructions.Add(CreateSerializableInstruction(block));
        return sequence;
    }

    private PInstruction CreateSerializableInstruction(IInstructionBlock block) => new(block.Definition.TypeName, LiteralsOf(block))
    {
        blockParams = CreateParameterBlocks(block),
        innerSequences = block.Inners?.Select(lane => CreateSerializableSequence(lane)).ToList(),
    };

    private PDataBlock CreateSerializableDataBlock(IDataBlock block)
    {
        // Parameter numbers start at 1, list indexes at 0. As each nested data block is converted
        // here too, uses deep inside an expression are also registered.
        if (block.Definition is ParameterDataBlockDefinition definition)
            RegisterParameterBlockUse(block, definition.ParameterNr - 1);
        return new PDataBlock(block.Definition.TypeName, LiteralsOf(block)) { blockParams = CreateParameterBlocks(block) };
    }

    /// <summary>None when nothing is plugged in.</summary>
    private List<PDataBlock?>? CreateParameterBlocks(IBlock block)
    {
        // An open snap point leaves a null in its place, so that the blocks after it keep their
        // index. ToList runs the conversion once; without it the check below and later readers
        // would convert again and register uses again.
        var plugged = block.SnapPoints
            .Where(point => point.Attributes.PhysicalDirection == PhysicalDirection.Down)
            .Select(point => point.ConnectedTo?.SnapBlock is IDataBlock data ? CreateSerializableDataBlock(data) : null)
            .ToList();
        return plugged.Exists(data => data is not null) ? plugged : null;
    }

    private void RegisterParameterBlockUse(IDataBlock block, int index)
    {
        // Blocks can turn up in any order. If number 3 comes first, its index 2 makes the list
        // grow to three entries, and the two before it stay null until they are met.
        while (parameterValueFlavours.Count <= index)
            parameterValueFlavours.Add(null);

        // A use without a flavour changes nothing. The first flavour is taken as it is and a
        // different one turns the entry to Plain, which then stays: A, B, A ends as Plain, because
        // Plain differs from the last A.
        if (valueFlavourCalculator.CalculateValueFlavourForTopConnectedParameter(block) is { } flavour)
            parameterValueFlavours[index] = parameterValueFlavours[index] is { } known && known != flavour ? ValueFlavour.Plain : flavour;
    }
}
