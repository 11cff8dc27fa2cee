/*
 * Turns a stored canvas into blocks and then gives those blocks views. LoadBlockViews first makes
 * all the models, then passes each strip, expression and comment to CreateAndPlaceStrip. That
 * creates the views through CreateStrip, which picks a method by the kind of block, and positions
 * the strip by its first view. Instructions recurse into their lanes, and parameters into the
 * expressions plugged into them.
 */
using System.Numerics;
using Kivo.Logger;
using Modules.Common.Features;

namespace Programming.Persistence;

/// <summary>How blocks come onto a canvas.</summary>
public sealed partial class ProjectDeserializer
{
    private const string LoadError = "Error when loading program";

    private static readonly ILog Logger = LogManager.GetLogger<ProjectDeserializer>();

    /// <summary>
    /// Returns null on success and a fixed message on failure; the exception itself goes only to
    /// the log.
    /// </summary>
    public string? LoadBlockViews(PCanvas source, IProgrammingCanvasView canvasView)
    {
        try
        {
            // All records are converted before the first view is made, so a record that can't be
            // read leaves the canvas as it was.
            var strips = source.positionedSequences.ConvertAll(DeserializePositionedSequence);
            var expressions = source.positionedDataBlocks.ConvertAll(DeserializePositionedDataBlock);
            // ToList matters: Select alone would put off the conversion until the views are being
            // placed. Comments are converted even when their feature is off.
            var comments = source.positionedCommentBlocks?.Select(DeserializePositionedComment).ToList();

            foreach (var strip in strips)
                CreateAndPlaceStrip(strip.PositionedObject, strip.position, canvasView);
            foreach (var expression in expressions)
                CreateAndPlaceStrip(expression.PositionedObject, expression.position, canvasView);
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
        // Nothing is placed for a missing block, a kind without a view or a view without a snap
        // block view.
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
        // Later blocks get views too, but only the first is returned, since the strip is placed by
        // it.
        for (var block = first.NextInstruction; block is not null; block = block.NextInstruction)
            CreateInstructionView(block, canvasView);
        return view;
    }

    private BlockView CreateInstructionView(IInstructionBlock block, IProgrammingCanvasView canvasView)
    {
        var view = BlockViewFactory.Instance.CreateInstructionView(block, World);
        PutOn(canvasView, view);
        CreateParameterViews(block, canvasView);
        // Lanes are walked depth first: a loop holding A and B gets its own view, then A's with
        // everything inside it, then B's. A null entry is an empty lane.
        foreach (var first in block.Inners ?? [])
        {
            if (first is not null)
                CreateSequenceOnCanvas(first, canvasView);
        }

        return view;
    }

    private BlockView? CreateDataBlockView(IDataBlock block, IProgrammingCanvasView canvasView)
    {
        // Without a view the branch ends here, so blocks plugged into this one get none either.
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
        block.SetComment(block.CommentContent);
        return view;
    }

    /// <summary>
    /// Works with CreateDataBlockView in turns until a block has nothing plugged in. For 1 + (2 *
    /// 3) built from two blocks, the sum's view comes first, then the product's.
    /// </summary>
    private void CreateParameterViews(IBlock block, IProgrammingCanvasView canvasView)
    {
        foreach (var parameter in block.Parameters)
        {
            var socket = block.GetSnapPointByName(BlockModelFactory.GetParameterSnapPointName(parameter.Position));
            if (socket is { IsConnected: true, ConnectedTo.SnapBlock: IDataBlock pluggedIn })
                CreateDataBlockView(pluggedIn, canvasView);
        }
    }

    /// <summary>
    /// The view's parent, not the view itself, becomes the child of the canvas, so each view needs
    /// a parent by now.
    /// </summary>
    private static void PutOn(IProgrammingCanvasView canvasView, BlockView view) => canvasView.SetAsChild(view.Transform.Parent!);
}
