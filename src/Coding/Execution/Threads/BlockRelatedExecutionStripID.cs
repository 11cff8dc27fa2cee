namespace Programming;

/// <summary>Names something that runs for a block without being its strip.</summary>
internal sealed record BlockRelatedExecutionStripID(IBlock Block, string Tag) : IExecutionStripID;
