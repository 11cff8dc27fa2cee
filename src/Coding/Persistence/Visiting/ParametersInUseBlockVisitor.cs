namespace Programming.Persistence;

/// <summary>Finds out for how many of their parameters blocks of some type have values.</summary>
internal sealed class ParametersInUseBlockVisitor(string typeName) : PBlockVisitor
{
    /// <summary>Of the block that has most.</summary>
    public int Count { get; private set; }

    public override void VisitBlock(PBlock block)
    {
        if (block.operation == typeName)
            Count = Math.Max(Count, Math.Max(block.literalParams?.Count ?? 0, block.blockParams?.Count ?? 0));
    }
}
