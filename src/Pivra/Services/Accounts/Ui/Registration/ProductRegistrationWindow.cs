using Kivo.Social;

namespace Kivo.Core.UI;

public abstract class ProductRegistrationWindow : UiStackableElement
{
    public Action<ProductValidationModel>? OnRegisterSuccess { get; set; }

    public Action? OnRegisterFailed { get; set; }
}
