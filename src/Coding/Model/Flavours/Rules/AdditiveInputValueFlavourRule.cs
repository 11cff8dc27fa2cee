namespace Programming;

/// <summary>A sum of speeds is a speed, and needs speeds.</summary>
internal sealed class AdditiveInputValueFlavourRule : IParameterValueFlavourRule
{
    public string RuleName => "additiveInput";

    public ValueFlavour? Phase1ParameterFlavour(ValueFlavour? outputFlavour) => outputFlavour;

    public ValueFlavour? Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour) =>
        outputFlavour ?? parameterFlavours[0] ?? parameterFlavours.ElementAtOrDefault(1);
}
