using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>A parameter of a composite block.</summary>
public sealed class PFormalParameter
{
    public PDataType type;

    /// <summary>What kind of value it was when the block was saved.</summary>
    public ValueFlavour? valueFlavour;

    public PProgramValue? defaultValue;
    public PProgramValue? minValue;
    public PProgramValue? maxValue;

    /// <summary>An icon in place of the flavour's own.</summary>
    public string? customFlavourIconPath;

    public string? name;

    /// <summary>The side that the slider editor fills.</summary>
    public string? sliderFillArea;

    /// <summary>What the user has chosen in place of <see cref="valueFlavour"/>.</summary>
    public ValueFlavour? configuredFlavour;

    [JsonIgnore]
    public ValueFlavour? EffectiveValueFlavour => configuredFlavour ?? valueFlavour;
}
