namespace Kivo.Social;

/// <summary>The product behind a code.</summary>
public sealed class ProductInfoModel;
