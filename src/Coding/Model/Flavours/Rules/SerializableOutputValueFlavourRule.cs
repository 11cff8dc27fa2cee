/*
 * Ties the lazy storage of the base class to output rules and leaves the translation between name
 * and rule to ModelUtil.
 */
namespace Programming;

internal sealed class SerializableOutputValueFlavourRule : SerializableValueFlavourRule<IOutputValueFlavourRule>
{
    /// <inheritdoc cref="ModelUtil.OutputValueFlavourRuleFromFlavourName"/>
    public SerializableOutputValueFlavourRule(string? flavourName)
        : base(flavourName)
    {
    }

    public SerializableOutputValueFlavourRule(IOutputValueFlavourRule rule)
        : base(rule)
    {
    }

    public SerializableOutputValueFlavourRule(ValueFlavour valueFlavour)
        : base(new ConstantValueFlavourRule(valueFlavour))
    {
    }

    /// <summary>
    /// Runs when Rule is first read, so an unknown "@" name throws there and not in the
    /// constructor.
    /// </summary>
    protected override IOutputValueFlavourRule FromName(string? name) => ModelUtil.OutputValueFlavourRuleFromFlavourName(name);

    protected override string? ToName(IOutputValueFlavourRule rule) => ModelUtil.OutputValueFlavourRuleToFlavourName(rule);
}
