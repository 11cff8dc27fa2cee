namespace Programming;

/// <summary>A speed times a plain number is a speed; a speed times a speed is nothing that has a name.</summary>
internal sealed class MultiplicationOutputValueFlavourRule : IOutputValueFlavourRule
{
    public string RuleName => "multiplicationOutput";

    public ValueFlavour Phase2OutputFlavour(ValueFlavour?[] parameterFlavours) =>
        parameterFlavours.OfType<ValueFlavour>().Where(flavour => flavour != ValueFlavour.Plain).ToList() is [var only] ? only : ValueFlavour.Plain;
}
