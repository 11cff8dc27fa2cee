namespace Programming;

/// <summary>A speed is a speed times a plain number; with both open, the left one is the speed.</summary>
internal sealed class MultiplicationInputValueFlavourRule(bool isLeft) : IParameterValueFlavourRule
{
    public string RuleName => isLeft ? "multiplicationInputLeft" : "multiplicationInputRight";

    public ValueFlavour? Phase1ParameterFlavour(ValueFlavour? outputFlavour) => null;

    public ValueFlavour? Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour)
    {
        if (outputFlavour is null)
            return null;

        var other = parameterFlavours[isLeft ? 1 : 0];
        if (other is null)
            return isLeft ? outputFlavour : ValueFlavour.Plain;
        return other == ValueFlavour.Plain ? outputFlavour : null;
    }
}
