/*
 * Registers a set to an app installation instead of a user. The base class sends the requests and
 * reads the answers, while this class supplies paths, keys and the result for a refused code.
 */
using Kivo.Accounts;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Social;

public sealed class ProductRegistrationChinaService(INetworkManager networkManager, string baseAddress)
    : RegistrationClient<ProductInfoModel>(networkManager, baseAddress, LogManager.GetLogger<ProductRegistrationChinaService>()), IProductRegistrationChinaService
{
    protected override ProductInfoModel Invalid => new() { status = Status.InvalidCodeOrNumber };

    public Promise<ProductInfoModel?> ValidateProductNumber(string productNumber) => Validate("/validate/byProductNumber", "ProductNumber", productNumber);

    /// <summary>
    /// Level None makes Register send this without authentication, so the header alone names the
    /// owner.
    /// </summary>
    public Promise<ProductInfoModel?> RedeemCode(string code, string appGUID) =>
        Register("/redeem", new { Code = code, Culture }, ("kivo-app-install-id", appGUID), AuthorizationLevel.None);
}
