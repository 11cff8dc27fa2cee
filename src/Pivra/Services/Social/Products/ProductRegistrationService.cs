/*
 * Checks and registers sets for the logged-in user and pages through those already registered.
 * Validation and registration run through the base class, which returns Invalid for any status but
 * 200. The product list has its own request and its own reader, ReadList.
 */
using System.Globalization;
using Kivo.Accounts;
using Kivo.Core;
using Kivo.Core.Network;
using Kivo.Core.Promises;
using Kivo.Logger;

namespace Kivo.Social;

public sealed class ProductRegistrationService(INetworkManager networkManager, ISession session, string baseAddress)
    : RegistrationClient<ProductValidationModel>(networkManager, baseAddress, LogManager.GetLogger<ProductRegistrationService>()), IProductRegistrationService
{
    /// <summary>
    /// The status sits in the nested ProductInfo; IsValid and IsRegistered stay false by default.
    /// </summary>
    protected override ProductValidationModel Invalid => new() { ProductInfo = new() { status = Status.InvalidCodeOrNumber } };

    public Promise<ProductValidationModel?> ValidateProductNumber(string productNumber) => Validate("/validateProductNumber", "ProductNumber", productNumber);

    public Promise<ProductValidationModel?> RedeemCode(string code) => RegisterToUser("/redeem", new { Code = code, Culture });

    public Promise<ProductValidationModel?> RegisterProductByNumber(string productNumber) => RegisterToUser("/addproduct", new { ProductNumber = productNumber, Culture });

    public Promise<ProductListModel?> GetUserRegisteredProducts(string? offsetId, int pageSize)
    {
        var query = new Dictionary<string, string> { ["Culture"] = Culture };
        // The first page is asked for by leaving Offset out, whether the caller passes null or an
        // empty string.
        if (!string.IsNullOrEmpty(offsetId))
            query["Offset"] = offsetId;
        query["PageSize"] = pageSize.ToString(CultureInfo.InvariantCulture);

        Logger.Info($"Fetching product list at offset {query.GetValueOrDefault("Offset", "(none)")}.Page size is {pageSize}");
        return Http.Get(AddressOf(""), query, RequestHeaders.Patch(), authenticate: true, (int)AuthorizationLevel.PlayAccount).Select(ReadList).OrNone(LogInFull);
    }

    /// <summary>
    /// Both ways of registering need a play account and name the owner by the session's token;
    /// without a token the header is sent empty.
    /// </summary>
    private Promise<ProductValidationModel?> RegisterToUser(string path, object body) =>
        Register(path, body, ("csrfToken", session.AccessToken ?? ""), AuthorizationLevel.PlayAccount);

    private ProductListModel ReadList(HTTPResponse answer)
    {
        // This yields an empty list with a status, not null, so callers must check Status as well
        // as null.
        if (answer.Status != 200)
            return new ProductListModel { Status = Status.InvalidCodeOrNumber };

        Logger.Info(answer.Text);
        // An empty body counts as a last page: no items, no next batch, and Status left at Ok.
        var list = answer.Text.Length == 0 ? new ProductListModel() : answer.Read<ProductListModel>();
        Logger.Info($"Fetched {list.Items.Count} item(s).");
        return list;
    }
}
