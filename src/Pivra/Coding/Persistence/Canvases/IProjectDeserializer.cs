namespace Programming.Persistence;

/// <summary>Makes blocks of records, without views.</summary>
public interface IProjectDeserializer
{
    /// <summary>The first block of each strip.</summary>
    /// <exception cref="ArgumentException">There is no such block type.</exception>
    /// <exception cref="InvalidCastException">A block stands where its kind can't.</exception>
    IReadOnlyList<IInstructionBlock?> CreateSequences(PCanvas canvas);

    /// <summary>The expressions that are plugged into nothing.</summary>
    /// <inheritdoc cref="CreateSequences"/>
    IReadOnlyList<Positioned<IDataBlock>> CreatePositionedDataBlocksWithNoOutput(PCanvas canvas);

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
