namespace Programming.Persistence;

public sealed partial class PCanvas
{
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
