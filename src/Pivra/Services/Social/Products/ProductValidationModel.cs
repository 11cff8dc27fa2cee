namespace Kivo.Social;

/// <summary>What the registration service says of a code.</summary>
public sealed class ProductValidationModel
{
    public string? Id { get; init; }

    public string? RegistrationTime { get; init; }

    public bool IsValid { get; init; }

    public bool IsRegistered { get; init; }

    public bool Verified { get; init; }

    public ProductInfoModel? ProductInfo { get; init; }
}
