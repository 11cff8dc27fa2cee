namespace Programming;

/// <summary>Constructed from the list of the block's parameters.</summary>
internal interface IMultiParameterValue;
