/*
 * Turns the records of a canvas into block models and those into views. The Deserialize methods
 * build the models from the inside out and join them at their snap points; CreateStrip and the
 * methods below it then follow these joins, not the records, to make the views. LoadBlockViews
 * does both for a whole canvas and turns a failure into a message, while the other public methods
 * let exceptions through.
 */
using System.Numerics;
using Kivo.Logger;
using Modules.Common.Features;
using Modules.SnapSystem;
using Pivra;

namespace Programming.Persistence;

/// <summary>
/// Only the making of views uses the world given here; placing a strip goes through the canvas
/// view's own SnapBlockWorld.
/// </summary>
public sealed class ProjectDeserializer(ISnapBlockWorld world) : IProjectDeserializer
{
    private const string LoadError = "Error when loading program";

    private static readonly ClassWide<ProjectDeserializer> Shared = new(() => new ProjectDeserializer(SnapSystemFacade.RealSnapBlockWorld));
    private static readonly ILog Logger = LogManager.GetLogger<ProjectDeserializer>();

    public static ProjectDeserializer InstanceForVisibleCanvas => Shared.Value;

    /// <summary>Where the views of the blocks go.</summary>
    public ISnapBlockWorld World { get; } = world;

    /// <summary>
    /// An empty strip gives null in its place, so the indices match those of the canvas's strips.
    /// </summary>
    public IReadOnlyList<IInstructionBlock?> CreateSequences(PCanvas canvas) =>
        canvas.positionedSequences.ConvertAll(strip => DeserializeSequence(strip.PositionedObject));

    public IReadOnlyList<Positioned<IDataBlock>> CreatePositionedDataBlocksWithNoOutput(PCanvas canvas) =>
        canvas.positionedDataBlocks.ConvertAll(DeserializePositionedDataBlock);

    public Positioned<IInstructionBlock?> DeserializePositionedSequence(Positioned<PSequence> sequence) =>
        new(DeserializeSequence(sequence.PositionedObject), sequence.position);

    public Positioned<IDataBlock> DeserializePositionedDataBlock(Positioned<PDataBlock> block) =>
        new(DeserializePDataBlock(block.PositionedObject), block.position);

    /// <summary>
    /// Each block is joined to the one before it: of A, B and C, B hangs from A and C from B, and A
    /// is returned.
    /// </summary>
    public IInstructionBlock? DeserializeSequence(PSequence sequence)
    {
        IInstructionBlock? first = null;
        IInstructionBlock? previous = null;
        foreach (var instruction in sequence.instructions)
        {
            previous = DeserializePInstruction(instruction, previous);
            first ??= previous;
        }

        return first;
    }

    public IDataBlock DeserializePDataBlock(PDataBlock block) => (IDataBlock)DeserializePBlock(block);

    /// <summary>None when its text is nowhere to be found.</summary>
    public Positioned<ICommentBlock>? DeserializePositionedComment(Positioned<PCommentBlock> comment)
    {
        var block = (ICommentBlock)DeserializePBlock(comment.PositionedObject);
        block.Identifier = comment.PositionedObject.identifier ?? "";
        // The text comes from the cache, not from the record; without it the block just made is
        // dropped.
        if (!CommentsCache.Instance.TryGetComment(block.Identifier, out var text))
            return null;

        block.SetComment(text);
        return new(block, comment.position);
    }

