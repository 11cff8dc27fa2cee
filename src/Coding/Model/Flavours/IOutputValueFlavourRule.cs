namespace Programming;

/// <summary>How the flavour of a data block's value follows from what is plugged into the block.</summary>
public interface IOutputValueFlavourRule
{
    /// <inheritdoc cref="IParameterValueFlavourRule.Phase3ParameterFlavour"/>
    ValueFlavour? Phase2OutputFlavour(ValueFlavour?[] parameterFlavours);

    /// <inheritdoc cref="IParameterValueFlavourRule.RuleName"/>
    string RuleName { get; }
}
