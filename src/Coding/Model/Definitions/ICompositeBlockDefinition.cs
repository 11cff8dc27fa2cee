using Programming.Persistence;

namespace Programming;

/// <summary>The definition of a block that was built from other blocks.</summary>
public interface ICompositeBlockDefinition : IBlockDefinition
{
    /// <summary>The record that it was made from.</summary>
    PCompositeBlockDefinition SerializableBlockDefinition { get; }

    void UpdateFormalParameterValueFlavours(IReadOnlyList<ValueFlavour> valueFlavours);

    /// <param name="blockIsInUse">Then only a type that can stand where the old one stood is taken.</param>
    void UpdateOutputType(PDataType outputType, bool blockIsInUse);

    void UpdateOutputFlavour(ValueFlavour outputFlavour);

    void UpdateIcon();
}
