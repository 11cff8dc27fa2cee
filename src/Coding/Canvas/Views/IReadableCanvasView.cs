namespace Programming;

/// <summary>What stands on a canvas.</summary>
public interface IReadableCanvasView
{
    /// <summary>The first block of each strip.</summary>
    IEnumerable<IInstructionBlock> GetSequences();

    /// <summary>The data blocks that are plugged into nothing.</summary>
    IEnumerable<IDataBlock> GetExpressionRoots();

    IEnumerable<ICommentBlock> GetCommentBlocks();
}
