/*
 * Finds the flavour of a divisor from the dividend and from what the quotient has to be.
 */
namespace Programming;

/// <inheritdoc cref="DividendInputValueFlavourRule"/>
internal sealed class DivisorInputValueFlavourRule : IParameterValueFlavourRule
{
    public string RuleName => "divisorInput";

    public ValueFlavour? Phase1ParameterFlavour(ValueFlavour? outputFlavour) => null;

    public ValueFlavour? Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour)
    {
        var dividend = parameterFlavours[0];
        if (outputFlavour is null)
            return null;
        if (outputFlavour == ValueFlavour.Plain)
            return dividend;
        // For a speed as quotient, an open or speed dividend needs a plain divisor; no divisor
        // fits any other dividend.
        return dividend is null || dividend == outputFlavour ? ValueFlavour.Plain : null;
    }
}
