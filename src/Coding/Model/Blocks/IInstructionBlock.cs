namespace Programming;

/// <summary>A block of a strip. As the first one of a strip it also names that strip.</summary>
public interface IInstructionBlock : IBlock, IExecutionStripID
{
    IInstructionBlockDefinition InstructionDefinition { get; }

    IInstructionBlock? NextInstruction { get; }

    /// <summary>None for the first block of a lane too: the enclosing block has that in its <see cref="Inners"/>.</summary>
    IInstructionBlock? PreviousInstruction { get; }

    /// <summary>The first block of each lane, none for an empty one. Blocks without lanes have no array.</summary>
    IInstructionBlock?[]? Inners { get; }

    bool IsFirstInstructionInSequence { get; }

    /// <summary>What the interpreter, which all blocks of a type share, keeps for this block.</summary>
    object? InstructionState { get; }
}
