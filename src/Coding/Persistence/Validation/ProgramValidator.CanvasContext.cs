using Programming.Persistence;

namespace Programming.ProgramValidation;

internal sealed partial class ProgramValidator
{
    /// <summary>What the blocks of a canvas may refer to: the parameters and lanes of the block around it.</summary>
    private sealed record CanvasContext(IReadOnlyList<PFormalParameter> Parameters, int NumberOfInnerParameters)
    {
        public static readonly CanvasContext Empty = new([], 0);

        public CanvasContext(PCompositeBlockDefinition definition)
            : this(definition.parameters ?? [], definition.numberOfInnerSequences)
        {
        }
    }
}
