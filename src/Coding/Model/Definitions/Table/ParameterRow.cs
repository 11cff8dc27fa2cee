using Newtonsoft.Json;

namespace Programming;

/// <summary>What a parameter takes. All blocks that name it share it.</summary>
internal sealed class ParameterRow
{
    /// <summary>A number, true or false, or a text: it also decides the type of the parameter.</summary>
    [JsonRequired]
    public object Default { get; init; } = 0;

    /// <inheritdoc cref="BlockRow.Flavour"/>
    public string? Flavour { get; init; }

    /// <summary>What can be chosen by hand, where that is less than the flavour allows. Plugged-in values may lie beyond.</summary>
    public float? Min { get; init; }

    /// <inheritdoc cref="Min"/>
    public float? Max { get; init; }

    /// <summary>The side that a slider fills: "Left", "Right", "Middle" or "KnobOnly".</summary>
    public string Fill { get; init; } = "";

    public ParameterDefinition CreateDefinition(string name) =>
        new(name, ValueType, Fill, ModelUtil.ParameterValueFlavourRuleFromFlavourName(Flavour), Default, Min, Max);

    private ParameterValueType ValueType => Default switch
    {
        bool => ParameterValueType.Boolean,
        string => ParameterValueType.String,
        _ => ParameterValueType.Number,
    };
}
