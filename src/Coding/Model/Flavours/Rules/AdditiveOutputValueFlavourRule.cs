namespace Programming;

/// <summary>What is like all that goes in is like it too; a mixture is plain.</summary>
internal sealed class AdditiveOutputValueFlavourRule : IOutputValueFlavourRule
{
    public string RuleName => "additiveOutput";

    public ValueFlavour? Phase2OutputFlavour(ValueFlavour?[] parameterFlavours) =>
        parameterFlavours.OfType<ValueFlavour>().Distinct().ToList() switch
        {
            [] => null,
            [var only] => only,
            _ => ValueFlavour.Plain,
        };
}
