namespace Programming;

public interface IParameterDefinition
{
    string Name { get; }

    /// <summary>The side that the slider editor fills; empty for none.</summary>
    string SliderFillArea { get; }

    ParameterValueType ValueType { get; }

    IParameterValueFlavourRule ValueFlavourRule { get; }

    ProgramValue DefaultValue { get; }

    float? MinValue { get; }

    float? MaxValue { get; }

    string CustomFlavourIconPath { get; }

    /// <summary>The least value that both the definition and the flavour allow.</summary>
    float ActualMin(ValueFlavour valueFlavour);

    /// <inheritdoc cref="ActualMin"/>
    float ActualMax(ValueFlavour valueFlavour);
}
