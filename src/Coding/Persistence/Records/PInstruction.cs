using Modules.Common.Json;

namespace Programming.Persistence;

/// <summary>A block of a strip.</summary>
public sealed class PInstruction : PBlock
{
    /// <summary>One for each lane of the block; none for blocks without lanes.</summary>
    [NoNullItems]
    public List<PSequence>? innerSequences;

    public PInstruction()
    {
    }

    public PInstruction(string operation, IEnumerable<object?>? literalParams)
        : base(operation, literalParams)
    {
    }
}
