/*
 * Redeems a scanned code through productRegistrationService and turns a status of
 * InvalidCodeOrNumber into null, which the base class reports as a failed registration.
 */
using Kivo.Core.Promises;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>Registers a set to the user's account.</summary>
public sealed class ProductRegistrationWindow : ProductRegistrationWindowBase<ProductValidationModel>
{
    protected override async Promise<ProductValidationModel?> Redeem(string code) =>
        await KivoRoot.Instance!.productRegistrationService.RedeemCode(code) is { ProductInfo.status: not Status.InvalidCodeOrNumber } product ? product : null;
}
