namespace Programming.Persistence;

/// <summary>Makes blocks of records, and puts them on a canvas.</summary>
internal interface IProjectDeserializer
{
    /// <summary>Puts everything that the record holds on the canvas.</summary>
    /// <returns>What to tell when that fails; what was on the canvas by then stays there.</returns>
    string? LoadBlockViews(PCanvas source, IProgrammingCanvasView canvasView);

    /// <summary>The first block of each strip.</summary>
    /// <exception cref="ArgumentException">There is no such block type.</exception>
    /// <exception cref="InvalidCastException">A block stands where its kind can't.</exception>
    IReadOnlyList<IInstructionBlock?> CreateSequences(PCanvas canvas);

    /// <summary>The expressions that are plugged into nothing.</summary>
    /// <inheritdoc cref="CreateSequences"/>
    IReadOnlyList<Positioned<IDataBlock>> CreatePositionedDataBlocksWithNoOutput(PCanvas canvas);

    /// <summary>Makes the views of a strip, with all that is plugged into it.</summary>
    /// <returns>That of its first block.</returns>
    BlockView CreateSequenceOnCanvas(IInstructionBlock first, IProgrammingCanvasView canvasView);

    /// <summary>Makes the views of a block, and of all that hangs from it. They have yet to be placed.</summary>
    /// <returns>None for a kind of block that has no view.</returns>
    BlockView? CreateStrip(IBlock block, IProgrammingCanvasView canvasView);

    /// <inheritdoc cref="DeserializeSequence"/>
    Positioned<IInstructionBlock?> DeserializePositionedSequence(Positioned<PSequence> sequence);

    /// <inheritdoc cref="CreateSequences"/>
    Positioned<IDataBlock> DeserializePositionedDataBlock(Positioned<PDataBlock> block);

    /// <summary>The first of its blocks; none for an empty strip.</summary>
    /// <inheritdoc cref="CreateSequences"/>
    IInstructionBlock? DeserializeSequence(PSequence sequence);

    /// <inheritdoc cref="CreateSequences"/>
    IDataBlock DeserializePDataBlock(PDataBlock block);
}
