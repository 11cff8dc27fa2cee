/*
 * Gives an input the first known flavour among the block's first two parameters, whatever its
 * output needs.
 */
namespace Programming;

/// <summary>Both sides of a comparison are alike.</summary>
internal sealed class ComparatorInputValueFlavourRule : IParameterValueFlavourRule
{
    public string RuleName => "comparisonInput";

    public ValueFlavour? Phase1ParameterFlavour(ValueFlavour? outputFlavour) => null;

    /// <summary>
    /// With the first open and the second a speed, the result is speed; a lone open parameter gives
    /// null.
    /// </summary>
    public ValueFlavour? Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour) =>
        parameterFlavours[0] ?? parameterFlavours.ElementAtOrDefault(1);
}
