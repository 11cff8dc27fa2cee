using Kivo.Social;

namespace Kivo.Core.UI;

public abstract class ProductRegistrationWindowChina : UiStackableElement
{
    /// <summary>The id of this installation.</summary>
    public string AppGUID { get; set; } = "";

    public Action<ProductInfoModel>? OnRegisterSuccess { get; set; }

    public Action? OnRegisterFailed { get; set; }
}
