namespace Programming.Persistence;

/// <summary>A block that gives a value.</summary>
public sealed class PDataBlock : PBlock
{
    public PDataBlock()
    {
    }

    public PDataBlock(string operation, IEnumerable<object?>? literalParams = null)
        : base(operation, literalParams)
    {
    }
}
