using Pivra;

namespace Halix;

/// <summary>Opens the account's panel, and closes it when a user has logged in.</summary>
public sealed class LobbyLoginButton : Component
{
    private readonly AccountEntry account;

    public LobbyLoginButton() => account = new AccountEntry(() =>
    {
        ShowMark();
        HideWindowWhenLoggedOn();
    });

    /// <summary>Inactive until the services are ready.</summary>
    [Authored]
    public Button LogInButton { get; set; } = null!;

    /// <summary>The panel closes on a login, so nothing else tells that it has worked.</summary>
    [Authored]
    public EngineObject LoggedInMark { get; set; } = null!;

    public void OnClick()
    {
        UIManager.Instance.Show<KivoIntegrationServicePanel>();
        Analytics.Instance?.TrackPlenkoAuthenticationClickEvent(intendedAuthenticationState: true, "Lobby");
    }

    public void HideWindowWhenLoggedOn()
    {
        if (account.IsAuthenticated)
            UIManager.Instance.Hide<KivoIntegrationServicePanel>();
    }

    protected override void OnCreated() => account.Open(ready: () =>
    {
        LogInButton.Object.SetActive(true);
        LogInButton.Clicked += OnClick;
        ShowMark();
    });

    protected override void OnDestroyed() => account.Dispose();

    private void ShowMark() => LoggedInMark.SetActive(account.IsAuthenticated);
}
