using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>The app's way to the services' own screens.</summary>
public interface IIntegrationHubUIService
{
    /// <summary>Like <see cref="WindowClosed"/>, for the hub window only: not for the gate or a registration.</summary>
    event Action? WindowOpen;

    event Action? WindowClosed;

    void ShowButton();

    void HideButton();

    void DestroyButton();

    Button? GetStartButton();

    void ShowWindow();

    void HideWindow();

    void DestroyWindow();

    void OpenFriendsWindow(string searchText);

    void OpenPolicyPanel();

    /// <param name="resultCallback">Is called exactly once.</param>
    void ShowParentalGate(Action<Result>? resultCallback);

    void ShowProductRegistrationWindow(Action<ProductValidationModel>? OnRegisterCompleted, Action? OnRegisterFailed);

    void ShowProductRegistrationWindowChina(string appGUID, Action<ProductInfoModel>? OnRegisterCompleted, Action? OnRegisterFailed);

    void SetButtonIdle(bool value);
}
