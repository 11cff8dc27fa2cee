namespace Programming;

/// <summary>What a small picker offers.</summary>
public sealed class SmallLibModel
{
    /// <summary>The kind of picker.</summary>
    public string Name { get; init; } = "";

    public SmallLibType SmallLibType { get; init; }

    /// <summary>The type of the chosen values.</summary>
    public ParameterValueType ParameterValueType { get; init; }

    public ValueFlavour ValueFlavour { get; init; } = ValueFlavour.Plain;

    public string? ValueFlavourName => ValueFlavour.ToString(ValueFlavour);

    public List<SmallLibItem> SmallLibItems { get; init; } = [];

    /// <summary>Below 1, they make a square.</summary>
    public int NumberOfColumns { get; init; }

    /// <summary>Only the items from one bound to the other, in a square.</summary>
    public SmallLibModel WithConstraints(int? minValue, int? maxValue) => minValue is null && maxValue is null ? this : new()
    {
        Name = Name,
        SmallLibType = SmallLibType,
        ParameterValueType = ParameterValueType,
        ValueFlavour = ValueFlavour,
        SmallLibItems = SmallLibItems.FindAll(item => !(item.FlavourDependentValueIndex < minValue || item.FlavourDependentValueIndex > maxValue)),
    };
}
