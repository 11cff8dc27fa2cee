namespace Programming;

/// <summary>
/// Ties a block to a command that is under way: while it waits, an interruption of its strip calls the cancel action. The
/// action that it gives completes the block.
/// </summary>
public delegate Action CompletionActionFactory(Action cancelAction);
