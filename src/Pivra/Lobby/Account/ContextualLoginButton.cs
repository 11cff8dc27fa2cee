using Pivra;

namespace Halix;

/// <summary>Offers to log in where a screen needs an account. Its button is there only while nobody is logged in.</summary>
public sealed class ContextualLoginButton : Component
{
    private readonly AccountEntry account;

    public ContextualLoginButton() => account = new AccountEntry(OnAuthenticationChanged);

    /// <summary>On another object than this, which stays active.</summary>
    [Authored]
    public Button LogInButton { get; set; } = null!;

    [Authored]
    public Label ButtonText { get; set; } = null!;

    /// <summary>Tells why one should log in, or why a login has failed.</summary>
    [Authored]
    public Label MessageText { get; set; } = null!;

    /// <summary>Where it stands, for the usage tracking.</summary>
    [Authored]
    public string ContextName { get; set; } = "";

    public void OnAuthenticationChanged()
    {
        LogInButton.Object.SetActive(!account.IsAuthenticated);
        MessageText.Saying(account.Invitation("NotLoggedIn/MainText"));
    }

    public void OnClick()
    {
        account.Services?.ShowParentalGate(Login);
        Analytics.Instance?.TrackPlenkoAuthenticationClickEvent(intendedAuthenticationState: true, ContextName);
    }

    public void Login() => account.Ask(accounts => accounts.Login(adult: true), explain: reason => MessageText.Saying(reason));

    protected override void OnCreated()
    {
        ButtonText.Saying("NotLoggedIn/ButtonText");
        account.Open(ready: () =>
        {
            OnAuthenticationChanged();
            LogInButton.Clicked += OnClick;
        });
    }

    protected override void OnDestroyed() => account.Dispose();
}