    public string? LoadBlockViews(PCanvas source, IProgrammingCanvasView canvasView)
    {
        try
        {
            // All records become models before the first view is made, so an unknown operation
            // leaves the canvas as it was. Comments are read here too, even if their feature is
            // off.
            var strips = source.positionedSequences.ConvertAll(DeserializePositionedSequence);
            var expressions = source.positionedDataBlocks.ConvertAll(DeserializePositionedDataBlock);
            var comments = source.positionedCommentBlocks?.Select(DeserializePositionedComment).ToList();

            foreach (var strip in strips)
                CreateAndPlaceStrip(strip.PositionedObject, strip.position, canvasView);
            foreach (var expression in expressions)
                CreateAndPlaceStrip(expression.PositionedObject, expression.position, canvasView);
            // The raised numbers count strips first, then expressions, so empty strips must keep
            // their place as null. With two strips, number 3 is the second expression. The views
            // must exist by now, since raising goes through them.
            DrawOrder.Restore([.. strips.Select(strip => strip.PositionedObject), .. expressions.Select(value => value.PositionedObject)], source.viewState);
            if (FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.CommentBlocks))
                comments?.ForEach(comment => CreateAndPlaceStrip(comment?.PositionedObject, comment?.position ?? default, canvasView));
            return null;
        }
        catch (Exception error)
        {
            Logger.Error(LoadError, error);
            return LoadError;
        }
    }

    /// <param name="position">Of the first block, in the world.</param>
    public void CreateAndPlaceStrip(IBlock? block, Vector2 position, IProgrammingCanvasView canvasView)
    {
        // An empty strip, or a block without a view to snap, is passed over. Placing comes last,
        // when the views of the whole strip exist.
        if (block is not null && CreateStrip(block, canvasView) is { SnapBlockView: { } view })
            canvasView.SnapBlockWorld.PositionAndPlaceStrip(view, position);
    }

    public BlockView? CreateStrip(IBlock block, IProgrammingCanvasView canvasView) => block switch
    {
        IInstructionBlock instruction => CreateSequenceOnCanvas(instruction, canvasView),
        IDataBlock data => CreateDataBlockView(data, canvasView),
        ICommentBlock comment => CreateCommentBlockView(comment, canvasView),
        _ => null,
    };

    public BlockView CreateSequenceOnCanvas(IInstructionBlock first, IProgrammingCanvasView canvasView)
    {
        var view = CreateInstructionView(first, canvasView);
        // Blocks in a row are taken by this loop; only lanes and plugged blocks go deeper by
        // recursion.
        for (var block = first.NextInstruction; block is not null; block = block.NextInstruction)
            CreateInstructionView(block, canvasView);
        return view;
    }

    private IInstructionBlock DeserializePInstruction(PInstruction record, IInstructionBlock? previous)
    {
        var block = (IInstructionBlock)DeserializePBlock(record);
        // The lanes are filled before the block joins its predecessor. The first block of a
        // sequence stays unjoined here, and SetInners ties it to its lane if it has one.
        SetInners(record, block);
        if (previous is not null)
            Attach(block, BlockModelFactory.FlowInSnapPointName, previous, BlockModelFactory.FlowOutSnapPointName);
        return block;
    }

    private IBlock DeserializePBlock(PBlock record)
    {
        var definition = BlockModelFactory.DefinitionManager.GetBlockDefinition(record.operation)
            ?? throw new ArgumentException("unknown operation: " + record.operation);
        var block = BlockModelFactory.CreateBlock(definition);
        SetParameters(record, block);
        return block;
    }

    /// <summary>Whatever the record leaves open keeps the parameter's default; what it has too much is passed over.</summary>
    private void SetParameters(PBlock record, IBlock block)
    {
        // Zip pairs by position and stops at the shorter list. With three parameters and the
        // literals 5 and null, the first becomes 5 and the other two keep their defaults.
        foreach (var (parameter, literal) in block.Parameters.Zip(record.literalParams ?? []))
        {
            if (literal is not null)
                parameter.DefaultValueProvider.SetValue(StoredLiteral.For(parameter.ParameterDefinition, literal));
        }

        // Read apart from the literals, so a parameter can have both a value of its own and a
        // block plugged in. The plugged block is complete, with its own parameters, before it is
        // attached.
        foreach (var (parameter, plugged) in block.Parameters.Zip(record.blockParams ?? []))
        {
            if (plugged is not null)
            {
                var value = DeserializePDataBlock(plugged);
                SnapSystemFacade.AttachSnapPoint(value.GetTopSnapPoint(), PointOf(block, BlockModelFactory.GetParameterSnapPointName(parameter.Position)));
            }
        }
    }

    private void SetInners(PInstruction record, IInstructionBlock block)
    {
        // A block without lanes has null Inners, which makes the comparison false and skips the
        // loop. The record must hold at least as many lanes as the block; further ones aren't
        // read.
        for (var i = 0; i < block.Inners?.Length; i++)
        {
            // An empty lane gives null and leaves its start point free.
            if (DeserializeSequence(record.innerSequences![i]) is { } first)
                Attach(first, BlockModelFactory.FlowInSnapPointName, block, BlockModelFactory.GetInnerStartSnapPointName(i));
        }
    }

    /// <summary>
    /// The block being added comes first, the one it is hung on second.
    /// </summary>
    private static void Attach(IBlock block, string pointName, IBlock placed, string placedPointName) =>
        SnapSystemFacade.AttachSnapPoint(PointOf(block, pointName), PointOf(placed, placedPointName));

    /// <summary>
    /// A missing point throws, so a block that can't stand where the record has it fails the load
    /// instead of being left loose.
    /// </summary>
    private static SnapPoint PointOf(IBlock block, string name) => block.GetSnapPointByName(name)
        ?? throw new ArgumentException($"The block {block.Definition.TypeName} has no point \"{name}\" to be connected by.");

    /// <summary>
    /// Makes the block's own view first, then those of its plugged values, then those of its lanes,
    /// each lane as a sequence of its own.
    /// </summary>
    private BlockView CreateInstructionView(IInstructionBlock block, IProgrammingCanvasView canvasView)
    {
        var view = BlockViewFactory.Instance.CreateInstructionView(block, World);
        PutOn(canvasView, view);
        CreateParameterViews(block, canvasView);
        foreach (var first in block.Inners ?? [])
        {
            if (first is not null)
                CreateSequenceOnCanvas(first, canvasView);
        }

        return view;
    }

    private BlockView? CreateDataBlockView(IDataBlock block, IProgrammingCanvasView canvasView)
    {
        // Without a view for this block, none is made for what is plugged into it either.
        if (BlockViewFactory.Instance.CreateDataBlockView(block, World) is not { } view)
            return null;

        PutOn(canvasView, view);
        CreateParameterViews(block, canvasView);
        return view;
    }

    private BlockView CreateCommentBlockView(ICommentBlock block, IProgrammingCanvasView canvasView)
    {
        var view = BlockViewFactory.Instance.CreateCommentView(block, World);
        PutOn(canvasView, view);
        // DeserializePositionedComment set the text before there was a view; it is set again now
        // that there is one.
        block.SetComment(block.CommentContent);
        return view;
    }

    private void CreateParameterViews(IBlock block, IProgrammingCanvasView canvasView)
    {
        foreach (var parameter in block.Parameters)
        {
            var socket = block.GetSnapPointByName(BlockModelFactory.GetParameterSnapPointName(parameter.Position));
            // Sockets that are missing, free or joined to something other than a data block are
            // skipped. CreateDataBlockView calls back here, so nested expressions are followed to
            // their ends.
            if (socket is { IsConnected: true, ConnectedTo.SnapBlock: IDataBlock pluggedIn })
                CreateDataBlockView(pluggedIn, canvasView);
        }
    }

    /// <summary>
    /// The canvas gets the parent of the view's transform, not the view itself, so the view must
    /// already have one.
    /// </summary>
    private static void PutOn(IProgrammingCanvasView canvasView, BlockView view) => canvasView.SetAsChild(view.Transform.Parent!);
}
