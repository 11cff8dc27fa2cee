using Kivo.Core.Promises;

namespace Kivo.Social;

/// <summary>Registers a boxed set to the user's account. Nothing is rejected: a failure resolves with null.</summary>
public interface IProductRegistrationService
{
    Promise<ProductValidationModel?> ValidateCode(string code);

    Promise<ProductValidationModel?> ValidateProductNumber(string productNumber);

    Promise<ProductValidationModel?> RedeemCode(string code);

    /// <param name="offsetId">The last page's <see cref="ProductListModel.NextBatchId"/>; none for the first.</param>
    Promise<ProductListModel?> GetUserRegisteredProducts(string? offsetId, int pageSize);

    Promise<ProductValidationModel?> RegisterProductByNumber(string productNumber);
}
