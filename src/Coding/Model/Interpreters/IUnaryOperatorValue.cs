namespace Programming;

/// <summary>Constructed from the block's first <see cref="IParameter"/>.</summary>
internal interface IUnaryOperatorValue;
