/*
 * Redeems a scanned code for one installation of the app. The three-argument SetCallbacks stores
 * the identifier that Redeem sends with the code, so it has to be called before scanning starts.
 * InvalidCodeOrNumber becomes null, which the base class reports as failure.
 */
using Kivo.Core.Promises;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>Registers a set to this installation of the app.</summary>
public sealed class ProductRegistrationWindowChina : ProductRegistrationWindowBase<ProductInfoModel>
{
    private string installation = "";

    public void SetCallbacks(string appGUID, Action<ProductInfoModel>? onProductRegistered, Action? onRegisterFailed)
    {
        installation = appGUID;
        SetCallbacks(onProductRegistered, onRegisterFailed);
    }

    protected override async Promise<ProductInfoModel?> Redeem(string code) =>
        await KivoRoot.Instance!.productRegistrationChinaService.RedeemCode(code, installation) is { status: not Status.InvalidCodeOrNumber } product ? product : null;
}
