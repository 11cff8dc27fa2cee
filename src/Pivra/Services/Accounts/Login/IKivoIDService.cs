using Kivo.Core.Promises;

namespace Kivo.Accounts;

/// <summary>Logs the user in and out. What shows a web page is rejected when the user closes that.</summary>
public interface IKivoIDService
{
    /// <summary>At every change of <see cref="IsAuthenticated"/>, and before it when a login has brought a profile.</summary>
    event Action? OnAuthenticationChanged;

    /// <summary>Once it is known whether the last run's user is still logged in. Whoever comes later is called at once.</summary>
    event Action OnInitialized;

    bool IsAuthenticated { get; }

    /// <summary>Whether nobody is logged in because the last session has ended by itself.</summary>
    bool HasSessionExpired { get; }

    /// <summary>Whether nobody is logged in because there was no answer about the last run's user.</summary>
    bool IsUserOutOfReach { get; }

    /// <summary>Asks for that user again.</summary>
    void ReachUser();

    Promise Register(bool adult);

    [Obsolete("Register() is deprecated, please use Register(bool adult) instead.")]
    Promise Register() => Register(adult: false);

    /// <summary>It also resolves when a user who needs an upgrade chooses to log out instead.</summary>
    Promise Login(bool adult);

    Promise RegisterPlayAccount();

    /// <summary>Asks for a parent's consent.</summary>
    Promise InitiateSorel();

    [Obsolete("Login() is deprecated, please use Login(bool adult) instead.")]
    Promise Login() => Login(adult: false);

    /// <summary>The user counts as logged in once their profile has come.</summary>
    void LoginFromDeviceFlow(AuthenticationModel data);

    Promise Logout();

    [Obsolete("Upgrade() is deprecated, please use Upgrade(bool adult) instead.")]
    Promise Upgrade() => Upgrade(adult: false);

    Promise Upgrade(bool adult);

    Promise EditProfile();
}
