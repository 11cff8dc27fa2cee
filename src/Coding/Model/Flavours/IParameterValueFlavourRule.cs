namespace Programming;

/// <summary>How the flavour of a parameter follows from what its block is connected to.</summary>
public interface IParameterValueFlavourRule
{
    /// <summary>What the parameter must be, whatever is plugged into the block; none when that leaves it open.</summary>
    /// <param name="outputFlavour">That of the parameter which the block's output feeds, if any.</param>
    ValueFlavour? Phase1ParameterFlavour(ValueFlavour? outputFlavour);

    /// <param name="parameterFlavours">What is plugged into each of the block's parameters.</param>
    /// <param name="outputFlavour">What the block's output has to be.</param>
    ValueFlavour? Phase3ParameterFlavour(ValueFlavour?[] parameterFlavours, ValueFlavour? outputFlavour);

    /// <summary>Definitions refer to the rule by "@" and this name.</summary>
    string RuleName { get; }
}
