/*
 * Answers all phases with the flavour it was built with, whatever is connected, so one class
 * serves inputs and outputs alike.
 */
namespace Programming;

/// <summary>Always the same flavour. Definitions refer to it by the flavour's name.</summary>
public sealed class ConstantValueFlavourRule(ValueFlavour valueFlavour) : IParameterValueFlavourRule, IOutputValueFlavourRule
{
    public ValueFlavour ValueFlavour { get; } = valueFlavour;

    /// <summary>
    /// ModelUtil checks for this type before it reads a rule's name; other code that asks for names
    /// has to do the same.
    /// </summary>
    public string RuleName => throw new InvalidOperationException("A constant rule has no name of its own: use that of its flavour.");

    public ValueFlavour Phase1ParameterFlavour(ValueFlavour? outputFlavour) => ValueFlavour;

    public ValueFlavour Phase2OutputFlavour(ValueFlavour?[] parameterFlavours) => ValueFlavour;

    public ValueFlavour Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour) => ValueFlavour;
}
