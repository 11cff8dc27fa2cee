using Modules.Common.Json;

namespace Programming.Persistence;

/// <summary>A canvas of blocks: the main one, or that inside a composite block.</summary>
public sealed class PCanvas
{
    [NoNullItems]
    public List<Positioned<PSequence>> positionedSequences;

    /// <summary>Expressions that are plugged into nothing.</summary>
    [NoNullItems]
    public List<Positioned<PDataBlock>> positionedDataBlocks;

    /// <summary>None in canvases that were never saved with comments.</summary>
    [NoNullItems]
    public List<Positioned<PCommentBlock>>? positionedCommentBlocks;

    public PViewState viewState;

    public PCanvas()
        : this(null, null, null)
    {
    }

    public PCanvas(List<Positioned<PSequence>>? positionedSequences, List<Positioned<PDataBlock>>? positionedDataBlocks, PViewState? viewState)
    {
        this.positionedSequences = positionedSequences ?? [];
        this.positionedDataBlocks = positionedDataBlocks ?? [];
        this.viewState = viewState ?? new PViewState();
    }

    /// <summary>Shares its blocks with the other canvas, and leaves out the comments.</summary>
    public PCanvas(PCanvas toCopy)
        : this(toCopy.positionedSequences, toCopy.positionedDataBlocks, toCopy.viewState)
    {
    }

    /// <inheritdoc cref="AcceptBlockVisitors"/>
    public void AcceptBlockVisitor(PBlockVisitor visitor, IReadOnlyList<PCompositeBlockDefinition> compositeBlockDefinitions) =>
        AcceptBlockVisitors([visitor], compositeBlockDefinitions);

    /// <summary>Shows them every block on this canvas, and in the composite blocks that are used on it.</summary>
    public void AcceptBlockVisitors(IReadOnlyList<PBlockVisitor> visitors, IReadOnlyList<PCompositeBlockDefinition> compositeBlockDefinitions) =>
        new BlockWalk(visitors, compositeBlockDefinitions).Walk(this);

    /// <summary>Whether a block of this type stands on this canvas, or in a composite block that is used on it.</summary>
    public bool UsesOperationInstance(string typeName, IReadOnlyList<PCompositeBlockDefinition> compositeBlockDefinitions)
    {
        var visitor = new IsOperationInUseBlockVisitor(typeName);
        AcceptBlockVisitor(visitor, compositeBlockDefinitions);
        return visitor.IsOperationInUse;
    }
}
