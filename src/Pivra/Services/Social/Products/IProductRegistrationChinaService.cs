using Kivo.Core.Promises;

namespace Kivo.Social;

/// <summary>Registers a boxed set to an installation of the app, without a user. A failure resolves with null.</summary>
public interface IProductRegistrationChinaService
{
    Promise<ProductInfoModel?> ValidateCode(string code);

    Promise<ProductInfoModel?> ValidateProductNumber(string productNumber);

    Promise<ProductInfoModel?> RedeemCode(string code, string appGUID);
}
