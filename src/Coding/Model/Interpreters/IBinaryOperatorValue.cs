namespace Programming;

/// <summary>Constructed from the block's first and second <see cref="IParameter"/>.</summary>
internal interface IBinaryOperatorValue;
