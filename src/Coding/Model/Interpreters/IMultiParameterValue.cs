namespace Programming;

/// <summary>Constructed from the list of the block's parameters.</summary>
public interface IMultiParameterValue;
