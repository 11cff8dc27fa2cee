namespace Kivo.Social;

/// <summary>What the registration service says of a code.</summary>
public sealed class ProductValidationModel;
