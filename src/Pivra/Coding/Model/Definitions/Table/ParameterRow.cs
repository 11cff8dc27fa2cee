using Newtonsoft.Json;

namespace Programming;

/// <summary>A parameter of a <see cref="BlockRow"/>.</summary>
public sealed class ParameterRow
{
    [JsonRequired]
    public string Name { get; init; } = "";

    /// <summary>A number, true or false, or a text: it also decides the type of the parameter.</summary>
    [JsonRequired]
    public object Default { get; init; } = 0;

    /// <inheritdoc cref="BlockRow.Flavour"/>
    public string? Flavour { get; init; }

    public float? Min { get; init; }

    public float? Max { get; init; }

    /// <summary>An icon in place of the flavour's own.</summary>
    public string Icon { get; init; } = "";

    /// <summary>The side that a slider fills: "Left", "Right", "Middle" or "KnobOnly".</summary>
    public string Fill { get; init; } = "";

    public ParameterDefinition CreateDefinition() =>
        new(Name, ValueType, Fill, ModelUtil.ParameterValueFlavourRuleFromFlavourName(Flavour), Default, Min, Max, Icon);

    private ParameterValueType ValueType => Default switch
    {
        bool => ParameterValueType.Boolean,
        string => ParameterValueType.String,
        _ => ParameterValueType.Number,
    };
}
