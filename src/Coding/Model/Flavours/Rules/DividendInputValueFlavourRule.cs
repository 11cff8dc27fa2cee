namespace Programming;

/// <summary>A plain quotient divides like by like, any other one divides by a plain number.</summary>
internal sealed class DividendInputValueFlavourRule : IParameterValueFlavourRule
{
    public string RuleName => "dividendInput";

    public ValueFlavour? Phase1ParameterFlavour(ValueFlavour? outputFlavour) => null;

    public ValueFlavour? Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour)
    {
        if (parameterFlavours is not [_, var divisor, ..])
            return null;
        if (outputFlavour == ValueFlavour.Plain)
            return divisor;
        return divisor == ValueFlavour.Plain ? outputFlavour : null;
    }
}
