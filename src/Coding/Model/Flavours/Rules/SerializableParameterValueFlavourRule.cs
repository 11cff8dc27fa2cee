/*
 * Does for parameter rules what its sibling does for output rules, with ModelUtil translating in
 * both directions.
 */
namespace Programming;

internal sealed class SerializableParameterValueFlavourRule : SerializableValueFlavourRule<IParameterValueFlavourRule>
{
    /// <inheritdoc cref="ModelUtil.ParameterValueFlavourRuleFromFlavourName"/>
    public SerializableParameterValueFlavourRule(string? flavourName)
        : base(flavourName)
    {
    }

    public SerializableParameterValueFlavourRule(IParameterValueFlavourRule rule)
        : base(rule)
    {
    }

    /// <summary>
    /// The flavour is wrapped in a constant rule, so FlavourName gives the flavour's own name, or
    /// null for a plain one.
    /// </summary>
    public SerializableParameterValueFlavourRule(ValueFlavour valueFlavour)
        : base(new ConstantValueFlavourRule(valueFlavour))
    {
    }

    protected override IParameterValueFlavourRule FromName(string? name) => ModelUtil.ParameterValueFlavourRuleFromFlavourName(name);

    protected override string? ToName(IParameterValueFlavourRule rule) => ModelUtil.ParameterValueFlavourRuleToFlavourName(rule);
}
